namespace Game.Foundation.Pools;

/// <summary>Returns its node to the pool some seconds of game time after each activation.</summary>
public sealed class GameObjectPoolDespawner(float time) : Component
{
    protected override void OnEnable() => Run(Return());

    IEnumerator<Wait> Return()
    {
        yield return Wait.Seconds(time);
        GameObjectPool.Instance.Despawn(Node);
    }
}
