/*
 * Answers questions about sounds through one shared parser and starts or stops the background
 * music. Names, suffixes and the split between music and effects all come from the parser; only
 * the choice of music for a game mode is made here. PlayMusic joins the two halves by passing that
 * choice to AudioPlayer.
 */
using static Game.Shell.Audio.GameAudioType;

namespace Game.Shell.Audio;

/// <summary>Looks up the file name of a sound and the music of a game mode.</summary>
public static class AudioHelper
{
    static readonly IAudioParser parser = new NewAudioParser();

    /// <summary>The frequent sounds, which are preloaded at start-up.</summary>
    public static readonly IReadOnlyList<GameAudioType> FreqAudios =
    [
        AudioBlockDrop,
        AudioBlockPutDown,
        AudioBlockRotate,
        AudioBlockWithdraw,
        AudioBoxOpen,
        AudioClick,
        AudioCombo1,
        AudioCombo2,
        AudioCombo3,
        AudioCombo4,
        AudioCombo5,
        AudioCombo6,
        AudioCombo7,
        AudioCombo8,
        AudioDlgShow,
        AudioGameClose,
        AudioHolder,
        AudioIceBreak,
        AudioKeyAdd,
        AudioMagnetic,
        AudioNoMoreMoves,
        AudioRecordBreaking,
        AudioRotateAdd,
        AudioTrophy,
        AudioClearBoard,
        AudioRanking,
    ];

    public static IReadOnlyDictionary<GameAudioType, string> GetAudioToNameDict() => parser.GetAudioToNameDict();

    public static IReadOnlyDictionary<GameAudioType, string> GetMusicToNameDict() => parser.GetMusicToNameDict();

    public static bool TryGetAudioName(GameAudioType type, bool isMusic, out string name) =>
        parser.TryGetAudioName(type, isMusic, out name);

    public static string GetExtensionName(string audioName) => parser.GetSuffix(audioName);

    /// <summary>
    /// Nothing is put between name and suffix, so the suffix has to bring its own dot.
    /// </summary>
    public static string GetAndroidAssetPath(string audioName) => $"audio/{audioName}{GetExtensionName(audioName)}";

    public static bool IsTypeMusic(GameAudioType type) => parser.IsTypeMusic(type);

    /// <summary>Returns None for an unknown name, which brick animations may pass.</summary>
    public static GameAudioType GetAudioTypeWithName(string name) => parser.GetAudioTypeWithName(name);

    public static bool HasMusic() => true;

    public static GameAudioType GetMusicWithMode(EGameMode mode)
    {
        if (mode == EGameMode.Activity)
            return MusicEvent;
        // An undefined value, such as a number cast to EGameMode, is logged as having no music but
        // still gets MusicClassic. Every defined mode except Activity gets the same track without
        // a log entry, so a new mode with its own music needs a case above.
        if (!Enum.IsDefined(mode))
            D.Error("当前mode没有bgm : " + mode);
        return MusicClassic;
    }

    public static void PlayMusic(EGameMode mode) => AudioPlayer.StartBackground(GetMusicWithMode(mode));

    public static void StopMusic() => AudioPlayer.StopBackground();
}
