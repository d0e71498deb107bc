using Game.Progression.Bests;

namespace Game.Records;

/// <summary>
/// The save file of classic or hard mode: the running game and the best scores. The order of the members is their order
/// in the file.
/// </summary>
public sealed class ProtoGameData : SavedRecord<ProtoGameData>, ICheckedRecord
{
    public int GameDataVersion { get; set; }
    public GameSnapshot GameSnapShot { get; set; } = new GameSnapshot().Reset();
    public int BestScore { get; set; }
    public DashStorage DashStorage { get; set; } = new();

    /// <summary>
    /// 0 in classic and 1 in hard mode: the file's own numbers, not those of <see cref="EGameMode"/>.
    /// </summary>
    public int GameMode { get; set; }
    public bool HasRevivaled { get; set; }
    public int RetryCount { get; set; }
    public bool AudioState { get; set; }
    public bool VibrationState { get; set; }
    public bool AlreadyPlayBestEffect { get; set; }
    public bool CreateBestRecord { get; set; }

    public bool IsValid() => BestScore >= 0;
}
