namespace Game.Shell.Audio;

/// <summary>One sound for a control or an animation to play.</summary>
public sealed class AudioTrigger : Component
{
    public GameAudioType AudioType { get; set; }

    public void Play() => AudioPlayer.PlayAudio(AudioType);
}
