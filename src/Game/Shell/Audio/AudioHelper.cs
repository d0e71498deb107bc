using Game.Board;
using Game.Foundation;

namespace Game.Shell.Audio;

/// <summary>What a sound is called, and the music of each way to play.</summary>
public static class AudioHelper
{
    public static bool TryGetAudioName(int type, bool isMusic, out string name) => AudioNames.TryGet(type, isMusic, out name);
    public static bool IsTypeMusic(int type) => AudioNames.IsMusic(type);
    /// <summary>None for a name that no sound has: brick animations ask by their own names.</summary>
    public static GameAudioType GetAudioTypeWithName(string name) => AudioNames.TypeOf(name);
    public static bool HasMusic() => true;

    public static GameAudioType GetMusicWithMode(EGameMode mode)
    {
        if (mode == EGameMode.Activity) return GameAudioType.MusicEvent;
        if (!Enum.IsDefined(mode)) D.Error("当前mode没有bgm : " + mode);
        return GameAudioType.MusicClassic;
    }

    public static void PlayMusic(EGameMode mode) => AudioPlayer.StartBackground(GetMusicWithMode(mode));
    public static void StopMusic() => AudioPlayer.StopBackground();
}
