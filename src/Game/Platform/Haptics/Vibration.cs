using System.Diagnostics.CodeAnalysis;

namespace Game.Platform.Haptics;

/// <summary>Haptic feedback behind the player's switch, which is off until the settings are applied.</summary>
public sealed class Vibration : Manager<Vibration>, IVibration
{
    const float SecondsBetweenPulses = .05f;

    AndroidVibration? vibration;
    bool canVibrate;

    [MemberNotNull(nameof(vibration))]
    public void Init() => vibration ??= new();

    public void SetVibrateState(bool flag) => canVibrate = flag;

    public void Vibrate() => VibratorIfOn()?.Vibrate();

    public void Vibrate2Times() => VibratorIfOn()?.Vibrate2Times();

    /// <summary>Plays that many double pulses in a routine of <paramref name="host"/>.</summary>
    public void Vibrate(int times, Component host) => Vibrate(times, SecondsBetweenPulses, host);

    /// <param name="waiting">The seconds to wait after each double pulse.</param>
    public void Vibrate(int times, float waiting, Component host) => host.Run(RunLoop(times, waiting));

    IEnumerator<Wait> RunLoop(int times, float waiting)
    {
        for (var i = 0; i < times; i++)
        {
            Vibrate2Times();
            yield return Wait.Seconds(waiting);
        }
    }

    AndroidVibration? VibratorIfOn()
    {
        if (!canVibrate)
            return null;
        Init();
        return vibration;
    }
}
