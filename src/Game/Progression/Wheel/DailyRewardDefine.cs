namespace Game.Progression.Wheel;

/// <summary>One sector of the wheel. <paramref name="Probability"/> is in thousandths.</summary>
public sealed record PrizeData(int Probability, int RotateCount);

public enum PrizeWheelType
{
    FreePrizeWheel,
    RvPrizeWheel,
}

public enum RotateDirection
{
    Clockwise,
    Anticlockwise,
}

public static class DailyRewardDefine
{
    public const int PrizeTypeCount = 8;
    public const string DailyRewardStorageKey = "DailyRewardStorageKey";

    /// <summary>The seconds of one spin.</summary>
    public const float DefaultRotateTime = 5;

    /// <summary>The full turns of one spin.</summary>
    public const int DefaultRotateRound = 8;

    /// <summary>The video spins that may follow the free one.</summary>
    public const int TotalRewardSpinCount = 3;

    public static ReadOnlySpan<int> FreePrizeContentList => [10, 1, 2, 3, 4, 5, 2, 1];
    public static ReadOnlySpan<int> RvPrizeContentList => [10, 1, 2, 3, 4, 5, 2, 1];
    public static ReadOnlySpan<int> FreePrizeProbabilityList => [20, 345, 100, 30, 30, 30, 100, 345];
    public static ReadOnlySpan<int> RvPrizeProbabilityList => [50, 300, 100, 50, 50, 50, 100, 300];
}
