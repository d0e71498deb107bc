namespace Engine.Timing;

public enum Moment { Frame, EndOfFrame }

/// <summary>What a routine yields: how long it rests, which is at least until the next frame. A value, so waiting allocates nothing.</summary>
public readonly struct Wait
{
    internal readonly Moment Moment;
    internal readonly float Time;
    internal readonly bool Real;
    internal readonly object? For;

    Wait(Moment moment, float time = 0, bool real = false, object? what = null) {
Moment = moment;
Time = time;
Real = real;
For = what;
}

    public static Wait Frame => default;
    public static Wait EndOfFrame => new(Moment.EndOfFrame);
    public static Wait Seconds(float seconds) => new(Moment.Frame, seconds);
    /// <summary>Also while the game's time is slowed or halted.</summary>
    public static Wait RealSeconds(float seconds) => new(Moment.Frame, seconds, real: true);
    public static Wait Until(Func<bool> condition) => new(Moment.Frame, what: condition);
    public static implicit operator Wait(Routine routine) => new(Moment.Frame, what: routine);
    public static implicit operator Wait(Tween? tween) => new(Moment.Frame, what: tween);
}

/// <summary>Work that runs over many frames. It belongs to a component and ends with it.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    Wait wait;
    double until;
    int after;
    bool stepping;

    internal Routine(Component owner, IEnumerator<Wait> steps) {
Owner = owner;
this.steps = steps;
}

    public bool Done { get; private set; }
    internal Component Owner { get; }

    public void Stop()
    {
        if (Done) return;
        Done = true;
        if (!stepping) Leave();
    }

    // Runs what stands in the routine's finally.
    void Leave() => Owner.App.Guard(steps, static s => s.Dispose());

    internal bool Waits(Routine other) => !Done && wait.For == other;

    internal bool Ready(Clock clock, Moment moment) =>
        !Done && moment == wait.Moment && after < clock.Frame && (wait.Real ? clock.Real : clock.Time) >= until && wait.For switch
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
            if (!steps.MoveNext()) Done = true;
        }
        catch (Exception e)
        {
            Owner.App.Log.Error(e);
            Done = true;
        }
        stepping = false;
        if (Done) Leave();
        else
        {
            wait = steps.Current;
            until = wait.Time > 0 ? (wait.Real ? clock.Real : clock.Time) + wait.Time : 0;
            after = wait.Moment == Moment.EndOfFrame && !frameEnds ? clock.Frame - 1 : clock.Frame;
        }
    }
}
