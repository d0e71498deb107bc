/*
 * Creates one Java vibrator object for the current activity and plays pulses on it by method name.
 * Both public patterns first ask whether the strength can be set, and then choose their numbers.
 */
using Engine.Platform;
using Game.Platform.DeviceTools;

namespace Game.Platform.Haptics;

/// <summary>Drives the phone's vibrator. One that cannot vary its strength gets shorter pulses.</summary>
public sealed class AndroidVibration : IVibration
{
    /// <summary>
    /// The repeat index of the waveform: -1 means no repeat, while 0 or more would loop from that
    /// position.
    /// </summary>
    const int PlayOnce = -1;

    readonly PhoneClass vibrator;

    public AndroidVibration()
    {
        var vibrators = App.Current.Phone.Class("com.oskaro.tessik.vibration.Vibrate");
        vibrator = vibrators.Method<Func<PhoneClass, PhoneClass>>("newInstance")(AndroidNativeBridge.GetActivity());
    }

    public bool HasAmplitudeControl() => vibrator.Method<Func<bool>>("hasAmplitudeControl")();

    public void Vibrate()
    {
        if (HasAmplitudeControl())
            PlayPulse(milliseconds: 20, amplitude: 35);
        else
            PlayPulse(milliseconds: 5, amplitude: 1);
    }

    public void Vibrate2Times()
    {
        // Times alternate between pause and pulse, pause first, and each amplitude belongs to the
        // time at the same index, so both arrays need equal lengths. Here: no wait, 30 ms at 150,
        // 110 ms of silence, 20 ms at 70.
        if (HasAmplitudeControl())
            PlayWaveform(milliseconds: [0, 30, 110, 20], amplitudes: [0, 150, 0, 70]);
        else
            PlayWaveform(milliseconds: [0, 20, 100, 10], amplitudes: [0, 50, 0, 50]);
    }

    void PlayPulse(long milliseconds, int amplitude) =>
        vibrator.Method<Action<long, int>>("oneVibrate")(milliseconds, amplitude);

    void PlayWaveform(long[] milliseconds, int[] amplitudes) =>
        vibrator.Method<Action<long[], int[], int>>("waveformVibrate")(milliseconds, amplitudes, PlayOnce);
}
