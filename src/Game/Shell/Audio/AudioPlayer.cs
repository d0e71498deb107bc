/*
 * Gives the rest of the game one static way to play audio, and hands each call to a single
 * IAudioPlayer. Init has to come before the enable switches are set, because the implementation
 * drops them while its audio system does not exist.
 */
namespace Game.Shell.Audio;

/// <summary>Plays sounds and music by type. It is silent until <see cref="Init"/> is called.</summary>
public static class AudioPlayer
{
    static readonly IAudioPlayer player = new AudioPlayerDefaultImpl();

    /// <summary>
    /// Does not apply the stored switches; GlobalSettings.Apply does that.
    /// </summary>
    public static void Init()
    {
        // Init creates the system that Preload loads into; in the other order nothing would be
        // loaded.
        player.Init();
        player.Preload();
    }

    /// <summary>Never throws: a failure is logged.</summary>
    public static void PlayAudio(GameAudioType type)
    {
        try
        {
            player.PlayAudio(type);
        }
        catch (Exception e)
        {
            D.Error(e.ToString());
        }
    }

    /// <summary>
    /// Unlike PlayAudio, this and the calls below let exceptions through to the caller.
    /// </summary>
    public static void StartBackground(GameAudioType type) => player.StartBackground(type);

    public static void StopBackground() => player.StopBackground();

    public static void PauseBackground() => player.PauseBackground();

    public static void ResumeBackground() => player.ResumeBackground();

    public static void SetAudioEnable(bool enable) => player.SetAudioState(enable);

    public static void SetMusicEnable(bool enable) => player.SetBgState(enable);

    public static void DebugPlaySound() => PlayAudio(GameAudioType.AudioTrophy);

    public static void DebugSetMusicVolume(float volume) => player.SetBackgroundVolume(volume);
}
