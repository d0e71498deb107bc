namespace Game.Debugging.Panels;

/// <summary>Logs when a delayed task is scheduled and when it runs. Only the first button has a test behind it.</summary>
public sealed class ScheduleTestDemos : TestPanel
{
    const float DelaySeconds = 3;

    public readonly List<ScheduleTask> scheduleTasks = [];

    public ScheduleTestDemos()
        : base("Scheduler") =>
        AddRows(
            Buttons(("TestDelayTime", TestDelayTime)),
            Buttons(("TestDelayFrames", TestDelayFrames)),
            Buttons(("TestTarget", TestTarget)),
            Buttons(("Pause", TestPause)),
            Buttons(("Resume", TestResume))
        );

    public void TestDelayTime()
    {
        App.Log.Warn($"start:{App.Clock.Time}");
        scheduleTasks.Add(
            SchedulerFuture.Instance.Schedule(this, () => App.Log.Warn($"execute:{App.Clock.Time}"), DelaySeconds)
        );
    }

    public void TestDelayFrames() { }

    public void TestTarget() { }

    public void TestPause() { }

    public void TestResume() { }
}
