namespace Game.Shell.Audio;

/// <summary>Plays sounds and music by type. It is silent until <see cref="Init"/> is called.</summary>
public static class AudioPlayer
{
    static AudioSystem? System => AudioSystem.Exists ? AudioSystem.Instance : null;

    public static void Init()
    {
        var system = AudioSystem.Create();
        if (GlobalSettings.AudioEnable)
            foreach (var type in AudioHelper.FreqAudios)
                system.Preload(AudioNames.Sounds[type]);
        // Decoding a tune takes longer than a frame, and the first page starts with this one.
        if (GlobalSettings.MusicEnable)
            system.Preload(AudioNames.Music[GameAudioType.MusicClassic]);
    }

    /// <summary>Never throws: a failure is logged.</summary>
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
