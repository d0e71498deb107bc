namespace Engine.Timing.Tweening;

/// <summary>
/// An animation over time. It plays as soon as it is created and ends when its owner is destroyed. Its state is a
/// function of its own clock, so it can be reversed, looped, rewound or finished at any time. Times are in seconds.
/// </summary>
public abstract class Tween
{
    Action? onStart;
    Action? onStep;
    Action? onComplete;
    Action? onEnd;
    double clock; // seconds since Play, including the delay
    int direction;
    int loopIndex;
    int version;
    int order;
    bool begun;
    bool done;
    bool killed;

    protected Tween(Component owner, double seconds, Ease ease)
    {
        Owner = owner;
        LoopSeconds = seconds;
        Ease = ease;
        Play();
    }

    public Component Owner { get; }
    public object? Id { get; private set; }
    public float Delay { get; private set; }

    /// <summary>The length of one loop.</summary>
    public float Duration => (float)LoopSeconds;
    public int Loops { get; private set; } = 1;
    public float Speed { get; set; } = 1;
    public Ease Ease { get; private set; }
    protected bool Yoyo { get; private set; }
    internal bool RealTime { get; private set; }

    /// <summary>The delay and all loops at normal speed; infinite for an endless tween.</summary>
    public float Length => (float)TotalSeconds;
    public bool Playing => direction != 0;

    /// <summary>True once the tween has finished, been killed or lost its owner, but not when paused.</summary>
    public bool Over { get; private set; }

    /// <summary>An endless tween is ambient motion once its first loop, which may bring something in, is over.</summary>
    internal bool IsAmbient => Loops < 0 && Elapsed >= LoopSeconds;

    protected double LoopSeconds { get; set; }
    internal double TotalSeconds => Loops < 0 ? double.PositiveInfinity : Delay + LoopSeconds * Loops;
    internal Sequence? Parent { get; set; }

    /// <summary>Rises with every play; the higher one wins a property. A sequence's steps share its order.</summary>
    internal int Order
    {
        get => Parent?.Order ?? order;
        set => order = value;
    }
    internal int StartFrame { get; set; }
    internal bool MutesCallbacks { get; set; }
    internal bool OwnerDestroyed => Owner.Destroyed;

    /// <summary>Changes with every seek or pause, to detect that a callback has moved the tween.</summary>
    protected int Version => version;

    /// <summary>Seconds since the delay ended, over all loops.</summary>
    protected double Elapsed => Math.Max(0, clock - Delay);

    /// <summary>Applies the state at the eased progress of one loop, from 0 to 1; some eases overshoot.</summary>
    protected abstract void Apply(double t);

    /// <summary>Applies the start value, so that it is visible during the delay.</summary>
    protected virtual void ApplyStart() { }

    /// <summary>Takes over the animated properties from earlier tweens.</summary>
    protected virtual void Claim() { }

    /// <summary>Gives up these axes of a property to a later tween.</summary>
    internal virtual void Release(Component target, Property property, Axes axes) { }

    internal virtual void Revive() => killed = false;

    /// <summary>Sets an id by which <see cref="TweenRunner"/> can find the tween.</summary>
    public Tween WithId(object id)
    {
        Id = id;
        return this;
    }

    /// <summary>Sets the delay before the first loop.</summary>
    public Tween After(float delay)
    {
        Delay = delay;
        return this;
    }

    /// <summary>A negative count loops for ever; with yoyo, every second loop runs backwards.</summary>
    public Tween Loop(int count, bool yoyo = false)
    {
        Loops = count;
        Yoyo = yoyo;
        return this;
    }

    public Tween WithEase(Ease ease)
    {
        Ease = ease;
        return this;
    }

    /// <summary>Makes the tween run even while game time is slowed or paused.</summary>
    public Tween InRealTime()
    {
        RealTime = true;
        return this;
    }

    /// <summary>Adds a callback for when the delay ends.</summary>
    public Tween OnStart(Action action)
    {
        onStart += action;
        return this;
    }

