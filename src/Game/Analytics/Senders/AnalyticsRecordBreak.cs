/*
 * Reports a broken best score with the current game id and the period it was the best of. Week,
 * month and year have categories of their own.
 */
using Game.Analytics.Catalogue;
using Game.Board;

namespace Game.Analytics.Senders;

public static class AnalyticsRecordBreak
{
    /// <summary>
    /// Any other DashType falls to the all-time category, so a new period needs its own arm.
    /// </summary>
    public static void SendEvent(int bestScore, DashType period) =>
        GameAnalytics.SendEvent(
            new RecordBreak
            {
                BestScore = bestScore,
                GameId = AnalyticsSharedProperties.GetGameId(),
                Category = period switch
                {
                    DashType.Week => RecordBreak.CategoryEnum.CategoryWeek,
                    DashType.Month => RecordBreak.CategoryEnum.CategoryMonth,
                    DashType.Year => RecordBreak.CategoryEnum.CategoryYear,
                    _ => RecordBreak.CategoryEnum.CategoryAllTime,
                },
            }
        );
}
