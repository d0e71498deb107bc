namespace Game.Shell.Audio;

/// <summary>Holds a sound for a widget or an animation to play.</summary>
public sealed class AudioTrigger : Component
{
    public GameAudioType AudioType { get; set; }

    public void Play() => AudioPlayer.PlayAudio(AudioType);
}
