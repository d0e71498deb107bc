namespace Engine.Timing;

sealed class RoutineRunner(Clock clock)
{
    readonly List<Routine> running = [];
    bool atEndOfFrame;

    /// <summary>Runs the routine's first step before returning.</summary>
    public Routine Start(Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.Destroyed)
            routine.Stop(); // e.g. a reply that arrived after its screen was closed
        else
        {
            running.Add(routine);
            Step(routine);
        }
        return routine;
    }

    public void Continue(FramePhase phase)
    {
        atEndOfFrame = phase == FramePhase.EndOfFrame;
        for (int i = 0, n = running.Count; i < n; i++)
            if (IsReady(running[i], phase))
                Step(running[i]);
        atEndOfFrame = false;
        running.RemoveAll(static r => r.Done);
    }

    bool IsReady(Routine routine, FramePhase phase)
    {
        try
        {
            return routine.IsReady(clock, phase);
        }
        catch (Exception e)
        {
            routine.Owner.App.Log.Error(e, "A routine's condition");
            routine.Stop();
            return false;
        }
    }

    /// <summary>Steps a routine; if it ends, those waiting for it resume in the same frame.</summary>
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
