using Game.Board;

namespace Game.Progression.Bests;

public static class DashDefine
{
    /// <summary>The date of a best score that nobody has set yet.</summary>
    public const long DefaultTicks = 0;
}

/// <summary>A score and the day on which it was set.</summary>
public sealed class BestScoreInfo
{
    public int Score { get; set; }
    public long DateTicks { get; set; } = DashDefine.DefaultTicks;
}

/// <summary>The best scores of the periods, and what this game has done to them. It is kept with the game of its mode.</summary>
public sealed class DashStorage
{
    public BestScoreInfo BestScoreInfoOfDay { get; set; } = new();
    public BestScoreInfo BestScoreInfoOfWeek { get; set; } = new();
    public BestScoreInfo BestScoreInfoOfMonth { get; set; } = new();
    public BestScoreInfo BestScoreInfoOfYear { get; set; } = new();

    /// <summary>The longest period whose best this game has broken.</summary>
    public DashType BestDashTypeInThisGame { get; set; }

    /// <summary>The record that the score has reached but not passed.</summary>
    public DashType DashTypeOfTieTheRecord { get; set; }
    public int ScoreOfTieTheRecord { get; set; }
}
