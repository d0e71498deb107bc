using Game.Records;
using static Game.Analytics.Counters.DataKind;

namespace Game.Analytics.Counters;

/// <summary>Counts the days of the first week, in total and in a row, on which the player reached a goal.</summary>
public static class FirstWeekDaysInfoHandler
{
    const int DaysInWeek = 7;

    /// <param name="InARow">The longest streak of days is reported instead of their total.</param>
    sealed record DayCounter(DataKind Kind, int Times, bool InARow = false);

    static readonly DayCounter[] comboCounters =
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

    static readonly DayCounter[] gameCounters =
    [
        new(FirstWeek_Total_Normal3_Days, 3),
        new(FirstWeek_Total_Normal34_Days, 34),
        new(FirstWeek_Continuity_Normal5_Days, 5, InARow: true),
    ];

    static readonly DayCounter[] recordCounters = [new(FirstWeek_Total_BreakRecord_Days, 1)];

    public static void OnCombo()
    {
        if (GetTodayInfo() is not { } day)
            return;
        day.ComboTimes++;
        Report(comboCounters, static day => day.ComboTimes);
    }

    public static void OnFinishNormalGame()
    {
        if (GetTodayInfo() is not { } day)
            return;
        day.FinishNormalGameTimes++;
        Report(gameCounters, static day => day.FinishNormalGameTimes);
    }

    public static void OnBreakRecord()
    {
        if (GetTodayInfo() is not { HasBreakRecord: false } day)
            return;
        day.HasBreakRecord = true;
        Report(recordCounters, static day => day.HasBreakRecord ? 1 : 0);
    }

    static FirstWeekDaysInfo? GetTodayInfo()
    {
        var day = Env.DaysSinceFirstLaunch();
        if (day > DaysInWeek)
            return null;
        GameInfo.Instance.SetDirty();
        if (!GameInfo.Instance.FirstWeekDaysInfoDic.TryGetValue(day, out var today))
            GameInfo.Instance.FirstWeekDaysInfoDic[day] = today = new();
        return today;
    }

    static void Report(DayCounter[] counters, Func<FirstWeekDaysInfo, int> timesOf)
    {
        foreach (var counter in counters)
        {
            var total = 0;
            var longest = 0;
            var streak = 0;
            for (var day = 1; day <= DaysInWeek; day++)
            {
                var reached =
                    GameInfo.Instance.FirstWeekDaysInfoDic.TryGetValue(day, out var info)
                    && timesOf(info) >= counter.Times;
                streak = reached ? streak + 1 : 0;
                if (reached)
                    total++;
                longest = Math.Max(longest, streak);
            }
            GameStatistics.Instance.NewReport(counter.Kind, counter.InARow ? longest : total);
        }
    }
}
