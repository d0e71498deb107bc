namespace Game.Foundation.Scheduling;

/// <summary>Brings work back from another thread. That thread knows no game, so take the <c>Instance</c> along.</summary>
public sealed class SchedulerHelper : Manager<SchedulerHelper>
{
    /// <summary>Runs the action once, before the next frame, after those handed over earlier.</summary>
    public void RunOnMainThread(Action action) => App.Post(action);
}
