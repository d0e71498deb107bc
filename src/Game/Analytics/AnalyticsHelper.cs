/*
 * Gives the settings screen a feedback call whose body is empty, so nothing opens.
 */
namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsHelper
{
    public static void ShowFeedbackFromSettings() { }
}
