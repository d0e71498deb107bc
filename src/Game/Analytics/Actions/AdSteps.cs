using Game.Analytics.Catalogue;

namespace Game.Analytics.Actions;

/// <summary>Reports an attempt to show a full-screen ad, whether or not one is ready.</summary>
public abstract class AdAttemptAction(string eventName) : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent(
            eventName,
            new()
            {
                ["placement"] = placement,
                ["position"] = position,
                ["internet_status"] = InternetStatus,
            }
        );
}

/// <summary>Reports that a full-screen ad is ready and about to be shown.</summary>
public abstract class AdReadyAction(string eventName) : Analyze
{
    public void Send(string placement, string position) =>
        SendEvent(eventName, new() { ["placement"] = placement, ["position"] = position });
}

/// <summary>Reports where a full-screen ad is shown, under the id that its offer's events share.</summary>
public abstract class AdShowAction(AdShowTiming.PlacementTypeEnum placementType) : Analyze
{
    public void Show(string placement, string position, string? adShowId) =>
        GameAnalytics.SendEvent(
            new AdShowTiming
            {
                AdShowId = adShowId,
                Placement = placement,
                Position = position,
                PlacementType = placementType,
            }
        );
}
