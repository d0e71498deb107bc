/*
 * Sends one event when the feedback or rating screen opens, naming where it was opened from. Each
 * entry point has its own method with a fixed source, so callers never handle the source enums.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

/// <summary>Reports where the rating and feedback screens were opened from.</summary>
public static class AnalyticsHelper
{
    public static void ShowFeedbackFromSettings() =>
        GameAnalytics.SendEvent(new FeedbackScrShow { Source = FeedbackScrShow.SourceEnum.SourceSetting });

    public static void ShowRateFromSettings() => ShowRate(RateScrShow.SourceEnum.SourceSetting);

    public static void ShowRateFromEnding() => ShowRate(RateScrShow.SourceEnum.SourceEndingTime);

    public static void ShowRateFromPuzzle() => ShowRate(RateScrShow.SourceEnum.SourcePuzzle);

    /// <summary>
    /// Private, so a new place that opens the rating screen needs a public method here.
    /// </summary>
    static void ShowRate(RateScrShow.SourceEnum source) => GameAnalytics.SendEvent(new RateScrShow { Source = source });
}
