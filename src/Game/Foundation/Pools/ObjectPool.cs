namespace Game.Foundation.Pools;

/// <summary>
/// A pool of plain objects. Release each object once: one that is released twice is handed out twice.
/// </summary>
public static class ObjectPool<T>
    where T : class, new()
{
    static readonly PerRun<Stack<T>> free = new(() => new(16));

    public static void Init(int count)
    {
        for (var i = 0; i < count; i++)
            Release(new());
    }

    public static T Get()
    {
        var record = free.Value.TryPop(out var used) ? used : new();
        (record as IPoolObject)?.OnSpawn();
        return record;
    }

    public static void Release(T? record)
    {
        if (record == null)
            return;
        (record as IPoolObject)?.OnRecycle();
        free.Value.Push(record);
    }
}
