namespace Game.Foundation.Scheduling;

/// <summary>
/// Schedules tasks in game time that can be paused and cancelled. GameManager calls <see cref="Update"/> every frame.
/// </summary>
public sealed partial class SchedulerFuture
{
    static readonly PerRun<SchedulerFuture> instance = new(() => new());

    readonly List<Task> tasks = [];

    public static SchedulerFuture Instance => instance.Value;

    public ScheduleTask Schedule(Action? work, float delay) => Schedule(null, work, delay);

    public ScheduleTask Schedule(Action? work, int frames) => Schedule(null, work, frames);

    /// <summary>The task is dropped when its target is destroyed first.</summary>
    public ScheduleTask Schedule(Component? target, Action? work, float delay) =>
        Add(new Task().SetTarget(target).SetWork(work).SetDelay(delay));

    public ScheduleTask Schedule(Component? target, Action? work, int frames) =>
        Add(new Task().SetTarget(target).SetWork(work).SetDelay(frames));

    ScheduleTask Add(Task task)
    {
        tasks.Add(task);
        return task.ScheduleTask;
    }

    public void Update()
    {
        for (var i = tasks.Count - 1; i >= 0; i--)
            if (tasks[i].Update())
                tasks.RemoveAt(i);
    }
}
