namespace Game.Foundation.Scheduling;

/// <summary>
/// Posts work from another thread to the game's thread. Read <c>Instance</c> on the game's thread and pass it along:
/// other threads have no current App.
/// </summary>
public sealed class SchedulerHelper : Manager<SchedulerHelper>
{
    /// <summary>Runs the action once before the next frame, in the order of posting.</summary>
    public void RunOnMainThread(Action action) => App.Post(action);
}
