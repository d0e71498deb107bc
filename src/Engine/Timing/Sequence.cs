namespace Engine.Timing;

/// <summary>Tweens, pauses and calls on one timeline. What is added to it no longer runs by itself.</summary>
public sealed class Sequence(Component owner) : Tween(owner, 0)
{
    readonly List<(float start, float end, Tween? tween, Action? call)> steps = [];
    float last = -1;

    public Sequence Append(Tween tween) => Insert(Duration, tween);
    public Sequence Append(Action call) => Insert(Duration, call);
    public Sequence Pause(float seconds) { Duration += seconds; return this; }

    public Sequence Insert(float at, Tween tween)
    {
        tween.Stop();
        steps.Add((at + tween.Delay, at + tween.Length, tween, null));
        Duration = Math.Max(Duration, at + tween.Length);
        return this;
    }

    public Sequence Insert(float at, Action call)
    {
        steps.Add((at, at, null, call));
        return this;
    }

    protected override void Show(float time)
    {
        if (time < last && !Swings)                                          // a new round, or back to the beginning
        {
            for (var i = steps.Count - 1; i >= 0; i--) steps[i].tween?.Seek(0);
            last = -1;
        }
        foreach (var (start, end, tween, call) in steps)
        {
            if (tween is { Lost: false } && Math.Max(time, last) >= start && Math.Min(time, last) < end) tween.Seek(Math.Clamp(time, start, end) - start);
            if (last >= end || time < end) continue;
            tween?.Followed();
            call?.Invoke();
        }
        last = time;
    }
}
