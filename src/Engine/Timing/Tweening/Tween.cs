namespace Engine.Timing.Tweening;

/// <summary>
/// A change over time. It runs from the moment it is made and ends with its owner.
/// It is a plain function of its own clock, so reversing, looping, rewinding and finishing at once are all one call.
/// </summary>
public abstract class Tween
{
    Action? onStart;
    Action? onStep;
    Action? onComplete;
    Action? onEnd;
    double clock; // since the call, the delay included
    int direction;
    int loopIndex;
    int version;
    int order;
    bool begun;
    bool done;
    bool killed;

    protected Tween(Component owner, double round, Ease ease)
    {
        Owner = owner;
        LoopSeconds = round;
        Ease = ease;
        Play();
    }

    public Component Owner { get; }
    public object? Id { get; private set; }
    public float Delay { get; private set; }

    /// <summary>Seconds of one round.</summary>
    public float Duration => (float)LoopSeconds;
    public int Loops { get; private set; } = 1;
    public float Speed { get; set; } = 1;
    public Ease Ease { get; private set; }
    protected bool Yoyo { get; private set; }
    internal bool RealTime { get; private set; }

    /// <summary>Seconds until it has finished at its usual speed; an endless one never does.</summary>
    public float Length => (float)TotalSeconds;
    public bool Playing => direction != 0;

    /// <summary>Finished, killed or without its owner. One that was merely stopped is not over.</summary>
    public bool Over { get; private set; }

    protected double LoopSeconds { get; set; }
    internal double TotalSeconds => Loops < 0 ? double.PositiveInfinity : Delay + LoopSeconds * Loops;
    internal Sequence? Parent { get; set; }

    /// <summary>Which of all calls it was; what stands in a sequence came with the sequence.</summary>
    internal int Order
    {
        get => Parent?.Order ?? order;
        set => order = value;
    }
    internal int StartFrame { get; set; }
    internal bool MutesCallbacks { get; set; }
    internal bool OwnerDestroyed => Owner.Destroyed;
    protected int Version => version;

    /// <summary>Seconds since the delay was over, all rounds together.</summary>
    protected double Elapsed => Math.Max(0, clock - Delay);

    /// <summary>Shows the state at a share of one round, from 0 to 1; some eases go beyond.</summary>
    protected abstract void Apply(double t);

    /// <summary>Shows where it will begin, to be seen while it still waits.</summary>
    protected virtual void ApplyStart() { }

    /// <summary>What it changes is its own from now on.</summary>
    protected virtual void Claim() { }

    /// <summary>Leaves to a later change what both would change.</summary>
    internal virtual void Release(Component of, Property property, Axes lanes) { }

    internal virtual void Revive() => killed = false;

    public Tween WithId(object id)
    {
        Id = id;
        return this;
    }

    public Tween After(float delay)
    {
        Delay = delay;
        return this;
    }

    /// <summary>A negative count goes on for ever; a swinging tween comes back every other round.</summary>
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

    /// <summary>Goes on while the game's time is slowed or halted.</summary>
    public Tween InRealTime()
    {
        RealTime = true;
        return this;
    }

    /// <summary>Called when the delay is over.</summary>
    public Tween OnStart(Action action)
    {
        onStart += action;
        return this;
    }

    /// <summary>Called after every step.</summary>
    public Tween OnStep(Action action)
    {
        onStep += action;
        return this;
    }

    /// <summary>Called when it has finished by itself or was told to finish.</summary>
    public Tween Then(Action action)
    {
        onComplete += action;
        return this;
    }

    /// <summary>Called when it is over, whatever the reason.</summary>
    public Tween Finally(Action action)
    {
        onEnd += action;
        return this;
    }

    /// <summary>Runs from where it is.</summary>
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

    /// <summary>From the beginning, the delay included.</summary>
    public void Restart()
    {
        Rewind();
        Play();
    }

    /// <summary>Halts it where it is.</summary>
    public Tween Pause()
    {
        version++;
        direction = 0;
        return this;
    }

    /// <summary>Back to the beginning, and halted there.</summary>
    public void Rewind()
    {
        Pause();
        Revive();
        Reset();
        Over = false;
    }

    /// <summary>Shows how it is after so many seconds, the delay included, and halts there.</summary>
    public Tween GoTo(float seconds)
    {
        Pause();
        Revive();
        Seek(seconds);
        return this;
    }

    /// <summary>Jumps to the end, and what was to follow follows. An endless tween ends with its present round.</summary>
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

    /// <summary>Ends it where it is; what was to follow does not.</summary>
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

    /// <summary>Shows where it stands before any time has passed.</summary>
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
        var move = ++version; // whoever moves it meanwhile has the last word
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
        if (move == version)
            ApplyLoops(clock - Delay, move);
        if (move == version)
            Invoke(onStep);
        if (move != version || done || clock < TotalSeconds)
            return;
        done = true;
        direction = 0;
        Over = true;
        Invoke(onComplete);
        if (Over)
            Invoke(onEnd);
    }

    /// <summary>Nothing of a round is left out, however long the frame was.</summary>
    void ApplyLoops(double time, int move)
    {
        var now = LoopSeconds > 0 ? (int)(time / LoopSeconds) : 0;
        if (Loops >= 0 && now >= Loops)
            now = Loops - 1;
        for (var quiet = MutesCallbacks; loopIndex != now && move == version; MutesCallbacks = quiet)
        {
            var (end, next) = loopIndex < now ? (1, 1) : (0, -1);
            MutesCallbacks |= next < 0;
            ApplyEased(end);
            loopIndex += next;
            if (!Yoyo)
                ApplyEased(1 - end);
        }
        if (move == version)
            ApplyEased(clock >= TotalSeconds || LoopSeconds == 0 ? 1 : time / LoopSeconds - now);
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

    /// <summary>As it was before it began.</summary>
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
            Owner.App.RunGuarded(action, static a => a());
    }
}
