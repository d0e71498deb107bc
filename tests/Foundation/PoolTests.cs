/*
 * Checks that pooled records are told when they leave and return, and that the list pool keeps a
 * single spare.
 */
using Game.Foundation.Pools;

namespace Tests.Foundation;

public sealed class PoolTests : RunningGame
{
    sealed class Record : IPoolObject
    {
        public string Life = "";
        public void OnSpawn() => Life += "out ";
        public void OnRecycle() => Life += "in ";
    }

    [Fact]
    public void Records_hear_when_they_come_and_go_and_new_ones_are_made_when_none_is_left()
    {
        ObjectPool<Record>.Init(3);
        // The three prepared records were put in before they came out. The fourth is made on
        // demand, so it only hears "out".
        Assert.Equal(["in out ", "in out ", "in out ", "out "], Enumerable.Range(0, 4).Select(_ => ObjectPool<Record>.Get().Life));
    }

    [Fact]
    public void Only_one_spare_list_is_kept_and_it_is_empty()
    {
        var (first, second) = (ListPool<int>.Get(), ListPool<int>.Get());
        first.Add(1);
        ListPool<int>.Release(first);
        ListPool<int>.Release(second);
        // The first list returned takes the only place, and the second is dropped.
        Assert.Same(first, ListPool<int>.Get());
        Assert.Empty(first);
        Assert.NotSame(second, ListPool<int>.Get());
    }
}
