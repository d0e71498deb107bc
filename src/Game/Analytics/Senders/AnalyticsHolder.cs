/*
 * Reports pieces moved into the holder and played from it, both under the current game id. A clear
 * count outside 1 to 6 is sent as 0, so 3 stays 3 but 7 becomes 0.
 */
using Game.Analytics.Catalogue;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Senders;

public static class AnalyticsHolder
{
    public static void Put2Holder(string blockId) =>
        GameAnalytics.SendEvent(new HolderIn { BlockId = blockId, GameId = GetGameId() });

    /// <param name="lines">The lines cleared by the piece from the holder.</param>
    public static void UsingHolder(string blockId, int lines) =>
        GameAnalytics.SendEvent(
            new HolderOut
            {
                BlockId = blockId,
                CrushNum = lines is >= 1 and <= 6 ? lines : 0,
                GameId = GetGameId(),
            }
        );
}
