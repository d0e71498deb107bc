/*
 * A separate type from its namesake in Game.Analytics, so catching one does not catch the other.
 */
namespace Game.Analytics.Bridge;

public sealed class AnalyticsNotInitialized() : Exception("Need call GameAnalytics.init first!");
