namespace Game.Platform;

[Unbuilt]
public sealed class Vibration : Manager<Vibration>
{
    public bool canVibrate { get; set; }
    public void Vibrate() { }
}
