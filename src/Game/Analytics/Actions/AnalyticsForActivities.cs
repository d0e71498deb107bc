using Game.Analytics.Catalogue;

namespace Game.Analytics.Actions;

/// <summary>Reports what happens in the levels of a timed event.</summary>
public sealed class AnalyticsForActivities : Analyze
{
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
