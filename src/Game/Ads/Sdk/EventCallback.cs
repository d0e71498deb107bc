/*
 * Connects the SDK's answers, which are addressed to a receiver by name, with the game's
 * callbacks. Each placement has a receiver of its own for ad events and for validity and readiness
 * checks, while start-up, lifetime value and impressions share one. A listener is stored before
 * the name is returned, so it is in place when the SDK first uses that name.
 */
namespace Game.Ads.Sdk;

/// <summary>
/// Registers listeners with the receivers of the SDK's messages, which it creates on demand. Each registration returns
/// the name that the SDK must send to.
/// </summary>
public static class EventCallback
{
    public const string EventNameJsonKey = "eventNameKey";
    public const string EventPropertyKey = "EventPropertyKey";
    public const string EventPropertyValue = "EventPropertyValue";

    static readonly PerRun<Dictionary<string, PlacementReceiver>> placements = new(static () => []);
    static readonly PerRun<SharedReceiver> shared = new(static () => new());

    /// <summary>
    /// A second listener for the same placement replaces the first, and the name stays the same.
    /// </summary>
    public static string GetAdListenerNotifyName(string placementId, IADListener listener)
    {
        var receiver = ReceiverOf(placementId);
        receiver.AdListener = listener;
        return receiver.Name;
    }

    /// <summary>
    /// The id identifies this one question and must be sent to the SDK along with the name.
    /// </summary>
    public static string GetIsValidListenerNotifyName(string placementId, Action<bool>? listener, out int callbackId)
    {
        var receiver = ReceiverOf(placementId);
        callbackId = receiver.IsValid.Ask(listener);
        return receiver.Name;
    }

    public static string GetIsReadyListenerNotifyName(string placementId, Action<bool>? listener, out int callbackId)
    {
        var receiver = ReceiverOf(placementId);
        callbackId = receiver.IsReady.Ask(listener);
        return receiver.Name;
    }

    /// <summary>
    /// Drops the whole receiver, including its validity and readiness questions. An unknown
    /// placement is ignored, and a later registration creates a new receiver.
    /// </summary>
    public static void RemoveAdListener(string placementId)
    {
        if (placements.Value.Remove(placementId, out var receiver))
            receiver.Destroy();
    }

    public static string GetInitListenerNotifyName(IInitListener? listener)
    {
        shared.Value.InitListener = listener;
        return GetEventListenerNotifyName();
    }

    public static string GetLtvListenerNotifyName(Action<double> listener)
    {
        shared.Value.LtvListener = listener;
        return GetEventListenerNotifyName();
    }

    public static string GetAdImpressionListenerNotifyName(Action<AdImpressionData> listener)
    {
        shared.Value.AdImpressionListener = listener;
        return GetEventListenerNotifyName();
    }

    public static string GetEventListenerNotifyName() => shared.Value.Name;

    static PlacementReceiver ReceiverOf(string placementId)
    {
        if (!placements.Value.TryGetValue(placementId, out var receiver))
            placements.Value[placementId] = receiver = new(placementId);
        return receiver;
    }
}
