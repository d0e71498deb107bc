namespace Engine.Timing;

/// <summary>
/// A change over time. It runs from the moment it is made and ends with its owner.
/// It is a plain function of its own clock, so reversing, looping, rewinding and finishing at once are all one call.
/// </summary>
public abstract class Tween
{
    Action? first;
Action? each;
Action? then;
Action? last;
    double clock;                                                            // since the call, the delay included
    int direction;
int round;
int moves;
int call;
    bool begun;
bool done;
bool killed;

    protected Tween(Component owner, double round, Ease ease)
    {
        Owner = owner;
Round = round;
Ease = ease;
        Play();
    }

    public Component Owner { get; }
    public object? Id { get; private set; }
    public float Delay { get; private set; }
    /// <summary>Seconds of one round.</summary>
    public float Duration => (float)Round;
    public int Loops { get; private set; } = 1;
    public float Speed { get; set; } = 1;
    public Ease Ease { get; private set; }
    protected bool Swings { get; private set; }
    internal bool Real { get; private set; }

    /// <summary>Seconds until it has finished at its usual speed; an endless one never does.</summary>
    public float Length => (float)Whole;
    public bool Playing => direction != 0;
    /// <summary>Finished, killed or without its owner. One that was merely stopped is not over.</summary>
    public bool Over { get; private set; }

    protected double Round { get; set; }
    internal double Whole => Loops < 0 ? double.PositiveInfinity : Delay + Round * Loops;
    internal Sequence? Within { get; set; }
    /// <summary>Which of all calls it was; what stands in a sequence came with the sequence.</summary>
    internal int Call { get => Within?.Call ?? call; set => call = value; }
    internal int Frame { get; set; }
    internal bool Quiet { get; set; }
    internal bool Lost => Owner.Destroyed;
    protected int Moves => moves;
    /// <summary>Seconds since the delay was over, all rounds together.</summary>
    protected double Elapsed => Math.Max(0, clock - Delay);

    /// <summary>Shows the state at a share of one round, from 0 to 1; some eases go beyond.</summary>
    protected abstract void Show(double t);
    /// <summary>Shows where it will begin, to be seen while it still waits.</summary>
    protected virtual void Ready() { }
    /// <summary>What it changes is its own from now on.</summary>
    protected virtual void Claim() { }
    /// <summary>Leaves to a later change what both would change.</summary>
    internal virtual void GiveWay(Component of, Property property, Lanes lanes) { }
    internal virtual void Revive() => killed = false;

    public Tween Named(object id) { Id = id; return this; }
    public Tween After(float delay) { Delay = delay; return this; }
    /// <summary>A negative count goes on for ever; a swinging tween comes back every other round.</summary>
    public Tween Loop(int count, bool swing = false) { Loops = count;
Swings = swing; return this; }
    public Tween Eased(Ease ease) { Ease = ease; return this; }
    /// <summary>Goes on while the game's time is slowed or halted.</summary>
    public Tween InRealTime() { Real = true; return this; }

    /// <summary>Called when the delay is over.</summary>
    public Tween First(Action action) { first += action; return this; }
    /// <summary>Called after every step.</summary>
    public Tween Each(Action action) { each += action; return this; }
    /// <summary>Called when it has finished by itself or was told to finish.</summary>
    public Tween Then(Action action) { then += action; return this; }
    /// <summary>Called when it is over, whatever the reason.</summary>
    public Tween Finally(Action action) { last += action; return this; }

    /// <summary>Runs from where it is.</summary>
    public void Play(bool forward = true)
    {
        if (Within != null) throw new InvalidOperationException("This tween belongs to a sequence: play the sequence.");
        if (forward && done) return;
        if (killed) Revive();
        if (!Playing) Owner.App.Tweens.Add(this);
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
    public Tween Stop()
    {
        moves++;
        direction = 0;
        return this;
    }

    /// <summary>Back to the beginning, and halted there.</summary>
    public void Rewind()
    {
        Stop();
        Revive();
        Reset();
        Over = false;
    }

    /// <summary>Shows how it is after so many seconds, the delay included, and halts there.</summary>
    public Tween GoTo(float seconds)
    {
        Stop();
        Revive();
        Seek(seconds);
        return this;
    }

    /// <summary>Jumps to the end, and what was to follow follows. An endless tween ends with its present round.</summary>
    public void Finish()
    {
        if (Over) return;
        var loops = Loops;
        if (Loops < 0) Loops = round + 1;
        Seek(Whole);
        Loops = loops;
    }

    /// <summary>Ends it where it is; what was to follow does not.</summary>
    public void Kill()
    {
        Stop();
        killed = true;
        End();
    }

    void End()
    {
        if (Over) return;
        Over = true;
        Say(last);
    }

    internal void Advance(double seconds)
    {
        var to = clock + seconds * Speed * direction;
        if (direction > 0 || to > Delay) Seek(to);
        else
        {
            Stop();
            Reset();
            End();
        }
    }

    /// <summary>Shows where it stands before any time has passed.</summary>
    internal void Arrive()
    {
        if (!begun) Ready();
        Seek(clock);
    }

    internal void Seek(double to)
    {
        if (killed) return;
        var move = ++moves;                                                  // whoever moves it meanwhile has the last word
        clock = Math.Min(to, Whole);
        done &= clock >= Whole;
        if (clock < Delay) return;
        if (!begun)
        {
            begun = true;
            Claim();
            Say(first);
        }
        if (move == moves) Turn(clock - Delay, move);
        if (move == moves) Say(each);
        if (move != moves || done || clock < Whole) return;
        done = true;
direction = 0;
Over = true;
        Say(then);
        if (Over) Say(last);
    }

    /// <summary>Nothing of a round is left out, however long the frame was.</summary>
    void Turn(double time, int move)
    {
        var now = Round > 0 ? (int)(time / Round) : 0;
        if (Loops >= 0 && now >= Loops) now = Loops - 1;
        for (var quiet = Quiet; round != now && move == moves; Quiet = quiet)
        {
            var (end, next) = round < now ? (1, 1) : (0, -1);
            Quiet |= next < 0;
            At(end);
            round += next;
            if (!Swings) At(1 - end);
        }
        if (move == moves) At(clock >= Whole || Round == 0 ? 1 : time / Round - now);
    }

    void At(double t)
    {
        if (Swings && round % 2 == 1) t = 1 - t;
        try
        {
            Show(Ease == Ease.Linear ? t : Ease.At((float)t));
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
        round = 0;
        if (begun) At(0);
        clock = 0;
        begun = done = false;
    }

    void Say(Action? action)
    {
        if (action != null && !Quiet) Owner.App.Guard(action, static a => a());
    }
}
