/*
 * Takes reports of blocks put into and used from the holder; both bodies are empty.
 */
namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsHolder
{
    public static void Put2Holder(string blockId) { }
    public static void UsingHolder(string blockId, int comb) { }
}
