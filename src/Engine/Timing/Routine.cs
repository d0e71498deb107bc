namespace Engine.Timing;

public enum FramePhase
{
    Frame,
    EndOfFrame,
}

/// <summary>What a routine yields: how long it rests, which is at least until the next frame. A value, so waiting allocates nothing.</summary>
public readonly struct Wait
{
    internal readonly FramePhase Phase;
    internal readonly float Duration;
    internal readonly bool Real;
    internal readonly object? Awaited;

    Wait(FramePhase moment, float time = 0, bool real = false, object? what = null)
    {
        Phase = moment;
        Duration = time;
        Real = real;
        Awaited = what;
    }

    public static Wait Frame => default;
    public static Wait EndOfFrame => new(FramePhase.EndOfFrame);

    public static Wait Seconds(float seconds) => new(FramePhase.Frame, seconds);

    /// <summary>Also while the game's time is slowed or halted.</summary>
    public static Wait RealSeconds(float seconds) => new(FramePhase.Frame, seconds, real: true);

    public static Wait Until(Func<bool> condition) => new(FramePhase.Frame, what: condition);

    public static implicit operator Wait(Routine routine) => new(FramePhase.Frame, what: routine);

    public static implicit operator Wait(Tween? tween) => new(FramePhase.Frame, what: tween);
}

/// <summary>Work that runs over many frames. It belongs to a component and ends with it.</summary>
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

    public void Stop()
    {
        if (Done)
            return;
        Done = true;
        if (!stepping)
            DisposeSteps();
    }

    // Runs what stands in the routine's finally.
    void DisposeSteps() => Owner.App.RunGuarded(steps, static s => s.Dispose());

    internal bool IsWaitingFor(Routine other) => !Done && wait.Awaited == other;

    internal bool IsReady(Clock clock, FramePhase moment) =>
        !Done
        && moment == wait.Phase
        && resumeAfterFrame < clock.Frame
        && (wait.Real ? clock.RealTime : clock.Time) >= resumeTime
        && wait.Awaited switch
        {
            Func<bool> condition => condition(),
            Routine other => other.Done,
            Tween tween => tween.Over,
            _ => true,
        };

    internal void Step(Clock clock, bool frameEnds)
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
            resumeAfterFrame = wait.Phase == FramePhase.EndOfFrame && !frameEnds ? clock.Frame - 1 : clock.Frame;
        }
    }
}
