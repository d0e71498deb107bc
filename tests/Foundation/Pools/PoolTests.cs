/*
 * Checks the three kinds of pool: records, lists and scene nodes. Records and lists are simply
 * fetched and returned. Nodes are made from a template, which is also the key under which the pool
 * counts them, and they come back by Despawn or by a timer on the node itself. Preloading can be
 * done at once or spread over frames.
 */
namespace Tests.Foundation.Pools;

public sealed class PoolTests : RunningGame
{
    sealed class Record : IPoolObject
    {
        public string Life = "";

        public void OnSpawn() => Life += "out ";

        public void OnRecycle() => Life += "in ";
    }

    [Fact]
    public void Pooled_objects_are_notified_of_spawn_and_recycle_and_an_empty_pool_creates_new_ones()
    {
        // Preparing a record already recycles it once, hence "in" before "out". The fourth request
        // finds the pool empty and gets a fresh record.
        ObjectPool<Record>.Init(3);
        Assert.Equal(
            ["in out ", "in out ", "in out ", "out "],
            Enumerable.Range(0, 4).Select(_ => ObjectPool<Record>.Get().Life)
        );
    }

    [Fact]
    public void Only_one_spare_list_is_kept_and_it_is_empty()
    {
        var first = ListPool<int>.Get();
        var second = ListPool<int>.Get();
        first.Add(1);
        ListPool<int>.Release(first);
        // The place is taken by first, so this list is not kept.
        ListPool<int>.Release(second);
        Assert.Same(first, ListPool<int>.Get());
        Assert.Empty(first);
        Assert.NotSame(second, ListPool<int>.Get());
    }

    [Fact]
    public void A_node_that_was_given_back_is_handed_out_again_like_a_new_one()
    {
        var pool = GameObjectPool.Instance;
        var template = new Template("spark", static () => new Node());
        var first = pool.SpawnSync(template, App.Root);
        var second = pool.SpawnSync(template, App.Root);
        first.Position = new(30, 40);
        first.Scale = new(3);
        pool.Despawn(first);
        Assert.False(first.ActiveInTree);
        // Returning a node twice, or one that the pool did not make, is refused with one error
        // each.
        pool.Despawn(first);
        pool.Despawn(new Node());
        Assert.Equal(2, TakeErrors().Length);

        var place = App.Root.Add(new Node());
        Assert.Same(first, pool.SpawnSync(template, place));
        // The moved and scaled node must come back at its defaults and under the new parent.
        Assert.Equal(
            (place, true, Vector2.Zero, Vector2.One),
            (first.Parent, first.ActiveInTree, first.Position, first.Scale)
        );
        second.Destroy(); // lost to the pool, but it was made
        pool.Preload(template, 2);
        // The count covers nodes made, not nodes waiting: two were spawned, one of them destroyed
        // since, and two are preloaded.
        Assert.Equal(4, pool.GetCount(template));
    }

    [Fact]
    public void Nodes_are_preloaded_over_several_frames_and_despawn_when_their_time_is_over()
    {
        var pool = GameObjectPool.Instance;
        var template = new Template("flight", static () => new Node().With(new GameObjectPoolDespawner(time: .5f)));
        // The first two are made at once, then up to two in each frame until there are five: 2, 4,
        // 5, 5.
        GameObjectPoolPreloader.AddTarget(template, targetCount: 5, loadPerFrame: 2);
        var made = new List<int>();
        for (var i = 0; i < 4; i++, Game.Run(0))
            made.Add(pool.GetCount(template));
        Assert.Equal([2, 4, 5, 5], made);
        // The target is a total. Five exist, so only one more is made.
        GameObjectPoolPreloader.AddTarget(template, targetCount: 6, loadPerFrame: 1);
        Assert.Equal(6, pool.GetCount(template));

        var flight = pool.SpawnSync(template, App.Root);
        Game.Run(.4f);
        Assert.True(flight.ActiveInTree);
        // Now .6 seconds have passed, more than the .5 that the node may live.
        Game.Run(.2f);
        Assert.False(flight.ActiveInTree);
        Assert.Same(flight, pool.SpawnSync(template, App.Root));
        // The timer starts afresh with each spawn. Had it gone on from .6, the node would be gone
        // by now.
        Game.Run(.4f);
        Assert.True(flight.ActiveInTree);
    }
}
