/*
 * Holds the milestone rows that GlobalAnalyze.OnData walks at each counter report. A row is sent
 * when its counter matches, the install is still within its LastDay, and its condition from
 * MilestoneConditions holds. The group methods build the rows once, while the conditions run anew
 * at each report and may query other counters or the country. A row's name is also the key that
 * remembers it was sent, so renaming one lets existing installs send it again.
 */
using Game.Analytics.Counters;
using static Game.Analytics.AnalyticsPlatform;
using static Game.Analytics.Counters.DataKind;
using static Game.Analytics.Growth.MilestoneConditions;

namespace Game.Analytics.Growth;

/// <summary>The table of growth milestones, in the order in which they are sent.</summary>
static class Milestones
{
    /// <summary>
    /// A constant because it serves as a default parameter value, both here and in the Milestone
    /// record.
    /// </summary>
    public const AnalyticsPlatform AllButAppsFlyer = Facebook | Firebase | Harvolt;

    /// <summary>
    /// The order of the groups is the sending order when one report meets several rows. The end of
    /// the 40th game on day 2 sends grt_every_playcount_40 from Repeating before
    /// grt_3d_playcount_40 from AnyDay.
    /// </summary>
    public static readonly Milestone[] Table =
    [
        .. FirstDay(),
        .. FirstWeek(),
        .. FirstThreeDays(),
        .. Repeating(),
        .. AnyDay(),
    ];

    /// <summary>
    /// The combo32 names appear under two counters because either the combo or the game can
    /// complete the pair, and a row is tested only on its own counter's report. The once-only flag
    /// belongs to the name, so the pair sends one event. TotalAfter looks at the other counter only
    /// at that exact total: a first combo after the third game has started does not send
    /// grt_1r_combo3_play_main_3. The window is set by LastDay and not by the name, so the grt_3r_
    /// and grt_7r_ rows here also end with the first day.
    /// </summary>
    static Milestone[] FirstDay() =>
        [
            Day(COMBO_COUNT_X3, "grt_1r_combo32_newgame2", TwoCombosAnd(GAME_TIMES, 2)),
            Day(COMBO_COUNT_X3, "grt_1r_combo32_ending2", TwoCombosAnd(GAME_TIMES_END, 2)),
            Day(COMBO_COUNT_X3, "grt_1r_combo32_ending3", TwoCombosAnd(GAME_TIMES_END, 3), All),
            .. Series(COMBO_COUNT_X3, "grt_1r_combo3_", 1, 9, TodayOf(COMBO_COUNT_X3), toAll: [3, 5]),
            Day(COMBO_COUNT_X3, "grt_1r_combo3_1_2h", AfterHours(2)),
            .. Series(COMBO_COUNT_X4, "grt_1r_combo4_", 1, 4, TodayOf(COMBO_COUNT_X4), toAll: [1]),
            new(COMBO_COUNT_X4, "grt_1r_combo4_2_new", EveryToday(COMBO_COUNT_X4, 2), LastDay: 1, Repeats: true),
            .. Series(COMBO_COUNT_X5, "grt_1r_combo5_", 1, 1, TodayOf(COMBO_COUNT_X5)),
            Day(GAME_TIMES, "grt_1r_combo32_newgame2", TwoCombosAnd(GAME_TIMES, 2)),
            .. Series(GAME_TIMES, "grt_1r_playcount_", 10, 12, TodayOf(GAME_TIMES), toAll: [12]),
            Day(GAME_TIMES, "grt_1r_combo3_play_main_3", TotalAfter(3, COMBO_COUNT_X3, 1), All),
            Day(GAME_TIMES, "grt_1r_combo3_2_play_main_3", TotalAfter(3, COMBO_COUNT_X3, 2), All),
            Day(GAME_TIMES_END, "grt_1r_combo32_ending2", TwoCombosAnd(GAME_TIMES_END, 2)),
            Day(GAME_TIMES_END, "grt_1r_combo32_ending3", TwoCombosAnd(GAME_TIMES_END, 3), All),
            .. Series(GAME_TIMES_END, "grt_1r_endplaycount_", 2, 5, TodayOf(GAME_TIMES_END)),
            Day(GAME_TIMES_END, "grt_1r_combo3_2_scr_ending_2", TotalAfter(2, COMBO_COUNT_X3, 2), All),
            Day(GAME_TIMES_END, "grt_1r_costtime_40_scr_ending_2", TotalAfter(2, DEEP_THINK_ROUND_40, 1), All),
            Day(GAME_TIMES_END, "grt_1r_combo3_scr_ending_3", TotalAfter(3, COMBO_COUNT_X3, 1), All),
            Day(GAME_TIMES_END, "grt_1r_costtime_20_scr_ending_3", TotalAfter(3, DEEP_THINK_ROUND_20, 1), All),
            .. Series(RECORD, "grt_7r_newrecord_", 2, 5, TodayOf(RECORD), toAll: [3]),
            Day(RECORD, "grt_1r_newrecord_300", ParameterAtLeast(300), All),
            Day(RECORD, "grt_1r_newrecord_1", Total(1)),
            .. Series(USE_HOLDER, "grt_1r_holder_id_", 115, 118, Parameter, toAll: [115, 116, 117, 118]),
            Day(USE_HOLDER, "grt_1r_holderuse_20", Total(20)),
            .. Series(USE_ROTATE, "grt_1r_rotatecost_", 3, 5, Total),
            .. Series(AHAMODE_TIMES, "grt_3r_ahamode_", 2, 5, Total),
            .. Series(BLANK_AHA_TIMES, "grt_1r_ahablank_", 1, 3, Total),
            .. Series(USE_HOLDER_OUT, "grt_1r_holderout_", 5, 7, Total),
            .. Series(USE_HOLDER_OUT, "grt_1r_holderout_block", 111, 114, Parameter),
        ];

