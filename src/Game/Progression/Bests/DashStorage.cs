using Game.Board;

namespace Game.Progression.Bests;

public static class DashDefine
{
    /// <summary>The date of a best score that has not been set.</summary>
    public const long DefaultTicks = 0;
}

/// <summary>A score and the day on which it was set.</summary>
public sealed class BestScoreInfo : ICheckedRecord
{
    public int Score { get; set; }
    public long DateTicks { get; set; } = DashDefine.DefaultTicks;

    public bool IsValid() => Score >= 0 && DateTicks >= 0 && DateTicks <= DateTime.MaxValue.Ticks;
}

/// <summary>The best score of each period and the records reached in this game, saved with the mode's game.</summary>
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
