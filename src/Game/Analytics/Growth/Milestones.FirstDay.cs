/*
 * Builds the rows of the milestone table that are open only on an install's first day. Each row
 * pairs the counter whose report triggers its test with an event name, a condition on that report,
 * and the receivers. GlobalAnalyze.OnData tests the rows while its first-day flag is set, and
 * unless a row repeats it records the name, so that a later match sends nothing. The two helpers
 * build conditions that ignore the reported values and look up the day's counts instead.
 */
using Game.Analytics.Counters;
using static Game.Analytics.AnalyticsPlatform;
using static Game.Analytics.Counters.DataKind;

namespace Game.Analytics.Growth;

static partial class Milestones
{
    /// <summary>
    /// The combo32 names each stand in two rows, because a row is tested only when its own counter
    /// reports. If the second combo comes before the second game, the GAME_TIMES row sends
    /// grt_1r_combo32_newgame2; in the other order the COMBO_COUNT_X3 row does. The shared name
    /// keeps it to one event. Conditions such as games == 3 hold for a single total, so a first
    /// combo made after the third game started no longer sends grt_1r_combo3_play_main_3.
    /// </summary>
    static Milestone[] FirstDay() =>
        [
            new(COMBO_COUNT_X3, "grt_1r_combo32_newgame2", TwoCombosAnd(GAME_TIMES, 2), LastDay: 1),
            new(COMBO_COUNT_X3, "grt_1r_combo32_ending2", TwoCombosAnd(GAME_TIMES_END, 2), LastDay: 1),
            new(COMBO_COUNT_X3, "grt_1r_combo32_ending3", TwoCombosAnd(GAME_TIMES_END, 3), All, LastDay: 1),
            .. Series(COMBO_COUNT_X3, "grt_1r_combo3_", 1, 9, TodayOf(COMBO_COUNT_X3), toAll: [3, 5]),
            new(COMBO_COUNT_X3, "grt_1r_combo3_1_2h", static (_, _) => Env.HoursSinceFirstLaunch() >= 2, LastDay: 1),
            .. Series(COMBO_COUNT_X4, "grt_1r_combo4_", 1, 4, TodayOf(COMBO_COUNT_X4), toAll: [1]),
            new(
                COMBO_COUNT_X4,
                "grt_1r_combo4_2_new",
                static (_, _) => CountToday(COMBO_COUNT_X4) % 2 == 0,
                LastDay: 1,
                Repeats: true
            ),
            .. Series(COMBO_COUNT_X5, "grt_1r_combo5_", 1, 1, TodayOf(COMBO_COUNT_X5)),
            new(GAME_TIMES, "grt_1r_combo32_newgame2", TwoCombosAnd(GAME_TIMES, 2), LastDay: 1),
            .. Series(GAME_TIMES, "grt_1r_playcount_", 10, 12, TodayOf(GAME_TIMES), toAll: [12]),
            new(
                GAME_TIMES,
                "grt_1r_combo3_play_main_3",
                static (games, _) => games == 3 && CountAllTime(COMBO_COUNT_X3) >= 1,
                All,
                LastDay: 1
            ),
            new(
                GAME_TIMES,
                "grt_1r_combo3_2_play_main_3",
                static (games, _) => games == 3 && CountAllTime(COMBO_COUNT_X3) >= 2,
                All,
                LastDay: 1
            ),
            new(GAME_TIMES_END, "grt_1r_combo32_ending2", TwoCombosAnd(GAME_TIMES_END, 2), LastDay: 1),
            new(GAME_TIMES_END, "grt_1r_combo32_ending3", TwoCombosAnd(GAME_TIMES_END, 3), All, LastDay: 1),
            .. Series(GAME_TIMES_END, "grt_1r_endplaycount_", 2, 5, TodayOf(GAME_TIMES_END)),
            new(
                GAME_TIMES_END,
                "grt_1r_combo3_2_scr_ending_2",
                static (games, _) => games == 2 && CountAllTime(COMBO_COUNT_X3) >= 2,
                All,
                LastDay: 1
            ),
            new(
                GAME_TIMES_END,
                "grt_1r_costtime_40_scr_ending_2",
                static (games, _) => games == 2 && CountAllTime(DEEP_THINK_ROUND_40) >= 1,
                All,
                LastDay: 1
            ),
            new(
                GAME_TIMES_END,
                "grt_1r_combo3_scr_ending_3",
                static (games, _) => games == 3 && CountAllTime(COMBO_COUNT_X3) >= 1,
                All,
                LastDay: 1
            ),
            new(
                GAME_TIMES_END,
                "grt_1r_costtime_20_scr_ending_3",
                static (games, _) => games == 3 && CountAllTime(DEEP_THINK_ROUND_20) >= 1,
                All,
                LastDay: 1
            ),
            .. Series(RECORD, "grt_7r_newrecord_", 2, 5, TodayOf(RECORD), toAll: [3]),
            new(RECORD, "grt_1r_newrecord_300", static (_, best) => best >= 300, All, LastDay: 1),
            new(RECORD, "grt_1r_newrecord_1", Total(1), LastDay: 1),
            .. Series(USE_HOLDER, "grt_1r_holder_id_", 115, 118, Parameter, toAll: [115, 116, 117, 118]),
            new(USE_HOLDER, "grt_1r_holderuse_20", Total(20), LastDay: 1),
            .. Series(USE_ROTATE, "grt_1r_rotatecost_", 3, 5, Total),
            .. Series(AHAMODE_TIMES, "grt_3r_ahamode_", 2, 5, Total),
            .. Series(BLANK_AHA_TIMES, "grt_1r_ahablank_", 1, 3, Total),
            .. Series(USE_HOLDER_OUT, "grt_1r_holderout_", 5, 7, Total),
            .. Series(USE_HOLDER_OUT, "grt_1r_holderout_block", 111, 114, Parameter),
        ];

    /// <summary>
    /// The number is taken in a second step so that Series can supply it: TodayOf(GAME_TIMES) with
    /// the range 10 to 12 gives three conditions, for 10, 11 and 12 games today. The test is for
    /// equality at the moment of the report, so a count that jumps past n does not match.
    /// </summary>
    static Func<int, Func<int, int, bool>> TodayOf(DataKind kind) => n => (_, _) => CountToday(kind) == n;

    /// <summary>
    /// Both sides use at least, so the order in which the two counts are reached does not matter.
    /// The condition stays true afterwards, and a row using it relies on being sent only once.
    /// </summary>
    static Func<int, int, bool> TwoCombosAnd(DataKind other, int count) =>
        (_, _) => CountToday(COMBO_COUNT_X3) >= 2 && CountToday(other) >= count;
}
