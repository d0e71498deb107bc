/*
 * Counts combos, finished games and broken records per day, and derives weekly figures from them.
 * Each public method fetches today's entry, updates it and hands Report a table of thresholds with
 * a function that reads the matching counter. Report then recalculates the figures from the stored
 * days, so no running totals need to be kept in step. Once the day number exceeds seven, nothing
 * is stored or reported.
 */
using Game.Board.Records;
using Game.Foundation;
using static Game.Analytics.DataKind;

namespace Game.Analytics;

/// <summary>On how many of the first seven days, and on how many in a row, the player did this and that.</summary>
public static class FirstWeekDaysInfoHandler
{
    const int Week = 7;

    /// <param name="InARow">The longest run of such days counts, not their number.</param>
    sealed record Count(DataKind Kind, int Times, bool InARow = false);

    static readonly Count[] combos =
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

    static readonly Count[] games =
    [
        new(FirstWeek_Total_Normal3_Days, 3),
        new(FirstWeek_Total_Normal34_Days, 34),
        new(FirstWeek_Continuity_Normal5_Days, 5, InARow: true),
    ];

    /// <summary>
    /// The threshold is 1 because OnBreakRecord turns the flag into 1 or 0 for Report.
    /// </summary>
    static readonly Count[] records = [new(FirstWeek_Total_BreakRecord_Days, 1)];

    public static void OnCombo()
    {
        if (Today() is not { } day) return;
        day.ComboTimes++;
        Report(combos, static day => day.ComboTimes);
    }

    public static void OnFinishNormalGame()
    {
        if (Today() is not { } day) return;
        day.FinishNormalGameTimes++;
        Report(games, static day => day.FinishNormalGameTimes);
    }

    public static void OnBreakRecord()
    {
        // The pattern also rejects a day that already has a record, so further records that day
        // cause no report.
        if (Today() is not { HasBreakRecord: false } day) return;
        day.HasBreakRecord = true;
        Report(records, static day => day.HasBreakRecord ? 1 : 0);
    }

    static FirstWeekDaysInfo? Today()
    {
        var day = Env.DaysSinceFirstLaunch();
        if (day > Week) return null;
        // Marked before the change is made: the callers modify the returned entry directly and do
        // not mark it themselves.
        GameInfo.Instance.SetDirty();
        if (!GameInfo.Instance.FirstWeekDaysInfoDic.TryGetValue(day, out var today)) GameInfo.Instance.FirstWeekDaysInfoDic[day] = today = new();
        return today;
    }

    static void Report(Count[] counts, Func<FirstWeekDaysInfo, int> timesOf)
    {
        foreach (var count in counts)
        {
            var total = 0;
var longest = 0;
var row = 0;
            for (var day = 1; day <= Week; day++)
            {
                // A day without an entry counts as not reached, so it also breaks a run.
                var reached = GameInfo.Instance.FirstWeekDaysInfoDic.TryGetValue(day, out var info) && timesOf(info) >= count.Times;
                // If days 1, 2 and 4 reach the threshold, row goes 1, 2, 0, 1, which leaves total
                // at 3 and longest at 2.
                row = reached ? row + 1 : 0;
                if (reached) total++;
                longest = Math.Max(longest, row);
            }
            GameStatistics.Instance.NewReport(count.Kind, count.InARow ? longest : total);
        }
    }
}
