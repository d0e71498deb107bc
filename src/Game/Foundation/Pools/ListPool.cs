namespace Game.Foundation.Pools;

/// <summary>Caches one list per element type, for temporary lists that do not outlive a call.</summary>
public static class ListPool<T>
{
    sealed class Cache
    {
        public List<T>? Spare;
    }

    static readonly PerRun<Cache> cache = new(() => new());

    public static List<T> Get()
    {
        var cached = cache.Value;
        var list = cached.Spare ?? [];
        cached.Spare = null;
        return list;
    }

    public static void Release(List<T>? list)
    {
        if (list == null)
            return;
        list.Clear();
        cache.Value.Spare ??= list;
    }
}
