namespace Engine.Timing;

public enum Moment { Frame, EndOfFrame }

/// <summary>What a routine yields: how long it rests. A value, so waiting allocates nothing.</summary>
public readonly struct Wait
{
    internal readonly Moment Moment;
    internal readonly float Time;
    internal readonly object? For;

    Wait(Moment moment, float time, object? what) => (Moment, Time, For) = (moment, time, what);

    public static Wait Frame => default;
    public static Wait EndOfFrame => new(Moment.EndOfFrame, 0, null);
    public static Wait Seconds(float seconds) => new(Moment.Frame, seconds, null);
    public static Wait Until(Func<bool> condition) => new(Moment.Frame, 0, condition);
    public static implicit operator Wait(Routine routine) => new(Moment.Frame, 0, routine);
    public static implicit operator Wait(Tween tween) => new(Moment.Frame, 0, tween);
}

/// <summary>Work that runs over many frames. It belongs to a component and ends with it.</summary>
public sealed class Routine(Component owner, IEnumerator<Wait> steps)
{
    Wait wait;
    double until;

    public bool Done { get; private set; }
    internal Component Owner => owner;

    public void Stop()
    {
        if (Done) return;
        Done = true;
        steps.Dispose();                                                     // runs what stands in the routine's finally
    }

    internal bool Ready(double now, Moment moment) => !Done && moment == wait.Moment && now >= until && wait.For switch
    {
        Func<bool> condition => condition(),
        Routine other => other.Done,
        Tween tween => !tween.Playing,
        _ => true,
    };

    internal void Step()
    {
        try
        {
            if (!steps.MoveNext()) Stop();
            else if ((wait = steps.Current).Time > 0) until = owner.App.Clock.Time + wait.Time;
        }
        catch (Exception e)
        {
            owner.App.Log.Error(e);
            Done = true;
        }
    }
}
