/*
 * Takes a new best score and its period; the body is empty, so nothing is sent.
 */
using Game.Progression;

namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsRecordBreak
{
    public static void SendEvent(int bestScore, DashType period) { }
}
