namespace Engine.Timing;

public enum FramePhase
{
    Frame,
    EndOfFrame,
}

/// <summary>
/// A coroutine on the game's thread. It belongs to a component and ends with it; an exception is logged and ends it
/// too.
/// </summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double resumeTime;
    int resumeAfterFrame;
    bool stepping;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        Owner = owner;
        this.steps = steps;
    }

    public bool Done { get; private set; }
    internal Component Owner { get; }

    /// <summary>Ends the routine and runs its finally blocks.</summary>
    public void Stop()
    {
        if (Done)
            return;
        Done = true;
        if (!stepping)
            DisposeSteps();
    }

    // Disposing the iterator runs its finally blocks.
    void DisposeSteps() => Owner.App.RunGuarded(steps, static s => s.Dispose());

    internal bool IsWaitingFor(Routine other) => !Done && wait.Awaited == other;

    internal bool IsReady(Clock clock, FramePhase phase) =>
        !Done
        && phase == wait.Phase
        && resumeAfterFrame < clock.Frame
        && (wait.Real ? clock.RealTime : clock.Time) >= resumeTime
        && wait.Awaited switch
        {
            Func<bool> condition => condition(),
            Routine other => other.Done,
            Tween tween => tween.Over,
            _ => true,
        };

    internal void Step(Clock clock, bool atEndOfFrame)
    {
        stepping = true;
        try
        {
            if (!steps.MoveNext())
                Done = true;
        }
        catch (Exception e)
        {
            Owner.App.Log.Error(e);
            Done = true;
        }
        stepping = false;
        if (Done)
            DisposeSteps();
        else
        {
            wait = steps.Current;
            resumeTime = wait.Duration > 0 ? (wait.Real ? clock.RealTime : clock.Time) + wait.Duration : 0;
            resumeAfterFrame = wait.Phase == FramePhase.EndOfFrame && !atEndOfFrame ? clock.Frame - 1 : clock.Frame;
        }
    }
}
