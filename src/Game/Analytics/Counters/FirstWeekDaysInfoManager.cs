using Game.Records;

namespace Game.Analytics.Counters;

/// <summary>Keeps the first week's activity in the main record, by day; the day of the first launch is 1.</summary>
public static class FirstWeekDaysInfoManager
{
    /// <summary>Returns the day's record, which is created empty if need be.</summary>
    public static FirstWeekDaysInfo TryAddNewDaysInfo(int day)
    {
        var days = GameInfo.Instance.FirstWeekDaysInfoDic;
        return days.GetValueOrDefault(day) ?? (days[day] = new());
    }

    public static int GetComboTimes(int day) => TryAddNewDaysInfo(day).ComboTimes;

    public static int GetFinishNormalGameTimes(int day) => TryAddNewDaysInfo(day).FinishNormalGameTimes;

    public static bool GetHasBreakRecord(int day) => TryAddNewDaysInfo(day).HasBreakRecord;

    public static void IncreaseComboTimes(int day) => Edit(day).ComboTimes++;

    public static void IncreaseFinishNormalGameTimes(int day) => Edit(day).FinishNormalGameTimes++;

    public static void SetHasBreakRecordTrue(int day) => Edit(day).HasBreakRecord = true;

    static FirstWeekDaysInfo Edit(int day)
    {
        GameInfo.Instance.SetDirty();
        return TryAddNewDaysInfo(day);
    }
}
