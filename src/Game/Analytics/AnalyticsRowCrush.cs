/*
 * Takes the number of crushed lines and the round type; the body is empty.
 */
namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsRowCrush
{
    public static void SendEvent(int lines, string roundType) { }
}
