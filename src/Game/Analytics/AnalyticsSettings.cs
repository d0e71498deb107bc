namespace Game.Analytics;

public sealed record AnalyticsSettings
{
    /// <summary>Every event is checked and written to the log.</summary>
    public bool IsDebug { get; init; }

    /// <summary>What the check finds is thrown at the sender, not only logged.</summary>
    public bool ExceptionWhenError { get; init; }
}
