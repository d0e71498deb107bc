namespace Game.Foundation.Scheduling;

/// <summary>The handle with which a caller pauses or cancels a scheduled task.</summary>
public sealed class ScheduleTask(ITask task) : ITask
{
    public void Pause() => task.Pause();

    public void Resume() => task.Resume();

    public void Cancel() => task.Cancel();

    public bool IsPaused() => task.IsPaused();

    public bool IsCanceled() => task.IsCanceled();

    public bool IsFinished() => task.IsFinished();
}
