namespace Game.Analytics;

public sealed record AnalyticsSettings
{
    /// <summary>Every event is checked and written to the log.</summary>
    public bool IsDebug { get; set; }

    /// <summary>A failed check throws at the sender instead of being logged.</summary>
    public bool ExceptionWhenError { get; init; }

    public AnalyticsSettings SetDebug(bool value)
    {
        IsDebug = value;
        return this;
    }
}
