namespace Game.Foundation.Pools;

/// <summary>A pooled object that is notified when it is taken from its pool and when it is returned.</summary>
public interface IPoolObject
{
    void OnSpawn();
    void OnRecycle();
}
