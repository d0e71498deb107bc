using Game.BrickBoard.Rules;
using Game.BrickBoard.Saves;

namespace Game.Legacy.Grid;

/// <summary>A saved game of the earlier core.</summary>
public sealed class GameData
{
    public GridData Grid = GridData.CreateDefault();
    public SlotData[] Slots = [new(), new(), new()];
    public SlotData Holder = new();
    public RoundData RoundInfo = new();
    public int Score;
    public int BestScore;

    /// <summary>The best score before the present record.</summary>
    public int PreBestScore;

    /// <returns>Whether the score is a new record.</returns>
    public bool AddPoints(int points)
    {
        Score += points;
        RoundInfo.Score += points;
        if (Score <= BestScore)
            return false;
        PreBestScore = BestScore;
        BestScore = Score;
        return true;
    }

    /// <summary>Makes it a new game. The best scores stay.</summary>
    public void Clear()
    {
        Score = 0;
        Grid.Reset();
        Holder.Reset();
        foreach (var slot in Slots)
            slot.Reset();
        RoundInfo.Reset();
    }
}

/// <summary>An event level as the earlier core kept it.</summary>
public sealed class OldActivityGameData
{
    public string Id = "";
    public bool InGame;
    public bool Success;
    public int FailTimes;
    public GameData Data = new();

    /// <summary>The seconds played.</summary>
    public float UsingTime;
    public List<Collection> Collections = [];
}

/// <summary>An earlier form of <see cref="SlotData"/>.</summary>
public sealed class SlotInfo
{
    public int OriginalSlotCfgId;
    public int CurrentSlotCfgId;
    public List<BlockInfo> Blocks = [];
}
