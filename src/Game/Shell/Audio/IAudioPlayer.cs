/*
 * Separates the static AudioPlayer from the code that makes the sound; AudioPlayer calls Init
 * before Preload and catches exceptions from PlayAudio alone.
 */
namespace Game.Shell.Audio;

/// <summary>What <see cref="AudioPlayer"/> plays through.</summary>
public interface IAudioPlayer
{
    void Init();

    /// <summary>Loads the frequent sounds.</summary>
    void Preload();
    void PlayAudio(GameAudioType type);
    void StartBackground(GameAudioType type);
    void StopBackground();
    void PauseBackground();
    void ResumeBackground();
    void SetAudioState(bool audioEnable);
    void SetBgState(bool musicEnable);
    void SetBackgroundVolume(float volume);
}
