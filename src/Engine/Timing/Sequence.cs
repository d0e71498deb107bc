/*
 * Drives other tweens and calls from one clock. Insert halts a tween and files it as a step, and
 * Add widens Round to hold it. The base class hands Show a share of that Round, and Forward or
 * Back seeks the tweens within to match.
 */
namespace Engine.Timing;

/// <summary>Tweens, pauses and calls on one timeline. What is added to it no longer runs by itself.</summary>
public sealed class Sequence(Component owner) : Tween(owner, 0, Ease.Linear)
{
    readonly record struct Step(double Start, double End, Tween? Tween, Action? Call);

    readonly List<Step> steps = [];                                          // by their start
    double now = -1;
double last;

    public Sequence Append(Tween tween) => Insert(Round, tween);
    public Sequence Append(Action call) => Insert(Round, call);
    /// <summary>Starts it together with what was added last.</summary>
    public Sequence Join(Tween tween) => Insert(last, tween);
    public Sequence Pause(float seconds) { Round += seconds; return this; }

    public Sequence Insert(double at, Tween tween)
    {
        if (tween.Loops < 0) throw new ArgumentException("An endless tween has no place in a sequence: let it run by itself.", nameof(tween));
        tween.Stop();
        tween.Within = this;
        // Reckoned once, here: 3 seconds at speed 2 take up 1.5, and a delay, loop count or speed
        // set later does not move the end.
        return Add(new(at, at + tween.Whole / tween.Speed, tween, null));
    }

    public Sequence Insert(double at, Action call) => Add(new(at, at, null, call));

    Sequence Add(Step step)
    {
        // Steps with the same start keep the order in which they were added.
        var place = steps.Count;
        while (place > 0 && steps[place - 1].Start > step.Start) place--;
        steps.Insert(place, step);
        Round = Math.Max(Round, step.End);
        last = step.Start;
        return this;
    }

    protected override void Show(double t)
    {
        var time = Math.Clamp(t, 0, 1) * Round;
        if (time < now) Back(time);
        else Forward(time);
    }

    /// <summary>Stops at every moment at which something starts or ends, so that all happens in its order however long the frame was.</summary>
    void Forward(double time)
    {
        var move = Moves;
        // From .9 to 1.2 with a call at 1 takes two passes, to 1 and to 1.2. A call that stops or
        // moves the sequence changes Moves, and the rest is dropped.
        while (now < time && move == Moves)
        {
            var from = now;
var to = time;
            foreach (var step in steps)
            {
                if (step.Start > from) to = Math.Min(to, step.Start);
                if (step.End > from) to = Math.Min(to, step.End);
            }
            now = to;
            for (var i = 0; i < steps.Count && move == Moves; i++)
            {
                var step = steps[i];
                // A call has its start as its end, so one run forward meets it in a single pass,
                // even at 0, since now begins at -1.
                if (to < step.Start || from >= step.End) continue;
                if (step.Tween is { Lost: false } tween)
                {
                    tween.Quiet = Quiet;
                    tween.Seek(to >= step.End ? tween.Whole : (to - step.Start) * tween.Speed);
                }
                else if (step.Call != null && !Quiet) Owner.App.Guard(step.Call, static call => call());
            }
        }
    }

    void Back(double time)
    {
        // From the last step to the first, so that the earliest has the final say over what
        // several change. Calls are not made on the way back.
        for (var i = steps.Count - 1; i >= 0; i--)
        {
            var step = steps[i];
            if (step.Tween is not { Lost: false } tween || step.Start > now || step.End <= time) continue;
            if (time <= step.Start) tween.Reset();
            else tween.Seek((time - step.Start) * tween.Speed);
        }
        // Puts the steps at 0 ahead again for the next run.
        now = time > 0 ? time : -1;
    }

    internal override void GiveWay(Component of, Property property, Lanes lanes)
    {
        foreach (var step in steps) step.Tween?.GiveWay(of, property, lanes);
    }

    internal override void Revive()
    {
        base.Revive();
        // Seek ignores a killed tween, so a replay needs these revived too.
        foreach (var step in steps) step.Tween?.Revive();
    }
}
