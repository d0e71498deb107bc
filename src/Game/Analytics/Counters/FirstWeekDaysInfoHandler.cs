using static Game.Analytics.Counters.DataKind;
using static Game.Analytics.Counters.FirstWeekDaysInfoManager;

namespace Game.Analytics.Counters;

/// <summary>Counts the days of the first week, in total and in a row, on which the player reached a goal.</summary>
public static class FirstWeekDaysInfoHandler
{
    const int DaysInWeek = 7;

    static int Today => Env.DaysSinceFirstLaunch();

    public static void OnCombo()
    {
        if (Today > DaysInWeek)
            return;
        IncreaseComboTimes(Today);
        SendTotalGrt(GetComboTimes, FirstWeek_Total_Combo34_Days, 34);
        SendTotalGrt(GetComboTimes, FirstWeek_Total_Combo13_Days, 13);
        SendTotalGrt(GetComboTimes, FirstWeek_Total_Combo8_Days, 8);
        SendTotalGrt(GetComboTimes, FirstWeek_Total_Combo5_Days, 5);
        SendTotalGrt(GetComboTimes, FirstWeek_Total_Combo3_Days, 3);
        SendContinuityGrt(GetComboTimes, FirstWeek_Continuity_Combo13_Days, 13);
        SendContinuityGrt(GetComboTimes, FirstWeek_Continuity_Combo8_Days, 8);
        SendContinuityGrt(GetComboTimes, FirstWeek_Continuity_Combo5_Days, 5);
    }

    public static void OnFinishNormalGame()
    {
        if (Today > DaysInWeek)
            return;
        IncreaseFinishNormalGameTimes(Today);
        SendTotalGrt(GetFinishNormalGameTimes, FirstWeek_Total_Normal3_Days, 3);
        SendTotalGrt(GetFinishNormalGameTimes, FirstWeek_Total_Normal34_Days, 34);
        SendContinuityGrt(GetFinishNormalGameTimes, FirstWeek_Continuity_Normal5_Days, 5);
    }

    public static void OnBreakRecord()
    {
        if (Today > DaysInWeek || GetHasBreakRecord(Today))
            return;
        SetHasBreakRecordTrue(Today);
        SendBreakRecordGrt(Today);
    }

    /// <summary>Reports on how many days so far the target was reached.</summary>
    public static void SendTotalGrt(Func<int, int> getTimes, DataKind kind, int target) =>
        GameStatistics.Instance.NewReport(kind, DaysUpTo(Today).Count(day => getTimes(day) >= target));

    /// <summary>Reports the longest streak of days on which the target was reached.</summary>
    public static void SendContinuityGrt(Func<int, int> getTimes, DataKind kind, int target)
    {
        var longest = 0;
        var streak = 0;
        foreach (var day in DaysUpTo(Today))
        {
            streak = getTimes(day) >= target ? streak + 1 : 0;
            longest = Math.Max(longest, streak);
        }
        GameStatistics.Instance.NewReport(kind, longest);
    }

    public static void SendBreakRecordGrt(int day) =>
        GameStatistics.Instance.NewReport(FirstWeek_Total_BreakRecord_Days, DaysUpTo(day).Count(GetHasBreakRecord));

    // A clock that was set back can put today before the first launch.
    static IEnumerable<int> DaysUpTo(int day) => Enumerable.Range(1, Math.Max(0, day));
}
