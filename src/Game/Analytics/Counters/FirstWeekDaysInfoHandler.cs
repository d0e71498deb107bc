using static Game.Analytics.Counters.DataKind;
using static Game.Analytics.Counters.FirstWeekDaysInfoManager;

namespace Game.Analytics.Counters;

/// <summary>Counts the days of the first week, in total and in a row, on which the player reached a goal.</summary>
public static class FirstWeekDaysInfoHandler
{
    const int DaysInWeek = 7;

    /// <summary>What a day's count must reach. With <paramref name="InARow"/> only consecutive days count.</summary>
    sealed record Goal(DataKind Kind, int Target, bool InARow = false);

    static readonly Goal[] comboGoals =
    [
        new(FirstWeek_Total_Combo34_Days, 34),
        new(FirstWeek_Total_Combo13_Days, 13),
        new(FirstWeek_Total_Combo8_Days, 8),
        new(FirstWeek_Total_Combo5_Days, 5),
        new(FirstWeek_Total_Combo3_Days, 3),
        new(FirstWeek_Continuity_Combo13_Days, 13, InARow: true),
        new(FirstWeek_Continuity_Combo8_Days, 8, InARow: true),
        new(FirstWeek_Continuity_Combo5_Days, 5, InARow: true),
    ];

    static readonly Goal[] gameGoals =
    [
        new(FirstWeek_Total_Normal3_Days, 3),
        new(FirstWeek_Total_Normal34_Days, 34),
        new(FirstWeek_Continuity_Normal5_Days, 5, InARow: true),
    ];

    static int Today => Env.DaysSinceFirstLaunch();

    public static void OnCombo() => CountAndReport(IncreaseComboTimes, GetComboTimes, comboGoals);

    public static void OnFinishNormalGame() =>
        CountAndReport(IncreaseFinishNormalGameTimes, GetFinishNormalGameTimes, gameGoals);

    static void CountAndReport(Action<int> increase, Func<int, int> getTimes, Goal[] goals)
    {
        if (Today > DaysInWeek)
            return;
        increase(Today);
        foreach (var goal in goals)
            if (goal.InARow)
                SendContinuityGrt(getTimes, goal.Kind, goal.Target);
            else
                SendTotalGrt(getTimes, goal.Kind, goal.Target);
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
