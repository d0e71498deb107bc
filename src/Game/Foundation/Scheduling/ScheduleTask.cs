namespace Game.Foundation.Scheduling;

/// <summary>What the caller keeps of a task.</summary>
public sealed class ScheduleTask(ITask task) : ITask
{
    public void Pause() => task.Pause();

    public void Resume() => task.Resume();

    public void Cancel() => task.Cancel();

    public bool IsPaused() => task.IsPaused();

    public bool IsCanceled() => task.IsCanceled();

    public bool IsFinished() => task.IsFinished();
}
