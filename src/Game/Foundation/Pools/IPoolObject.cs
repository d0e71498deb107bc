namespace Game.Foundation.Pools;

/// <summary>A pooled record that has something to fetch when it is handed out, and to give back afterwards.</summary>
public interface IPoolObject
{
    void OnSpawn();
    void OnRecycle();
}
