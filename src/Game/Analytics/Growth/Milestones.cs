using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using static Game.Analytics.AnalyticsPlatform;
using static Game.Analytics.Counters.DataKind;

namespace Game.Analytics.Growth;

/// <summary>Something that a counter may reach and that is told to those who bring players here.</summary>
/// <param name="When">Given the total so far and the parameter of the report.</param>
/// <param name="LastDay">The day of the player's life after which nobody asks for it.</param>
sealed record Milestone(
    DataKind On,
    string Name,
    Func<int, int, bool> When,
    AnalyticsPlatform To = Milestones.AllButAppsFlyer,
    int LastDay = int.MaxValue,
    bool Repeats = false
);

/// <summary>All of them, in the order in which they are told.</summary>
static partial class Milestones
{
    public const AnalyticsPlatform AllButAppsFlyer = Facebook | Firebase | Harvolt;

    public static readonly Milestone[] Table =
    [
        .. FirstDay(),
        .. FirstWeek(),
        .. FirstThreeDays(),
        .. Repeating(),
        .. AnyDay(),
    ];

    static Milestone[] Repeating() =>
        [
            new(COMBO_COUNT, "grt_every_combo3_50", Every(50), Repeats: true),
            new(GAME_TIMES_END, "grt_every_playcount_40", Every(40), All, Repeats: true),
            new(
                GAME_TIMES_END,
                "grt_every_playcount_40_us",
                static (games, _) => games % 40 == 0 && Env.CountryCode == "us",
                Repeats: true
            ),
            new(RECORD, "grt_every_newrecord_5", Every(5), Repeats: true),
        ];

    static Milestone[] AnyDay() =>
        [
            new(COMBO_COUNT, "grt_3d_combo3_50", Total(50), LastDay: 3),
            .. Series(COMBO_COUNT_X4, "grt_7r_3d_combo4_", 3, 5, Total, toAll: [5], lastDay: 3),
            new(COMBO_COUNT_X5, "grt_7r_3d_combo5_1", Total(1)),
            new(COMBO_TRADITIONAL, "grt_combo_80_every_us", InNewUS(Every(80)), All, Repeats: true),
            .. Series(GAME_TIMES_END, "grt_7r_3d_endplaycount_", 20, 24, Total, toAll: [24], lastDay: 3),
            new(GAME_TIMES_END, "grt_3d_playcount_40", Total(40), All, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_2400", static (_, best) => best >= 2400, All, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_2048", static (_, best) => best >= 2048, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_1700", static (_, best) => best >= 1700, LastDay: 3),
            new(GAME_TIMES_END, "grt_7r_3d_best_1600", static (_, best) => best >= 1600, LastDay: 3),
            .. Series(RECORD, "grt_7r_3d_newrecord_", 3, 4, Total, lastDay: 3),
            new(RECORD, "grt_3d_newrecord_5", Total(5), LastDay: 3),
            new(
                SCREEN_SPLASH,
                "grt_1r_splash_3_5",
                static (starts, _) => starts == 5 && Env.IsSameOrLaterLaunchVersion(new(1, 5, 9)),
                All,
                LastDay: 3
            ),
            new(
                SCREEN_SPLASH,
                "grt_1r_splash_2_classic",
                static (starts, _) => starts == 2 && Env.IsSameOrLaterLaunchVersion(new(1, 5, 9)),
                LastDay: 1
            ),
            new(BLANK_AHA_TIMES, "grt_every_ahablank_5_us", InNewUS(Every(5)), All, Repeats: true),
            new(WATCH_VIDEO, "grt_7r_rv_1", Total(1), LastDay: 3),
            .. Series(WATCH_INTER, "grt_7r_inter_", 5, 10, Total, lastDay: 3),
            new(WATCH_INTER, "grt_7r_inter_15", Total(15), LastDay: 3),
        ];

    /// <summary>The same milestone at each number.</summary>
    static IEnumerable<Milestone> Series(
        DataKind on,
        string name,
        int from,
        int to,
        Func<int, Func<int, int, bool>> when,
        int[]? toAll = null,
        int lastDay = 1
    ) =>
        Enumerable
            .Range(from, to - from + 1)
            .Select(n => new Milestone(
                on,
                name + n,
                when(n),
                toAll?.Contains(n) == true ? All : AllButAppsFlyer,
                lastDay
            ));

    static Func<int, int, bool> Total(int n) => (total, _) => total == n;

    static Func<int, int, bool> Parameter(int n) => (_, parameter) => parameter == n;

    static Func<int, int, bool> AtLeast(int n) => (total, _) => total >= n;

    static Func<int, int, bool> Every(int n) => (total, _) => total % n == 0;

    static Func<int, int, bool> InUS(Func<int, int, bool> when) =>
        (total, parameter) =>
            when(total, parameter) && ABTestManager.GetCountry().Equals("us", StringComparison.OrdinalIgnoreCase);

    static Func<int, int, bool> InNewUS(Func<int, int, bool> when) =>
        (total, parameter) => Env.Is304OrLater() && InUS(when)(total, parameter);

    static int CountToday(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);

    static int CountAllTime(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, kind);
}
