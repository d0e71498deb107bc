using Engine.Platform;

namespace Device.Vibrator;

/// <summary>One stretch of vibration. The amplitude runs from 0, a rest, to 255.</summary>
public readonly record struct Pulse(long Milliseconds, int Amplitude);

/// <summary>A desktop cannot vibrate, so this only records what a phone would have played.</summary>
public sealed class VibratorService : DeviceService<VibratorService>
{
    const int RecentLimit = 100;

    readonly Queue<Pulse[]> played = [];

    public bool HasAmplitudeControl { get; set; } = true;

    /// <summary>The most recent vibrations, oldest first.</summary>
    public IReadOnlyCollection<Pulse[]> Played => played;

    protected override void OnWake()
    {
        var vibrator = new PhoneClass("vibrator")
        {
            ["hasAmplitudeControl"] = () => HasAmplitudeControl,
            ["oneVibrate"] = (long milliseconds, int amplitude) => Record([new(milliseconds, amplitude)]),
            ["waveformVibrate"] = (long[] milliseconds, int[] amplitudes, int repeat) =>
                Record([.. milliseconds.Zip(amplitudes, static (time, amplitude) => new Pulse(time, amplitude))]),
        };
        App.Phone.Add(
            new("com.oskaro.tessik.vibration.Vibrate") { ["newInstance"] = (PhoneClass activity) => vibrator }
        );
    }

    void Record(Pulse[] vibration)
    {
        if (played.Count == RecentLimit)
            played.Dequeue();
        played.Enqueue(vibration);
    }
}
