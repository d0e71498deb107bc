/*
 * Takes reports of props gained and used, with a separate call for the rotate prop; the bodies are
 * empty, so the arguments go nowhere.
 */
using Game.Board;

namespace Game.Analytics;

[Unbuilt]
public static class AnalyticsItem
{
    public static void SendPropGet(string propName, string source, int num, int left, string gameId = "") { }
    public static void SendPropUse(string propName, string source, int num, int left) { }
    public static void SenRotatePropUse(EGameMode mode, int num, int left, int preBlockId, int postBlockId, int crushNum) { }
}
