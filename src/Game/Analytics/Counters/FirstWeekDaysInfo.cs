namespace Game.Analytics.Counters;

/// <summary>The player's activity on one of the first seven days, saved in the main record.</summary>
public sealed class FirstWeekDaysInfo
{
    public int ComboTimes;
    public int FinishNormalGameTimes;
    public bool HasBreakRecord;
}
