/*
 * Times the start on the app's real clock. Init sets both marks and must run first, or the times
 * count from the clock's zero; each SendPerfMonitor then reports the time since the previous step
 * and since Init.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics;

/// <summary>How long the steps of the start take.</summary>
public static class AnalyticsPrefMonitor
{
    sealed class Watch { public double Started;
public double Last; }
    static readonly PerRun<Watch> run = new(static () => new());

    public static void Init() => run.Value.Started = run.Value.Last = App.Current.Clock.Real;

    public static void SendPerfMonitor(PerfMonitor.StepEnum step)
    {
        var now = App.Current.Clock.Real;
        GameAnalytics.SendEvent(new PerfMonitor
        {
            Type = PerfMonitor.TypeEnum.TypeAppStart,
            Step = step,
            CostTime = Milliseconds(now - run.Value.Last),
            TotalTime = Milliseconds(now - run.Value.Started),
        });
        // Moved only after sending, as CostTime needs the old mark. With Init at 2.0 s, steps at
        // 2.5 and 3.25 s report costs of 500 and 750 ms and totals of 500 and 1250 ms.
        run.Value.Last = now;
    }

    static int Milliseconds(double seconds) => (int)Math.Round(seconds * 1000);
}
