/*
 * Reuses hash sets through a per-run stack; Release empties each set before Get can hand it out
 * again.
 */
namespace Game.Foundation.Pools;

public static class HashSetPool<T>
{
    static readonly PerRun<Stack<HashSet<T>>> free = new(() => []);

    public static HashSet<T> Get() => free.Value.TryPop(out var set) ? set : [];

    public static void Release(HashSet<T>? set)
    {
        if (set == null)
            return;
        set.Clear();
        free.Value.Push(set);
    }
}
