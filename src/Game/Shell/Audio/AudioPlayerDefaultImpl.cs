/*
 * Turns a sound type into a file name with AudioHelper and passes the name to the AudioSystem. A
 * type without a name of the requested kind is ignored.
 */
namespace Game.Shell.Audio;

/// <summary>Plays through the <see cref="AudioSystem"/>, and is silent until that exists.</summary>
public sealed class AudioPlayerDefaultImpl : IAudioPlayer
{
    /// <summary>
    /// Looked up on each use, so calls begin to work as soon as Init has created the system.
    /// </summary>
    static AudioSystem? System => AudioSystem.Exists ? AudioSystem.Instance : null;

    public void Init() => AudioSystem.Create();

    public void Preload()
    {
        // With sound switched off nothing is loaded here; AudioSystem then loads a clip when it is
        // first played. Each frequent type needs an entry in the dictionary, since the indexer has
        // no fallback.
        if (GlobalSettings.AudioEnable)
            foreach (var type in AudioHelper.FreqAudios)
                System?.Preload(AudioHelper.GetAudioToNameDict()[type]);
    }

    public void PlayAudio(GameAudioType type)
    {
        if (AudioHelper.TryGetAudioName(type, isMusic: false, out var name))
            System?.Play(name);
    }

    public void StartBackground(GameAudioType type)
    {
        if (AudioHelper.TryGetAudioName(type, isMusic: true, out var name))
            System?.PlayBackground(name);
    }

    public void StopBackground() => System?.StopBackground();

    public void PauseBackground() => System?.PauseBackground();

    public void ResumeBackground() => System?.ResumeBackground();

    public void SetAudioState(bool audioEnable) => System?.SetAudioState(audioEnable);

    public void SetBgState(bool musicEnable) => System?.SetMusicState(musicEnable);

    /// <summary>
    /// Goes to the music channel directly, so it does not depend on the AudioSystem.
    /// </summary>
    public void SetBackgroundVolume(float volume) => App.Current.Sounds.Music.Volume = volume;
}
