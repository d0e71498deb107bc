/*
 * Runs flights for pooled FlyThing nodes. A flight takes an idle thing or makes one, turns its
 * legs into one sequence of delays, moves and hook calls, and on arrival runs the caller's action
 * and puts the thing back. Several flights can overlap, each with its own thing.
 */
namespace Game.Shell.Widgets.Flights;

/// <summary>Flies pooled objects, such as coins or stars, along paths. They are destroyed with the widget.</summary>
public sealed class FlyAnimWidget(Func<FlyThing> template) : Node
{
    const float JumpHeight = 100;

    readonly Queue<FlyThing> things = [];
    /// <summary>
    /// Counts flights rather than flagging one, so IsPlaying stays true until the last overlapping
    /// flight ends.
    /// </summary>
    int flying;

    public bool IsPlaying => flying > 0;

    public void PreLoad(int count)
    {
        for (; count > 0; count--)
            Return(Add(template()));
    }

    public FlyThing Fly(FlyParam param, Action? finished) => FlyByPath([param], finished);

    /// <summary>
    /// Needs at least one leg, as the first gives the start position; later legs start where the
    /// one before ended.
    /// </summary>
    public FlyThing FlyByPath(IReadOnlyList<FlyParam> legs, Action? finished)
    {
        var thing = things.TryDequeue(out var idle) ? idle : Add(template());
        thing.WorldPosition = legs[0].From;
        thing.Active = true;
        thing.OnBorn();
        var flight = new Sequence(this);
        foreach (var leg in legs)
            Append(flight, thing, leg);
        flying++;
        flight.Then(() => Arrive(thing, finished)).Finally(() => flying--);
        return thing;
    }

    static void Append(Sequence flight, FlyThing thing, FlyParam leg)
    {
        flight.AppendDelay(leg.DelayWhenStart);
        if (leg.IsHead)
            flight.Append(thing.OnFlyStarted);
        flight.Append(
            leg.Type == FlyType.Line
                ? thing.MoveTo(leg.To, leg.Duration, leg.Ease, world: true)
                : thing.JumpTo(leg.To, JumpHeight, leg.Duration, leg.Ease, world: true)
        );
        // Only a leg marked IsTrail reports the final arrival; the others report a path point.
        flight.Append(leg.IsTrail ? thing.OnFlyArrived : thing.OnPathPointArrived);
        flight.AppendDelay(leg.DelayWhenArrive);
    }

    void Arrive(FlyThing thing, Action? finished)
    {
        // An exception from the caller's action is logged here so that the thing still returns to
        // the pool. It returns only after the action, so a flight started inside the action can't
        // take this same thing.
        try
        {
            finished?.Invoke();
        }
        catch (Exception e)
        {
            D.Error("{0}", e);
        }
        Return(thing);
    }

    void Return(FlyThing thing)
    {
        thing.OnRecovered();
        thing.Active = false;
        things.Enqueue(thing);
    }
}
