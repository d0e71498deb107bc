namespace Game.Platform.Haptics;

public interface IVibration
{
    /// <summary>Plays one short pulse.</summary>
    void Vibrate();

    /// <summary>Plays a strong pulse, a pause and a weaker pulse.</summary>
    void Vibrate2Times();
}
