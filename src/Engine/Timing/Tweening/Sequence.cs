namespace Engine.Timing.Tweening;

/// <summary>Tweens, pauses and calls on one timeline. What is added to it no longer runs by itself.</summary>
public sealed class Sequence(Component owner) : Tween(owner, 0, Ease.Linear)
{
    readonly record struct Step(double Start, double End, Tween? Tween, Action? Call);

    readonly List<Step> steps = []; // by their start
    double now = -1;
    double lastStart;

    public Sequence Append(Tween tween) => Insert(LoopSeconds, tween);

    public Sequence Append(Action call) => Insert(LoopSeconds, call);

    /// <summary>Starts it together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence AppendDelay(float seconds)
    {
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
        return Add(new(at, at + tween.TotalSeconds / tween.Speed, tween, null));
    }

    public Sequence Insert(double at, Action call) => Add(new(at, at, null, call));

    Sequence Add(Step step)
    {
        var place = steps.Count;
        while (place > 0 && steps[place - 1].Start > step.Start)
            place--;
        steps.Insert(place, step);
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

    /// <summary>Stops at every moment at which something starts or ends, so that all happens in its order however long the frame was.</summary>
    void SeekForward(double time)
    {
        var move = Version;
        while (now < time && move == Version)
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
            now = to;
            for (var i = 0; i < steps.Count && move == Version; i++)
            {
                var step = steps[i];
                if (to < step.Start || from >= step.End)
                    continue;
                if (step.Tween is { OwnerDestroyed: false } tween)
                {
                    tween.MutesCallbacks = MutesCallbacks;
                    tween.Seek(to >= step.End ? tween.TotalSeconds : (to - step.Start) * tween.Speed);
                }
                else if (step.Call != null && !MutesCallbacks)
                    Owner.App.RunGuarded(step.Call, static call => call());
            }
        }
    }

    void SeekBack(double time)
    {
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
        now = time > 0 ? time : -1;
    }

    internal override void Release(Component of, Property property, Axes lanes)
    {
        foreach (var step in steps)
            step.Tween?.Release(of, property, lanes);
    }

    internal override void Revive()
    {
        base.Revive();
        foreach (var step in steps)
            step.Tween?.Revive();
    }
}
