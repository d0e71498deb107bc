/*
 * Steps the coroutines of components. Start runs a routine up to its first wait, and Continue goes
 * on with those that are ready at the given moment. Ended routines stay listed until Continue has
 * finished its loop, so a step may start or stop others without shifting the indices.
 */
namespace Engine.Timing;

sealed class Routines(Clock clock)
{
    readonly List<Routine> running = [];
    bool frameEnds;

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.Destroyed) routine.Stop();                                 // an answer that came after its screen had gone
        else
        {
            // Listed before its first step, so that a Stop for its owner during that step finds
            // it.
            running.Add(routine);
            Step(routine);
        }
        return routine;
    }

    public void Continue(Moment moment)
    {
        frameEnds = moment == Moment.EndOfFrame;
        // The count is taken beforehand, so this loop passes over routines started meanwhile.
        for (int i = 0, n = running.Count; i < n; i++)
            if (Ready(running[i], moment)) Step(running[i]);
        frameEnds = false;
        running.RemoveAll(static r => r.Done);
    }

    bool Ready(Routine routine, Moment moment)
    {
        try
        {
            return routine.Ready(clock, moment);
        }
        catch (Exception e)
        {
            routine.Owner.App.Log.Error(e, "A routine's condition");
            routine.Stop();
            return false;
        }
    }

    /// <summary>Who waits for a routine goes on in the frame in which it ends.</summary>
    void Step(Routine routine)
    {
        routine.Step(clock, frameEnds);
        if (!routine.Done) return;
        // Those waiting are stepped without asking Ready, and theirs in turn.
        for (var i = 0; i < running.Count; i++)
            if (running[i].Waits(routine)) Step(running[i]);
    }

    public void Stop(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner) running[i].Stop();
    }
}
