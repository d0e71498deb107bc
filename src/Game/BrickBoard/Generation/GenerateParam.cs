namespace Game.BrickBoard.Generation;

/// <summary>The state of an event level for which a set is generated.</summary>
public struct GenerateParam
{
    /// <summary>The round, counted from 1.</summary>
    public int Round;
    public int Score;
    public int FillCount;
    public int EmptyCount;

    /// <summary>The level's best score before this game.</summary>
    public int PreBestScore;
}
