/*
 * Supplies the current game's id, or "default" while that id is null or empty.
 */
using Game.Board.Records;

namespace Game.Analytics;

public static class AnalyticsSharedProperties
{
    public static string GetGameId() => GameInfo.Instance.gameId is { Length: > 0 } id ? id : "default";
}
