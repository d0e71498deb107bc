/*
 * Names the counters that GameStatistics records and passes to its listeners. The stored key holds
 * the member's name and not its number, as in "GameStatistics-SCORE_ALL_TIME", so renaming a
 * member loses sight of its saved count.
 */
namespace Game.Analytics.Counters;

/// <summary>The gameplay counters. The names are part of the stored keys.</summary>
public enum DataKind
{
    ROUND_COUNT = 0,

    COMBO_COUNT = 256,
    COMBO_COUNT_X3 = 259,
    /// <summary>
    /// Members without a number continue from the one above: this is 260, and COMBO_COUNT_X6 is
    /// 262.
    /// </summary>
    COMBO_COUNT_X4,
    COMBO_COUNT_X5,
    COMBO_COUNT_X6,
    COMBO_TRADITIONAL = 272,
    COMBO_COUNT_IN_AHA_PLUS_1_1 = 288,
    COMBO_COUNT_IN_AHA_PLUS_1_2,

    SCORE = 512,

    GAME_TIMES = 768,
    GAME_TIMES_OVER,
    GAME_TIMES_END,

    RECORD = 1024,

    CLEAN = 1280,
    CLEAR = 1281,
    CLEAR_COUNT_TRANDITIONAL = 1283,

    SCREEN_SPLASH = 1536,

    DEEP_THINK_ROUND_20 = 1792,
    DEEP_THINK_ROUND_40,

    USE_HOLDER = 2048,
    USE_ROTATE,
    USE_HOLDER_OUT = 32770,

    AHAMODE_TIMES = 2304,
    BLANK_AHA_TIMES,
    AHA_PLUS_1_1_TIMES = 2320,
    AHA_PLUS_1_2_TIMES,

    WATCH_VIDEO = 2560,
    WATCH_INTER,

    /// <summary>
    /// Continues at 2562, so a member inserted above shifts all that follow.
    /// FirstWeekDaysInfoHandler works these values out from the daily records and sends them by
    /// NewReport, which does not store them.
    /// </summary>
    FirstWeek_Total_Combo34_Days,
    FirstWeek_Total_Combo13_Days,
    FirstWeek_Total_Combo8_Days,
    FirstWeek_Total_Combo5_Days,
    FirstWeek_Total_Combo3_Days,
    FirstWeek_Continuity_Combo13_Days,
    FirstWeek_Continuity_Combo8_Days,
    FirstWeek_Continuity_Combo5_Days,
    FirstWeek_Total_Normal34_Days,
    FirstWeek_Total_Normal3_Days,
    FirstWeek_Continuity_Normal5_Days,
    FirstWeek_Total_BreakRecord_Days,
}
