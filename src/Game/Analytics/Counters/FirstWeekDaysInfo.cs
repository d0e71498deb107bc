namespace Game.Analytics.Counters;

/// <summary>What happened on one of the first seven days. It is kept in the main record.</summary>
public sealed class FirstWeekDaysInfo
{
    public int ComboTimes;
    public int FinishNormalGameTimes;
    public bool HasBreakRecord;
}
