using Game.Analytics.Counters;

namespace Game.Analytics.Growth;

/// <summary>A growth event that is sent to the advertising networks when a counter meets a condition.</summary>
/// <param name="LastDay">The last day after the install on which the event can be sent.</param>
/// <param name="Repeats">The event is sent whenever the condition is met, not only the first time.</param>
sealed record Milestone(
    DataKind On,
    string Name,
    MilestoneCondition When,
    AnalyticsPlatform To = Milestones.AllButAppsFlyer,
    int LastDay = int.MaxValue,
    bool Repeats = false
);
