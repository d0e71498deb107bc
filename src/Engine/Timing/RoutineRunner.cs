namespace Engine.Timing;

sealed class RoutineRunner(Clock clock)
{
    readonly List<Routine> running = [];
    bool atEndOfFrame;

    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.Destroyed)
            routine.Stop(); // an answer that came after its screen had gone
        else
        {
            running.Add(routine);
            Step(routine);
        }
        return routine;
    }

    public void Continue(FramePhase moment)
    {
        atEndOfFrame = moment == FramePhase.EndOfFrame;
        for (int i = 0, n = running.Count; i < n; i++)
            if (IsReady(running[i], moment))
                Step(running[i]);
        atEndOfFrame = false;
        running.RemoveAll(static r => r.Done);
    }

    bool IsReady(Routine routine, FramePhase moment)
    {
        try
        {
            return routine.IsReady(clock, moment);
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
        routine.Step(clock, atEndOfFrame);
        if (!routine.Done)
            return;
        for (var i = 0; i < running.Count; i++)
            if (running[i].IsWaitingFor(routine))
                Step(running[i]);
    }

    public void Stop(Component owner)
    {
        for (var i = 0; i < running.Count; i++)
            if (running[i].Owner == owner)
                running[i].Stop();
    }
}
