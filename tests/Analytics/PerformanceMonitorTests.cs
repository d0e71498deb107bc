/*
 * Feeds a PerformanceMonitor three seconds of equally long frames, for instance 150 of .02 seconds
 * for 50 frames a second, and checks the tier it settles on.
 */
using Game.Analytics.Monitoring;
using static Game.Analytics.Monitoring.PerformanceMonitor;

namespace Tests.Analytics;

public sealed class PerformanceMonitorTests : RunningGame
{
    [Theory]
    [InlineData(50, Tier.VeryHigh)]
    [InlineData(40, Tier.High)]
    [InlineData(20, Tier.Medium)]
    [InlineData(12, Tier.Low)]
    public void The_frames_of_a_second_decide_the_tier(int fps, Tier tier)
    {
        var monitor = App.Root.Add(new PerformanceMonitor());
        for (var frame = 0; frame < 3 * fps; frame++)
            App.Frame(1f / fps);
        Assert.Equal(tier, monitor.CurrentTier);
    }
}
