/*
 * Keeps three switches in the preferences as 1 or 0 and passes them on to the audio player and the
 * host. Each setter stores first and then calls its update method, which reads the value back
 * through the getter. Apply must follow AudioPlayer.Init, or the two audio switches are lost.
 */
namespace Game.Shell.Audio;

/// <summary>The player's sound, music and vibration settings. A change is stored and takes effect at once.</summary>
public static class GlobalSettings
{
    /// <summary>
    /// These keys find the players' stored choices; after a rename the defaults would apply again.
    /// </summary>
    const string AudioKey = "audio_enable";
    const string MusicKey = "music_enable";
    const string VibrationKey = "vibrationEnable";

    public static bool AudioEnable
    {
        get => Get(AudioKey, otherwise: true);
        set
        {
            Set(AudioKey, value);
            UpdateAudioSystem();
        }
    }

    public static bool MusicEnable
    {
        get => Get(MusicKey, GetDefaultBgmState());
        set
        {
            Set(MusicKey, value);
            UpdateBgm();
        }
    }

    public static bool VibrationEnable
    {
        get => Get(VibrationKey, otherwise: true);
        set
        {
            Set(VibrationKey, value);
            UpdateVibration();
        }
    }

    /// <summary>Applies the stored settings at start-up.</summary>
    public static void Apply()
    {
        UpdateAudioSystem();
        UpdateBgm();
        UpdateVibration();
    }

    public static void UpdateAudioSystem() => AudioPlayer.SetAudioEnable(AudioEnable);

    public static void UpdateBgm() => AudioPlayer.SetMusicEnable(MusicEnable);

    public static void UpdateVibration() => ShellHost.Current.SetVibrationEnabled(VibrationEnable);

    /// <summary>
    /// Used while no choice is stored; from Is310OrLater on, music starts switched off whatever the
    /// host says.
    /// </summary>
    static bool GetDefaultBgmState() => !Env.Is310OrLater() && ShellHost.Current.IsMusicOnByDefault;

    /// <summary>
    /// Any stored number other than 1 reads as off.
    /// </summary>
    static bool Get(string key, bool otherwise) => App.Current.Prefs.GetInt(key, otherwise ? 1 : 0) == 1;

    static void Set(string key, bool value) => App.Current.Prefs.SetInt(key, value ? 1 : 0);
}
