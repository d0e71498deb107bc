using Game.Progression.Bests;

namespace Game.Records;

/// <summary>All that a mode for scores keeps: the running game and its records. The order of the members is the order in the file.</summary>
public sealed class ProtoGameData : SavedRecord<ProtoGameData>
{
    public int GameDataVersion { get; set; }
    public GameSnapshot GameSnapShot { get; set; } = new GameSnapshot().Reset();
    public int BestScore { get; set; }
    public DashStorage DashStorage { get; set; } = new();

    /// <summary>0 in classic and 1 in hard mode: the file's own numbers, not those of <see cref="EGameMode"/>.</summary>
    public int GameMode { get; set; }
    public bool HasRevivaled { get; set; }
    public int RetryCount { get; set; }
    public bool AudioState { get; set; }
    public bool VibrationState { get; set; }
    public bool AlreadyPlayBestEffect { get; set; }
    public bool CreateBestRecord { get; set; }
}

/// <summary>The running game. Turned pieces are kept as they were offered.</summary>
public sealed class GameSnapshot : SavedRecord<GameSnapshot>
{
    public int Score { get; set; }
    public int GridSize { get; set; } = GameDataHandler.GRID_SIZE;

    /// <summary>Which cells are filled, row by row. What is missing at the end is empty.</summary>
    public List<bool> GridData { get; private set; } = [];

    /// <summary>The offered pieces; 0 is an empty slot.</summary>
    public List<int> Slots { get; private set; } = [];
    public int Holder { get; set; }

    /// <summary>The best score when this game began.</summary>
    public int PrevBestScore { get; set; }
    public int Round { get; set; }

    /// <summary>A game that has not begun. It still knows what best score it is up against.</summary>
    public GameSnapshot Reset()
    {
        Score = 0;
        GridSize = GameDataHandler.GRID_SIZE;
        Holder = 0;
        Round = 0;
        GridData.Clear();
        Slots.Clear();
        Slots.AddRange([0, 0, 0]);
        return this;
    }
}
