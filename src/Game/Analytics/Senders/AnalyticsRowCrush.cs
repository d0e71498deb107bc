/*
 * Reports cleared lines with the type of round they were cleared in. SendEvent supplies the
 * current game id and delegates to SendActivityEvent.
 */
using Game.Analytics.Catalogue;
using Game.Records;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Senders;

public static class AnalyticsRowCrush
{
    public static void SendEvent(int lines, string roundType) => SendActivityEvent(lines, GetGameId(), roundType);

    /// <summary>
    /// Counts outside 2 to 6 are sent as 1, so 8 becomes 1. Revive and blank-aha rounds are merged
    /// into common; unlisted types pass through unchanged.
    /// </summary>
    public static void SendActivityEvent(int lines, string gameId, string roundType) =>
        GameAnalytics.SendEvent(
            new RowCrush
            {
                CrushNum = lines is >= 2 and <= 6 ? lines : 1,
                RoundType = roundType switch
                {
                    RoundInfo.AHA_ROUND => RowCrush.RoundTypeEnum.RoundTypeAhaBasic,
                    RoundInfo.REVIVE_ROUND or RoundInfo.BLANK_AHA => RowCrush.RoundTypeEnum.RoundTypeCommon,
                    _ => roundType,
                },
                GameId = gameId,
            }
        );
}
