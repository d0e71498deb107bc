/*
 * Loads clips by file name, caches them and plays them on two channels, one for effects and one
 * for music. The two flags stop new playback, while muting the channel silences what is already
 * running. The name of the current tune links the music methods: it prevents restarts, and an
 * empty one makes pause and resume do nothing.
 */
using Game.Shell.Assets;

namespace Game.Shell.Audio;

/// <summary>Plays sounds and music by file name, and keeps them loaded.</summary>
public sealed class AudioSystem : Manager<AudioSystem>
{
    /// <summary>
    /// Clips stay here as long as the system does. A failed load is not stored, so the next request
    /// tries again.
    /// </summary>
    readonly Dictionary<string, Sound> clips = [];
    string curMusicName = "";

    public bool audioPlay { get; private set; } = true;
    public bool musicPlay { get; private set; } = true;

    EffectsChannel Effects => App.Sounds.Effects;
    MusicChannel Tune => App.Sounds.Music;

    public void Preload(string fileName) => LoadClip(fileName);

    Sound? LoadClip(string fileName)
    {
        if (clips.TryGetValue(fileName, out var clip))
            return clip;
        clip = ResourceManager.Instance.CreateAudioClip(fileName, AudioHelper.GetExtensionName(fileName));
        if (clip != null)
            clips[fileName] = clip;
        return clip;
    }

    public void Play(string fileName)
    {
        if (audioPlay && LoadClip(fileName) is { } clip)
            Effects.Play(clip);
    }

    /// <summary>Does not restart a tune that is already playing.</summary>
    public void PlayBackground(string fileName)
    {
        if (!musicPlay || fileName == curMusicName || LoadClip(fileName) is not { } clip)
            return;
        // Set after the clip has loaded, so a failed load leaves the old tune and its name in
        // place.
        curMusicName = fileName;
        // A pause may be left over from the previous tune. A paused tune asked for again returns
        // early above and needs ResumeBackground.
        Tune.Paused = false;
        Tune.Play(clip);
    }

    public void StopBackground()
    {
        curMusicName = "";
        Tune.Stop();
    }

    public void PauseBackground()
    {
        if (curMusicName != "")
            Tune.Paused = true;
    }

    public void ResumeBackground()
    {
        if (curMusicName != "")
            Tune.Paused = false;
    }

    public void SetAudioState(bool enable) => Effects.Muted = !(audioPlay = enable);

    /// <summary>Only mutes or unmutes: after switching on, the caller starts the right tune.</summary>
    public void SetMusicState(bool enable) => Tune.Muted = !(musicPlay = enable);
}
