namespace Game.Foundation.Pools;

/// <summary>One spare list for each type of element, for lists that live inside one call.</summary>
public static class ListPool<T>
{
    sealed class Cache
    {
        public List<T>? Spare;
    }

    static readonly PerRun<Cache> cache = new(() => new());

    public static List<T> Get()
    {
        var place = cache.Value;
        var list = place.Spare ?? [];
        place.Spare = null;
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