    /// <summary>
    /// The condition decides what happens when a number is missed. Total(900) needs a report of
    /// exactly 900, Every(80) gets another chance at 160, and AtLeast(5) matches at any later
    /// report in the window. Rows sharing a counter do not exclude each other: if the first report
    /// of FirstWeek_Total_BreakRecord_Days in the window is 5, the rows for 5, 3 and 2 are all
    /// sent, in that order.
    /// </summary>
    static Milestone[] FirstWeek() =>
        [
            Week(BLANK_AHA_TIMES, "ahablank_3_us", NewInUS(Every(3))),
            Week(BLANK_AHA_TIMES, "ahablank_5_us", NewInUS(Every(5))),
            Week(BLANK_AHA_TIMES, "ahablank_7_us", NewInUS(Every(7))),
            Week(CLEAR_COUNT_TRANDITIONAL, "crushrows_2000_us", NewInUS(AtLeast(2000))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_1, "ahaplus11_3_us", NewInUS(AtLeast(3))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_2, "ahaplus12_3_us", NewInUS(AtLeast(3))),
            Week(COMBO_COUNT_IN_AHA_PLUS_1_2, "ahaplus12_5_us", NewInUS(AtLeast(5))),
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
    /// A US player's 10th combo sends the first event. If the country test fails then, the 20th can
    /// still send it, up to the end of day 3. That row names its receivers itself and leaves out
    /// Facebook.
    /// </summary>
    static Milestone[] FirstThreeDays() =>
        [
            new(COMBO_COUNT, "grt_3d_combo_10_us", InUS(Every(10)), AppsFlyer | Firebase | Harvolt, LastDay: 3),
            new(GAME_TIMES_END, "grt_3d_playcount_11_us", InUS(Every(11)), All, LastDay: 3),
        ];

    /// <summary>
    /// Repeating rows go straight to SendGrowth, so they set no once-only flag and trigger no
    /// Facebook standard event. With no LastDay they run for the life of the install: Every(40)
    /// sends at 40, 80, 120 and so on. The US row among them checks the device's country code, not
    /// the country from the experiment service.
    /// </summary>
    static Milestone[] Repeating() =>
        [
            new(COMBO_COUNT, "grt_every_combo3_50", Every(50), Repeats: true),
            new(GAME_TIMES_END, "grt_every_playcount_40", Every(40), All, Repeats: true),
            new(GAME_TIMES_END, "grt_every_playcount_40_us", InUSByDevice(Every(40)), Repeats: true),
            new(RECORD, "grt_every_newrecord_5", Every(5), Repeats: true),
        ];

    /// <summary>
    /// The windows differ from row to row: some close after day 3, one closes with the first day,
    /// and those without lastDay stay open. The best_ rows compare the report's parameter, not the
    /// number of games, so a first report of 2500 meets all four and sends 2400, 2048, 1700 and
    /// 1600 in that order. SendFacebookStandardEvent matches the two splash names literally, so
    /// they must change together with its switch.
    /// </summary>
    static Milestone[] AnyDay() =>
        [
            new(COMBO_COUNT, "grt_3d_combo3_50", Total(50), LastDay: 3),
            .. Series(COMBO_COUNT_X4, "grt_7r_3d_combo4_", 3, 5, Total, toAll: [5], lastDay: 3),
            new(COMBO_COUNT_X5, "grt_7r_3d_combo5_1", Total(1)),
            new(COMBO_TRADITIONAL, "grt_combo_80_every_us", NewInUS(Every(80)), All, Repeats: true),
            .. Series(GAME_TIMES_END, "grt_7r_3d_endplaycount_", 20, 24, Total, toAll: [24], lastDay: 3),
            new(GAME_TIMES_END, "grt_3d_playcount_40", Total(40), All, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_2400", ParameterAtLeast(2400), All, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_2048", ParameterAtLeast(2048), LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_1700", ParameterAtLeast(1700), LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_1600", ParameterAtLeast(1600), LastDay: 3),
            .. Series(RECORD, "grt_7r_3d_newrecord_", 3, 4, Total, lastDay: 3),
            new(RECORD, "grt_3d_newrecord_5", Total(5), LastDay: 3),
            new(SCREEN_SPLASH, "grt_1r_splash_3_5", NthLaunch(5), All, LastDay: 3),
            new(SCREEN_SPLASH, "grt_1r_splash_2_classic", NthLaunch(2), LastDay: 1),
            new(BLANK_AHA_TIMES, "grt_every_ahablank_5_us", NewInUS(Every(5)), All, Repeats: true),
            new(WATCH_VIDEO, "grt_7r_rv_1", Total(1), LastDay: 3),
            .. Series(WATCH_INTER, "grt_7r_inter_", 5, 10, Total, lastDay: 3),
            new(WATCH_INTER, "grt_7r_inter_15", Total(15), LastDay: 3),
        ];

    /// <summary>
    /// A LastDay of 1 is tested against the first-day flag, which clears at the first day change,
    /// and not against the day number.
    /// </summary>
    static Milestone Day(DataKind on, string name, MilestoneCondition when, AnalyticsPlatform to = AllButAppsFlyer) =>
        new(on, name, when, to, LastDay: 1);

    /// <summary>
    /// The prefix becomes part of the sent name and of the once-only key: "gamenum_40" turns into
    /// grt_7d_gamenum_40.
    /// </summary>
    static Milestone Week(DataKind on, string name, MilestoneCondition when) =>
        new(on, "grt_7d_" + name, when, All, LastDay: 7);

    /// <summary>Makes one milestone for each number in the range, with the number appended to the name.</summary>
    /// <param name="toAll">The numbers whose milestones go to every receiver.</param>
    static IEnumerable<Milestone> Series(
        DataKind on,
        string name,
        int from,
        int to,
        Func<int, MilestoneCondition> when,
        int[]? toAll = null,
        int lastDay = 1
    )
    {
        // Both ends are included: 10 to 12 with toAll [12] gives names ending in 10, 11 and 12,
        // and only the last goes to All. The number is appended without a separator, so a name
        // needs its own underscore if it is to have one. Series rows never repeat.
        for (var n = from; n <= to; n++)
            yield return new(on, name + n, when(n), toAll?.Contains(n) == true ? All : AllButAppsFlyer, lastDay);
    }
}
