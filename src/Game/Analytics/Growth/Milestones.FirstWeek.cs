/*
 * Builds the milestone rows that close after the third or the seventh day of an install.
 * GlobalAnalyze.OnData compares the current day with a row's LastDay, then runs its condition on
 * the reported total. None of these rows repeats, so a condition that holds again later sends
 * nothing more under the same name.
 */
using Game.Analytics.Counters;
using static Game.Analytics.AnalyticsPlatform;
using static Game.Analytics.Counters.DataKind;

namespace Game.Analytics.Growth;

static partial class Milestones
{
    /// <summary>
    /// A multiple is used instead of one exact total, so a report that fails the country test gets
    /// another chance: if the country is not yet known as US at 10 combos, 20 can still send the
    /// event. The combo row lists its receivers by hand and leaves Facebook out.
    /// </summary>
    static Milestone[] FirstThreeDays() =>
        [
            new(COMBO_COUNT, "grt_3d_combo_10_us", InUS(Every(10)), AppsFlyer | Firebase | Harvolt, LastDay: 3),
            new(GAME_TIMES_END, "grt_3d_playcount_11_us", InUS(Every(11)), All, LastDay: 3),
        ];

    /// <summary>
    /// Rows on the same counter are independent. A day counter that reports 3 meets the AtLeast(3)
    /// row, and at 5 it meets the AtLeast(5) row as well; if its first report in the window is
    /// already 5, both are sent, in table order. Total(900) is stricter and needs a report of
    /// exactly 900.
    /// </summary>
    static Milestone[] FirstWeek() =>
        [
            Week(BLANK_AHA_TIMES, "ahablank_3_us", InNewUS(Every(3))),
            Week(BLANK_AHA_TIMES, "ahablank_5_us", InNewUS(Every(5))),
            Week(BLANK_AHA_TIMES, "ahablank_7_us", InNewUS(Every(7))),
            Week(CLEAR_COUNT_TRANDITIONAL, "crushrows_2000_us", InNewUS(AtLeast(2000))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_1, "ahaplus11_3_us", InNewUS(AtLeast(3))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_2, "ahaplus12_3_us", InNewUS(AtLeast(3))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_2, "ahaplus12_5_us", InNewUS(AtLeast(5))),
            Week(GAME_TIMES_END, "endplaycount_80", Every(80)),
            Week(GAME_TIMES_END, "endplaycount_100", Every(100)),
            Week(GAME_TIMES_END, "endplaycount_150", Every(150)),
            Week(GAME_TIMES, "gamenum_40", Every(40)),
            Week(CLEAR, "crushtimes_900", Total(900)),
            Week(COMBO_COUNT, "combotimes_60", Every(60)),
            Week(ROUND_COUNT, "roundnum_1200", Total(1200)),
            Week(FirstWeek_Total_Combo34_Days, "daycount5_combo_34", AtLeast(5)),
            Week(FirstWeek_Total_Combo13_Days, "daycount5_combo_13", AtLeast(5)),
            Week(FirstWeek_Continuity_Combo13_Days, "continuousdays5_combo_13", AtLeast(5)),
            Week(FirstWeek_Total_BreakRecord_Days, "daycount5_newrecord", AtLeast(5)),
            Week(FirstWeek_Continuity_Combo5_Days, "continuousdays5_combo_5", AtLeast(5)),
            Week(FirstWeek_Total_Normal34_Days, "daycount3_endclassic_34", AtLeast(3)),
            Week(FirstWeek_Total_Normal3_Days, "daycount5_endclassic_3", AtLeast(5)),
            Week(FirstWeek_Total_Combo34_Days, "daycount3_combo_34", AtLeast(3)),
            Week(FirstWeek_Total_Combo3_Days, "daycount5_combo_3", AtLeast(5)),
            Week(FirstWeek_Total_Combo13_Days, "daycount3_combo_13", AtLeast(3)),
            Week(FirstWeek_Continuity_Combo8_Days, "continuousdays3_combo_8", AtLeast(3)),
            Week(FirstWeek_Continuity_Normal5_Days, "continuousdays3_endclassic_5", AtLeast(3)),
            Week(FirstWeek_Total_Combo8_Days, "daycount3_combo_8", AtLeast(3)),
            Week(FirstWeek_Continuity_Combo5_Days, "continuousdays3_combo_5", AtLeast(3)),
            Week(FirstWeek_Total_Combo5_Days, "daycount3_combo_5", AtLeast(3)),
            Week(FirstWeek_Total_BreakRecord_Days, "daycount3_newrecord", AtLeast(3)),
            Week(FirstWeek_Total_Combo3_Days, "daycount3_combo_3", AtLeast(3)),
            Week(FirstWeek_Total_BreakRecord_Days, "daycount2_newrecord", AtLeast(2)),
        ];

    /// <summary>
    /// Adds the grt_7d_ prefix, so the names in the rows above are not the full event names:
    /// "gamenum_40" is sent as grt_7d_gamenum_40.
    /// </summary>
    static Milestone Week(DataKind on, string name, Func<int, int, bool> when) =>
        new(on, "grt_7d_" + name, when, All, LastDay: 7);
}
