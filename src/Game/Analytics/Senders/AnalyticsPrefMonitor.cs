/*
 * Measures start-up steps against two marks, the start and the previous step. Init must run before
 * the first step, or both times count from the clock's zero.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

/// <summary>Reports how long each start-up step takes.</summary>
public static class AnalyticsPrefMonitor
{
    sealed class Timestamps
    {
        public double Started;
        public double Last;
    }

    static readonly PerRun<Timestamps> run = new(static () => new());

    public static void Init() => run.Value.Started = run.Value.Last = App.Current.Clock.RealTime;

    public static void SendPerfMonitor(PerfMonitor.StepEnum step)
    {
        var now = App.Current.Clock.RealTime;
        GameAnalytics.SendEvent(
            new PerfMonitor
            {
                Type = PerfMonitor.TypeEnum.TypeAppStart,
                Step = step,
                CostTime = Milliseconds(now - run.Value.Last),
                TotalTime = Milliseconds(now - run.Value.Started),
            }
        );
        // Moved only after sending. With Init at 2.0 s and steps at 2.5 and 3.25, the costs are
        // 500 and 750 ms, the totals 500 and 1250.
        run.Value.Last = now;
    }

    static int Milliseconds(double seconds) => (int)Math.Round(seconds * 1000);
}
