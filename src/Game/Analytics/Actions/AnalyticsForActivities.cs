/*
 * Turns the state of a timed event's level into analytics events: the end of a round, a step of
 * the watering guide, and the event's time running out. Each method builds one event and sends it
 * at once, and the class keeps no state between calls.
 */
using System.Globalization;
using Game.Analytics.Catalogue;
using Game.BrickBoard.Saves;
using static Game.Analytics.Senders.AnalyticsSharedProperties;

namespace Game.Analytics.Actions;

/// <summary>Reports what happens in the levels of a timed event.</summary>
public sealed class AnalyticsForActivities : Analyze
{
    /// <summary>
    /// An empty holder is reported as None instead of a block id. The invariant culture keeps the
    /// decimal point, so a half is sent as "0.5" even where the phone's language writes a comma.
    /// </summary>
    public void SendRoundEnd(int score, ActivityGameData gameData, float fillRate) =>
        GameAnalytics.SendEvent(
            new RoundEnd
            {
                CostTime = Milliseconds(gameData.RoundData.UsingTime),
                Score = score,
                RoundType = gameData.RoundData.GetTypeEnum(),
                BlockIdHolder = gameData.Holder.IsEmpty ? None : $"{gameData.Holder.Id}",
                GameId = gameData.Id,
                FillRate = fillRate.ToString(CultureInfo.InvariantCulture),
                RoundScore = gameData.RoundData.Score,
            }
        );

    /// <summary>
    /// Steps 2 and 3 are sent as they are, and any other number, such as 0 or 4, is sent as "1".
    /// </summary>
    public void SendSunFlowerGuide(int step) =>
        GameAnalytics.SendEvent(
            new WateringGuideStart
            {
                Result = WateringGuideStart.ResultEnum.ResultFinish,
                Step = step is 2 or 3 ? $"{step}" : "1",
            }
        );

    public void SendActivityEnd(string levelId, string activityId) =>
        GameAnalytics.SendEvent(new EventTimeUp { LevelId = levelId, ActivityId = activityId });
}
