using Game.Analytics;
using Game.Foundation;
using Game.Platform;

namespace Game.Shell.Audio;

/// <summary>The player's three switches. A change is heard at once.</summary>
public static class GlobalSettings
{
    const string AudioKey = "audio_enable", MusicKey = "music_enable", VibrationKey = "vibrationEnable";

    public static bool AudioEnable
    {
        get => Get(AudioKey, otherwise: true);
        set
        {
            Set(AudioKey, value);
            AudioPlayer.SetAudioEnable(value);
        }
    }

    public static bool MusicEnable
    {
        get => Get(MusicKey, GetDefaultBgmState());
        set
        {
            Set(MusicKey, value);
            AudioPlayer.SetMusicEnable(value);
        }
    }

    public static bool VibrationEnable
    {
        get => Get(VibrationKey, otherwise: true);
        set
        {
            Set(VibrationKey, value);
            Vibration.Instance.canVibrate = value;
        }
    }

    /// <summary>As the game comes up.</summary>
    public static void Apply()
    {
        AudioPlayer.SetAudioEnable(AudioEnable);
        AudioPlayer.SetMusicEnable(MusicEnable);
        Vibration.Instance.canVibrate = VibrationEnable;
    }

    static bool GetDefaultBgmState() => !Env.Is310OrLater() && GameABTest.GetBackGroundMusic();
    static bool Get(string key, bool otherwise) => App.Current.Prefs.GetInt(key, otherwise ? 1 : 0) == 1;
    static void Set(string key, bool value) => App.Current.Prefs.SetInt(key, value ? 1 : 0);
}
