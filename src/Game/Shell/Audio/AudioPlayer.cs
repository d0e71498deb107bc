namespace Game.Shell.Audio;

[Unbuilt]
public static class AudioPlayer
{
    public static void PlayAudio(GameAudioType type) { }
}
