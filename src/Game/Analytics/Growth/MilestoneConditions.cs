using Game.Analytics.Counters;
using Game.Analytics.Experiments;

namespace Game.Analytics.Growth;

/// <param name="total">The counter's all-time total.</param>
/// <param name="parameter">The report's own parameter, such as a piece id or the best score.</param>
delegate bool MilestoneCondition(int total, int parameter);

/// <summary>The conditions that the rows of <see cref="Milestones"/> are written with.</summary>
static class MilestoneConditions
{
    public static MilestoneCondition Total(int n) => (total, _) => total == n;

    public static MilestoneCondition AtLeast(int n) => (total, _) => total >= n;

    public static MilestoneCondition Every(int n) => (total, _) => total % n == 0;

    public static MilestoneCondition Parameter(int n) => (_, parameter) => parameter == n;

    public static MilestoneCondition ParameterAtLeast(int n) => (_, parameter) => parameter >= n;

    public static Func<int, MilestoneCondition> TodayOf(DataKind kind) => n => (_, _) => CountToday(kind) == n;

    public static MilestoneCondition EveryToday(DataKind kind, int n) => (_, _) => CountToday(kind) % n == 0;

    public static MilestoneCondition TwoCombosAnd(DataKind other, int count) =>
        (_, _) => CountToday(DataKind.COMBO_COUNT_X3) >= 2 && CountToday(other) >= count;

    /// <summary>The total is <paramref name="n"/>, and another counter has already reached its count.</summary>
    public static MilestoneCondition TotalAfter(int n, DataKind other, int count) =>
        (total, _) => total == n && CountAllTime(other) >= count;

    public static MilestoneCondition AfterHours(int hours) => (_, _) => Env.HoursSinceFirstLaunch() >= hours;

    /// <summary>Only installs that began with version 1.5.9 or later count.</summary>
    public static MilestoneCondition NthLaunch(int n) =>
        (total, _) => total == n && Env.IsSameOrLaterLaunchVersion(new(1, 5, 9));

    /// <summary>Uses the country that the experiment service reports.</summary>
    public static MilestoneCondition InUS(MilestoneCondition when) =>
        (total, parameter) =>
            when(total, parameter) && ABTestManager.GetCountry().Equals("us", StringComparison.OrdinalIgnoreCase);

    /// <summary>Like <see cref="InUS"/>, for installs that began with version 3.0.4 or later.</summary>
    public static MilestoneCondition NewInUS(MilestoneCondition when) =>
        (total, parameter) => Env.Is304OrLater() && InUS(when)(total, parameter);

    public static MilestoneCondition InUSByDevice(MilestoneCondition when) =>
        (total, parameter) => when(total, parameter) && Env.CountryCode == "us";

    static int CountToday(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);

    static int CountAllTime(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, kind);
}
