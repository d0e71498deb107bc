namespace Game.BrickBoard;

/// <summary>What an event level asks pieces for.</summary>
public struct GenerateParam
{
    /// <summary>From 1.</summary>
    public int Round;
    public int Score;
    public int FillCount;
    public int EmptyCount;

    /// <summary>The level's best score before this game.</summary>
    public int PreBestScore;
}
