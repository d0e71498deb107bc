namespace Engine.Timing;

/// <summary>
/// A change over time. It runs from the moment it is made and ends silently with its owner.
/// It is a plain function of its own clock, so reversing, looping, rewinding and finishing at once are all one call.
/// </summary>
public abstract class Tween
{
    readonly Component owner;
    Action? done;
    float clock;
    int direction, round;

    protected Tween(Component owner, float duration)
    {
        (this.owner, Duration) = (owner, duration);
        Play();
    }

    protected float Duration { get; set; }
    protected bool Swings { get; private set; }
    protected int Loops { get; private set; } = 1;
    public float Delay { get; private set; }
    public bool Playing => direction != 0;
    public float Length => Loops < 0 ? float.MaxValue : Delay + Duration * Loops;
    internal bool Lost => owner.Destroyed;

    /// <summary>Shows the state at a moment of one round.</summary>
    protected abstract void Show(float time);
    /// <summary>Shows the state while the delay runs.</summary>
    protected virtual void Ready() { }
    /// <summary>Whether both change the same thing; then the later one takes over.</summary>
    internal virtual bool Replaces(Tween other) => false;

    public Tween After(float delay) { Delay = delay; Ready(); return this; }
    /// <summary>A negative count goes on for ever; a swinging tween comes back every other round.</summary>
    public Tween Loop(int count, bool swing = false) { (Loops, Swings) = (count, swing); return this; }
    public Tween Then(Action action) { done += action; return this; }

    public void Play(bool forward = true)
    {
        if (!Playing) owner.App.Tweens.Add(this);
        direction = forward ? 1 : -1;
    }

    public void Restart()
    {
        clock = 0;
        Ready();
        Play();
    }

    /// <summary>Halts it where it is; what was to follow does not.</summary>
    public Tween Stop() { direction = 0; return this; }

    public void Rewind() => Stop().Seek(clock = 0);

    /// <summary>Jumps to the end, and what was to follow follows.</summary>
    public void Finish()
    {
        direction = 1;
        Advance(Length);
    }

    internal void Advance(float seconds)
    {
        clock += seconds * direction;
        if (direction > 0)
        {
            if (clock >= Delay) Seek(clock - Delay);
            if (clock < Length) return;
            Stop();
            done?.Invoke();
        }
        else if (clock > Delay) Seek(clock - Delay);
        else Rewind();
    }

    internal void Seek(float time)
    {
        var now = Duration > 0 ? (int)(time / Duration) : 1;
        if (Loops >= 0 && now >= Loops) (now, time) = (Loops - 1, Duration);
        else time -= now * Duration;
        if (now > round && !Swings) Show(Duration);                          // nothing of a round is left out
        round = now;
        Show(Swings && round % 2 == 1 ? Duration - time : time);
    }

    internal void Followed() => done?.Invoke();
}

/// <summary>One value of one thing. The setter is given the thing and need not remember it: write it static, then it is also known again.</summary>
public sealed class Change<T>(T target, Vector4? from, Vector4 to, float seconds, Ease? ease, Func<T, Vector4> get, Action<T, Vector4> set)
    : Tween(target, seconds) where T : Component
{
    readonly (T, Action<T, Vector4>) what = (target, set);
    readonly Ease ease = ease ?? Ease.OutQuad;
    Vector4? start;

    protected override void Show(float time) =>
        set(target, Vector4.Lerp(start ??= from ?? get(target), to, ease.At(Duration > 0 ? time / Duration : 1)));

    protected override void Ready() { if (from != null) set(target, from.Value); }

    internal override bool Replaces(Tween other) => other is Change<T> change && change.what == what;
}