    /// <summary>Adds a callback for after every update.</summary>
    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }

    /// <summary>Adds a callback for when the tween reaches its end, also by <see cref="Finish"/>.</summary>
    public Tween Then(Action action)
    {
        onComplete += action;
        return this;
    }

    /// <summary>Adds a callback for when the tween is over for any reason, after <see cref="Then"/>.</summary>
    public Tween Finally(Action action)
    {
        onEnd += action;
        return this;
    }

    /// <summary>
    /// Plays from the current time. A finished tween needs <see cref="Restart"/> to run forwards again.
    /// </summary>
    public void Play(bool forward = true)
    {
        if (Parent != null)
            throw new InvalidOperationException("This tween belongs to a sequence: play the sequence.");
        if (forward && done)
            return;
        if (killed)
            Revive();
        if (!Playing)
            Owner.App.Tweens.Add(this);
        direction = forward ? 1 : -1;
        Over = false;
    }

    /// <summary>Plays from the beginning, including the delay.</summary>
    public void Restart()
    {
        Rewind();
        Play();
    }

    public Tween Pause()
    {
        version++;
        direction = 0;
        return this;
    }

    /// <summary>Returns to the beginning and pauses there.</summary>
    public void Rewind()
    {
        Pause();
        Revive();
        Reset();
        Over = false;
    }

    /// <summary>Jumps to a time, which includes the delay, and pauses there.</summary>
    public Tween GoTo(float seconds)
    {
        Pause();
        Revive();
        Seek(seconds);
        return this;
    }

    /// <summary>Jumps to the end and runs the callbacks. An endless tween ends with its current loop.</summary>
    public void Finish()
    {
        if (Over)
            return;
        var loops = Loops;
        if (Loops < 0)
            Loops = loopIndex + 1;
        Seek(TotalSeconds);
        Loops = loops;
    }

    /// <summary>Ends the tween where it is; <see cref="Finally"/> runs, <see cref="Then"/> does not.</summary>
    public void Kill()
    {
        Pause();
        killed = true;
        End();
    }

    void End()
    {
        if (Over)
            return;
        Over = true;
        Invoke(onEnd);
    }

    internal void Advance(double seconds)
    {
        var to = clock + seconds * Speed * direction;
        if (direction > 0 || to > Delay)
            Seek(to);
        else
        {
            Pause();
            Reset();
            End();
        }
    }

    /// <summary>Applies the current state without advancing time.</summary>
    internal void Begin()
    {
        if (!begun)
            ApplyStart();
        Seek(clock);
    }

    internal void Seek(double to)
    {
        if (killed)
            return;
        var expected = ++version; // a callback that seeks or pauses the tween overrides this seek
        clock = Math.Min(to, TotalSeconds);
        done &= clock >= TotalSeconds;
        if (clock < Delay)
            return;
        if (!begun)
        {
            begun = true;
            Claim();
            Invoke(onStart);
        }
        if (expected == version)
            ApplyLoops(clock - Delay, expected);
        if (expected == version)
            Invoke(onStep);
        if (expected != version || done || clock < TotalSeconds)
            return;
        done = true;
        direction = 0;
        Over = true;
        Invoke(onComplete);
        if (Over)
            Invoke(onEnd);
    }

    /// <summary>Passes through the end of every loop on the way, so that a long frame skips none.</summary>
    void ApplyLoops(double time, int expected)
    {
        var targetLoop = LoopSeconds > 0 ? (int)(time / LoopSeconds) : 0;
        if (Loops >= 0 && targetLoop >= Loops)
            targetLoop = Loops - 1;
        for (var muted = MutesCallbacks; loopIndex != targetLoop && expected == version; MutesCallbacks = muted)
        {
            var (end, next) = loopIndex < targetLoop ? (1, 1) : (0, -1);
            MutesCallbacks |= next < 0;
            ApplyEased(end);
            loopIndex += next;
            if (!Yoyo)
                ApplyEased(1 - end);
        }
        if (expected == version)
            ApplyEased(clock >= TotalSeconds || LoopSeconds == 0 ? 1 : time / LoopSeconds - targetLoop);
    }

    void ApplyEased(double t)
    {
        if (Yoyo && loopIndex % 2 == 1)
            t = 1 - t;
        try
        {
            Apply(Ease == Ease.Linear ? t : Ease.At((float)t));
        }
        catch (Exception e)
        {
            Owner.App.Log.Error(e, "A tween ends early");
            Kill();
        }
    }

    /// <summary>Returns to the state before the tween began.</summary>
    internal void Reset()
    {
        loopIndex = 0;
        if (begun)
            ApplyEased(0);
        clock = 0;
        begun = done = false;
    }

    void Invoke(Action? action)
    {
        if (action != null && !MutesCallbacks)
            Owner.App.RunGuarded(action);
    }
}
