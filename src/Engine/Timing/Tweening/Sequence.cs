/*
 * Plays child tweens and calls by seeking them from a shared timeline. Inserting a child pauses it
 * and makes this its parent, so that it moves only when the base class calls Apply. Apply turns
 * progress into a time and walks forwards or back from now, the position reached so far.
 * LoopSeconds grows with each addition and serves as the point where Append adds.
 */
namespace Engine.Timing.Tweening;

/// <summary>
/// Tweens, delays and calls on one timeline, in seconds. A tween that is added no longer runs by itself; set its delay,
/// loops and speed before adding it.
/// </summary>
public sealed class Sequence(Component owner) : Tween(owner, 0, Ease.Linear)
{
    readonly record struct Step(double Start, double End, Tween? Tween, Action? Call);

    readonly List<Step> steps = []; // sorted by start time
    /// <summary>
    /// Below 0 nothing has been visited, so steps that start at 0 still lie ahead.
    /// </summary>
    double now = -1;
    double lastStart;

    public Sequence Append(Tween tween) => Insert(LoopSeconds, tween);

    public Sequence Append(Action call) => Insert(LoopSeconds, call);

    /// <summary>Starts the tween together with the step added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence AppendDelay(float seconds)
    {
        // Leaves lastStart alone, so a Join after a delay still goes with the step before it.
        LoopSeconds += seconds;
        return this;
    }

    public Sequence Insert(double at, Tween tween)
    {
        if (tween.Loops < 0)
            throw new ArgumentException(
                "An endless tween has no place in a sequence: let it run by itself.",
                nameof(tween)
            );
        tween.Pause();
        tween.Parent = this;
        // The end is fixed here: a delay of 1 and two loops of 2 seconds at speed 2 take (1 + 4) /
        // 2 = 2.5 seconds.
        return Add(new(at, at + tween.TotalSeconds / tween.Speed, tween, null));
    }

    public Sequence Insert(double at, Action call) => Add(new(at, at, null, call));

    Sequence Add(Step step)
    {
        var index = steps.Count;
        // Stops behind steps with an equal start, so these run in the order they were added.
        while (index > 0 && steps[index - 1].Start > step.Start)
            index--;
        steps.Insert(index, step);
        LoopSeconds = Math.Max(LoopSeconds, step.End);
        lastStart = step.Start;
        return this;
    }

    protected override void Apply(double t)
    {
        var time = Math.Clamp(t, 0, 1) * LoopSeconds;
        if (time < now)
            SeekBack(time);
        else
            SeekForward(time);
    }

    /// <summary>Visits every start and end on the way, so that steps keep their order in a long frame.</summary>
    void SeekForward(double time)
    {
        var version = Version;
        // Each pass goes to the nearest boundary: with steps from 0 to 1 and 1 to 3, a jump from
        // -1 to 2 stops at 0, 1 and 2. A callback that seeks or pauses the sequence changes
        // Version and ends the walk.
        while (now < time && version == Version)
        {
            var from = now;
            var to = time;
            foreach (var step in steps)
            {
                if (step.Start > from)
                    to = Math.Min(to, step.Start);
                if (step.End > from)
                    to = Math.Min(to, step.End);
            }
            // Set before the steps run, so that a callback which seeks the sequence starts from
            // the right place.
            now = to;
            for (var i = 0; i < steps.Count && version == Version; i++)
            {
                var step = steps[i];
                // A call starts and ends at the same time, so it passes this test only in the pass
                // that reaches it.
                if (to < step.Start || from >= step.End)
                    continue;
                if (step.Tween is { OwnerDestroyed: false } tween)
                {
                    tween.MutesCallbacks = MutesCallbacks;
                    // The exact total is used at the end, as a rounded product could fall short
                    // and leave the tween unfinished.
                    tween.Seek(to >= step.End ? tween.TotalSeconds : (to - step.Start) * tween.Speed);
                }
                else if (step.Call != null && !MutesCallbacks)
                    Owner.App.RunGuarded(step.Call);
            }
        }
    }

    void SeekBack(double time)
    {
        // Goes from last to first, so that where steps share a property the earliest one restores
        // it last. Calls are not run backwards.
        for (var i = steps.Count - 1; i >= 0; i--)
        {
            var step = steps[i];
            if (step.Tween is not { OwnerDestroyed: false } tween || step.Start > now || step.End <= time)
                continue;
            if (time <= step.Start)
                tween.Reset();
            else
                tween.Seek((time - step.Start) * tween.Speed);
        }
        // Back at 0, the steps that start there must count as unvisited to run again.
        now = time > 0 ? time : -1;
    }

    internal override void Release(Component target, Property property, Axes axes)
    {
        // The children hold the axes, so each gives up its own; one left with none is killed while
        // the others play on.
        foreach (var step in steps)
            step.Tween?.Release(target, property, axes);
    }

    internal override void Revive()
    {
        base.Revive();
        // Children regain the axes they lost, so a replay animates them in full.
        foreach (var step in steps)
            step.Tween?.Revive();
    }
}
