/*
 * Reports start-up timing as a chain of steps. Init must come first, as it sets both times to the
 * launch time; each SendPerfMonitor then sends the time since the previous step and since launch.
 */
using Game.Analytics.Catalogue;
using Game.Platform.DeviceTools;

namespace Game.Analytics.Sessions;

/// <summary>Reports how long each start-up step takes.</summary>
public static class AnalyticsPrefMonitor
{
    sealed class Timestamps
    {
        public long Started;
        public long Last;
    }

    static readonly PerRun<Timestamps> run = new(static () => new());

    public static void Init() => run.Value.Started = run.Value.Last = LocalService.GetLaunchTimeStampMs();

    public static void SendPerfMonitor(PerfMonitor.StepEnum step)
    {
        var now = LocalService.GetNowTimeStampMs();
        GameAnalytics.SendEvent(
            new PerfMonitor
            {
                Type = PerfMonitor.TypeEnum.TypeAppStart,
                Step = step,
                CostTime = (int)(now - run.Value.Last),
                TotalTime = (int)(now - run.Value.Started),
            }
        );
        // Moved only after the send. With launch at 1000, steps at 1400 and 1900 report costs of
        // 400 and 500, and totals of 400 and 900.
        run.Value.Last = now;
    }
}
