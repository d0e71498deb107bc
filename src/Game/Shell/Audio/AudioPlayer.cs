namespace Game.Shell.Audio;

/// <summary>Lets the whole game be heard by the names of its sounds. Until start-up comes to <see cref="Init"/>, it is silent.</summary>
public static class AudioPlayer
{
    static AudioSystem? System => AudioSystem.Exists ? AudioSystem.Instance : null;

    public static void Init()
    {
        var system = AudioSystem.Create();
        if (GlobalSettings.AudioEnable)
            foreach (var type in AudioHelper.FreqAudios)
                system.Preload(AudioNames.Sounds[type]);
        // A whole tune takes longer than a frame, and the first page opens with this one.
        if (GlobalSettings.MusicEnable)
            system.Preload(AudioNames.Music[GameAudioType.MusicClassic]);
    }

    /// <summary>Whoever plays a sound goes on, whatever becomes of it.</summary>
    public static void PlayAudio(GameAudioType type)
    {
        try
        {
            if (AudioHelper.TryGetAudioName(type, isMusic: false, out var name))
                System?.Play(name);
        }
        catch (Exception e)
        {
            D.Error(e.ToString());
        }
    }

    public static void StartBackground(GameAudioType type)
    {
        if (AudioHelper.TryGetAudioName(type, isMusic: true, out var name))
            System?.PlayBackground(name);
    }

    public static void StopBackground() => System?.StopBackground();

    public static void PauseBackground() => System?.PauseBackground();

    public static void ResumeBackground() => System?.ResumeBackground();

    public static void SetAudioEnable(bool enable) => System?.SetAudioState(enable);

    public static void SetMusicEnable(bool enable) => System?.SetMusicState(enable);

    public static void DebugPlaySound() => PlayAudio(GameAudioType.AudioTrophy);

    public static void DebugSetMusicVolume(float volume) => App.Current.Sounds.Music.Volume = volume;
}
