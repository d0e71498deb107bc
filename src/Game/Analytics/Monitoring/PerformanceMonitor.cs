/*
 * Counts updates against the real-time clock to get a frame rate for each second, and sorts it
 * into a tier. The same updates feed a ten-minute record of the lowest rate, the highest rate and
 * the frame count. OnStart sets the end of both periods, which OnUpdate then moves forward.
 */
namespace Game.Analytics.Monitoring;

/// <summary>Reports the display's mode and measures the frame rate, on any node that it is added to.</summary>
public sealed class PerformanceMonitor : Component
{
    public enum Tier
    {
        VeryHigh,
        High,
        Medium,
        Low,
        Undefined,
    }

    const double FpsMeasurePeriod = 1;
    const double HeartbeatPeriod = 600;

    int frames;
    double measureEnd;
    double heartbeatEnd;

    public int CurrentFps { get; private set; }
    public Tier CurrentTier { get; private set; } = Tier.Undefined;

    /// <summary>The figures of the current ten minutes.</summary>
    public (int minFps, int maxFps, int frames) Heartbeat => heartbeat;

    (int minFps, int maxFps, int frames) heartbeat = (int.MaxValue, 0, 0);

    protected override void OnStart()
    {
        // Without screen data the property is sent as 0_0_0.
        var screen = App.ReadHardware().Screen ?? default;
        GameAnalytics.SetUserProperty("screen", $"{screen.Width}_{screen.Height}_{screen.RefreshRate:0}");
        measureEnd = App.Clock.RealTime + FpsMeasurePeriod;
        heartbeatEnd = App.Clock.RealTime + HeartbeatPeriod;
    }

    // A pause has no frames, and must not be measured as slow seconds.
    protected override void OnAppPause(bool paused)
    {
        frames = 0;
        measureEnd = App.Clock.RealTime + FpsMeasurePeriod;
    }

    protected override void OnUpdate()
    {
        frames++;
        if (App.Clock.RealTime > measureEnd)
        {
            CurrentFps = frames;
            frames = 0;
            // Advancing from the old end keeps late frames from adding up: a second due at 10.0
            // and closed at 10.02 is followed by one due at 11.0.
            measureEnd += FpsMeasurePeriod;
            OnFpsChanged();
            heartbeat.minFps = Math.Min(heartbeat.minFps, CurrentFps);
            heartbeat.maxFps = Math.Max(heartbeat.maxFps, CurrentFps);
        }
        heartbeat.frames++;
        if (App.Clock.RealTime > heartbeatEnd)
        {
            // The minimum starts at int.MaxValue so that the first measured second replaces it;
            // until then readers see that value.
            heartbeat = (int.MaxValue, 0, 0);
            heartbeatEnd += HeartbeatPeriod;
        }
    }

    /// <summary>
    /// Reads CurrentFps, so that must be set first. A rate of 30 is High and 29 is Medium.
    /// </summary>
    public void OnFpsChanged() =>
        CurrentTier = CurrentFps switch
        {
            >= 45 => Tier.VeryHigh,
            >= 30 => Tier.High,
            >= 15 => Tier.Medium,
            _ => Tier.Low,
        };
}
