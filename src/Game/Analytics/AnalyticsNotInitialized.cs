/*
 * Carries a fixed message that tells the developer to initialize GameAnalytics first.
 */
namespace Game.Analytics;

public sealed class AnalyticsNotInitialized() : Exception("Need call GameAnalytics.init first!");
