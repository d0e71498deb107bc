/*
 * Reports tutorial steps as finished or skipped. One parameter object serves both the basic and
 * the endgame tutorial, and each sender turns its Success flag into the result values of its own
 * event type.
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public sealed class GameGuideAlyParam
{
    /// <summary>
    /// Wrapped unchecked into the event's step type.
    /// </summary>
    public string Step = "";
    public bool Success;
    /// <summary>
    /// Read only by SendEndGameGuideEvent; setting it for the basic tutorial has no effect.
    /// </summary>
    public string Type = "";
}

/// <summary>Reports the player's progress through the tutorials.</summary>
public static class AnalyticsGameGuide
{
    public static void SendGameGuideEvent(GameGuideAlyParam param) =>
        GameAnalytics.SendEvent(
            new GuideStart
            {
                Step = new(param.Step),
                Result = param.Success ? GuideStart.ResultEnum.ResultFinish : GuideStart.ResultEnum.ResultSkip,
            }
        );

    /// <summary>
    /// Success maps to Result1 and a skip to Result0, unlike the finish and skip values of the
    /// basic tutorial.
    /// </summary>
    public static void SendEndGameGuideEvent(GameGuideAlyParam param) =>
        GameAnalytics.SendEvent(
            new EndgameGuideStart
            {
                Step = new(param.Step),
                Result = param.Success ? EndgameGuideStart.ResultEnum.Result1 : EndgameGuideStart.ResultEnum.Result0,
                Type = new(param.Type),
            }
        );
}
