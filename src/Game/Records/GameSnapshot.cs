namespace Game.Records;

/// <summary>The saved state of the running game. Rotated pieces are stored as they were dealt.</summary>
public sealed class GameSnapshot : SavedRecord<GameSnapshot>, ICheckedRecord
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

    /// <summary>Empties the snapshot for a new game, keeping <see cref="PrevBestScore"/>.</summary>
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

    public bool IsValid() => Score >= 0 && GridSize >= 0;
}
