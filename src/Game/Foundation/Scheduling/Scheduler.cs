namespace Game.Foundation.Scheduling;

/// <summary>
/// Runs actions in a later frame or after a delay in real seconds. Actions queued before start-up has created it wait
/// until then.
/// </summary>
public sealed class Scheduler : Component
{
    public sealed class DelayTime
    {
        public double Time;
        public Action? Task;

        public void Clear() => Task = null;
    }

    sealed class Queues
    {
        public Scheduler? Instance;
        public readonly List<Action?> Executing = new(128);
        public readonly List<DelayTime> Delayed = new(256);
        public List<Action?> Next = new(16);
        public List<Action?> Current = new(16);
        public int ExecuteCount;
    }

    static readonly PerRun<Queues> queues = new(() => new());

    public static Scheduler Instance => queues.Value.Instance ?? App.Current.Root.Add(new Scheduler());

    /// <summary>The number of actions that the last update ran.</summary>
    public static int ExecuteCount => queues.Value.ExecuteCount;

    /// <summary>Runs the action in the second update from now, so never in this frame.</summary>
    public static void Delay(Action? task) => queues.Value.Next.Add(task);

    public static void Delay(float seconds, Action? task)
    {
        var delay = ObjectPool<DelayTime>.Get();
        delay.Time = App.Current.Clock.RealTime + seconds;
        delay.Task = task;
        queues.Value.Delayed.Add(delay);
    }

    /// <summary>Starts a routine that no screen owns.</summary>
    public static Routine Begin(IEnumerator<Wait> steps) => Instance.Run(steps);

    protected override void OnWake()
    {
        queues.Value.Instance = this;
        ObjectPool<DelayTime>.Init(256);
    }

    protected override void OnDestroy()
    {
        var all = queues.Value;
        all.Instance = null;
        all.Executing.Clear();
        all.Delayed.Clear();
        all.Next.Clear();
        all.Current.Clear();
    }

    protected override void OnUpdate()
    {
        var all = queues.Value;
        all.Executing.AddRange(all.Current);
        all.Current.Clear();
        (all.Current, all.Next) = (all.Next, all.Current);
        TakeDue(all);
        all.ExecuteCount = all.Executing.Count;
        for (var i = 0; i < all.Executing.Count; i++)
            Execute(all.Executing[i]);
        all.Executing.Clear();
    }

    // When several actions are due, the one scheduled last runs first.
    void TakeDue(Queues all)
    {
        for (var i = all.Delayed.Count - 1; i >= 0; i--)
        {
            var delay = all.Delayed[i];
            if (delay.Time > App.Clock.RealTime)
                continue;
            all.Executing.Add(delay.Task);
            all.Delayed.RemoveAt(i);
            delay.Clear();
            ObjectPool<DelayTime>.Release(delay);
        }
    }

    static void Execute(Action? task)
    {
        if (task == null)
            D.Error("task is null!");
        else
            try
            {
                task();
            }
            catch (Exception e)
            {
                FoundationHost.Current.ReportException(e);
            }
    }
}
