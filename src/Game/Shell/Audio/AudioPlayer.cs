namespace Game.Shell.Audio;

[Unbuilt]
public static class AudioPlayer
{
    public static void Init() { }
    public static void PlayAudio(GameAudioType type) { }
    public static void StartBackground(GameAudioType type) { }
    public static void StopBackground() { }
    public static void SetAudioEnable(bool enable) { }
    public static void SetMusicEnable(bool enable) { }
}
