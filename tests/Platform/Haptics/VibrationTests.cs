/*
 * Compares the pulse patterns that Vibration hands to VibratorService, written as
 * "milliseconds@amplitude". The tests cover how patterns differ with amplitude control and how
 * switching off affects a running series.
 */
using Device.Vibrator;
using Game.Platform.Haptics;

namespace Tests.Platform.Haptics;

public sealed class VibrationTests : RunningGame
{
    static IEnumerable<string> Played =>
        VibratorService.Instance.Played.Select(static pulses =>
            string.Join(' ', pulses.Select(static pulse => $"{pulse.Milliseconds}@{pulse.Amplitude}"))
        );

    [Theory]
    [InlineData(true, "20@35", "0@0 30@150 110@0 20@70")]
    [InlineData(false, "5@1", "0@0 20@50 100@0 10@50")]
    public void Pulses_suit_the_vibrator(bool hasAmplitudeControl, string once, string twice)
    {
        VibratorService.Instance.HasAmplitudeControl = hasAmplitudeControl;
        Vibration.Instance.SetVibrateState(true);
        Vibration.Instance.Vibrate();
        Vibration.Instance.Vibrate(times: 2, App.Root);
        Game.Run(1);
        // The single call plays the short pattern, then the series of two plays the long pattern
        // twice.
        Assert.Equal([once, twice, twice], Played);
    }

    [Fact]
    public void Switching_off_silences_the_rest_of_a_series()
    {
        Vibration.Instance.SetVibrateState(true);
        Vibration.Instance.Vibrate(times: 5, App.Root);
        Vibration.Instance.SetVibrateState(false);
        Vibration.Instance.Vibrate();
        Game.Run(1);
        // The first pulse of the five was played before the switch; neither the other four nor the
        // later call may add one.
        Assert.Single(Played);
    }
}
