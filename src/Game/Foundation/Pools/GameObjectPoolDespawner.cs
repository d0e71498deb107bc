namespace Game.Foundation.Pools;

/// <summary>Gives its node back to the pool after some seconds of game time, each time that it is shown.</summary>
public sealed class GameObjectPoolDespawner(float time) : Component
{
    protected override void OnEnable() => Run(Return());

    IEnumerator<Wait> Return()
    {
        yield return Wait.Seconds(time);
        GameObjectPool.Instance.Despawn(Node);
    }
}
