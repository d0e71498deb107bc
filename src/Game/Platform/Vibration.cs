namespace Game.Platform;

[Unbuilt]
public sealed class Vibration : Manager<Vibration>
{
    public bool canVibrate { get; set; }

    public void Vibrate() { }

    /// <summary>Vibrates with the given number of double pulses.</summary>
    public void Vibrate(int times, Component host) { }
}
