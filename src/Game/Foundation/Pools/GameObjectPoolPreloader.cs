/*
 * Spreads the filling of the pool over frames so that no single frame creates all objects.
 * AddTarget queues a request and starts Load unless it is already running, and Load works on the
 * oldest task until its target is reached. Both share one per-run PreloadQueue, whose Preloading
 * flag keeps a second routine from starting.
 */
namespace Game.Foundation.Pools;

/// <summary>Fills the pool over many frames, one template after another.</summary>
public static class GameObjectPoolPreloader
{
    readonly record struct PreloadTask(Template Template, int TargetCount, int LoadPerFrame);

    sealed class PreloadQueue
    {
        public readonly Queue<PreloadTask> Tasks = [];
        public bool Preloading;
    }

    static readonly PerRun<PreloadQueue> queue = new(() => new());

    public static void AddTarget(Template template, int targetCount, int loadPerFrame)
    {
        var pending = queue.Value;
        pending.Tasks.Enqueue(new(template, targetCount, loadPerFrame));
        if (pending.Preloading)
            return;
        pending.Preloading = true;
        Scheduler.Begin(Load(pending));
    }

    static IEnumerator<Wait> Load(PreloadQueue pending)
    {
        var pool = GameObjectPool.Instance;
        while (pending.Tasks.TryPeek(out var task))
        {
            var count = pool.GetCount(task.Template);
            // Preload is passed a total, not an increment: with 3 present, a target of 10 and 5
            // per frame, it gets 8.
            if (count < task.TargetCount)
                pool.Preload(task.Template, count + Math.Min(task.TargetCount - count, task.LoadPerFrame));
            else
                pending.Tasks.Dequeue();
            yield return Wait.Frame;
        }
        pending.Preloading = false;
    }
}
