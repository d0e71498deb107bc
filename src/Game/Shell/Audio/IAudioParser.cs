namespace Game.Shell.Audio;

/// <summary>Translates between sounds and their file names.</summary>
public interface IAudioParser
{
    IReadOnlyDictionary<GameAudioType, string> GetAudioToNameDict();
    IReadOnlyDictionary<GameAudioType, string> GetMusicToNameDict();

    /// <summary>The name is empty when the type has no file.</summary>
    bool TryGetAudioName(GameAudioType type, bool isMusic, out string name);
    string GetSuffix(string audioName);

    /// <summary>Returns None for an unknown name.</summary>
    GameAudioType GetAudioTypeWithName(string audioName);
    bool IsTypeMusic(GameAudioType type);
}
