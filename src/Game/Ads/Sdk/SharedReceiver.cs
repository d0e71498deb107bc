/*
 * Fills the inherited message table with a handler for each message name, and passes what arrives
 * on to listeners or to AdEventHelper. Start-up, revenue and impression messages go to the
 * listener properties, which are read when a message comes, so they may be set or replaced after
 * construction. The two analytics messages need no listener and are dropped while AdEventHelper is
 * inactive.
 */
namespace Game.Ads.Sdk;

/// <summary>Receives the messages that concern no single placement: start-up, analytics and revenue.</summary>
sealed class SharedReceiver : MessageReceiver
{
    public SharedReceiver()
        : base("Listener")
    {
        Messages["OnInitSuccess"] = _ => InitListener?.OnSuccess();
        Messages["OnInitError"] = OnInitError;
        Messages["SendEvent"] = SendEvent;
        Messages["SetEventProperty"] = SetEventProperty;
        Messages["GetCurrentLtv"] = GetCurrentLtv;
        Messages["OnAdImpression"] = OnAdImpression;
    }

    public IInitListener? InitListener { get; set; }

    /// <summary>Called once, then forgotten.</summary>
    public Action<double>? LtvListener { get; set; }
    public Action<AdImpressionData>? AdImpressionListener { get; set; }

    /// <summary>
    /// Splits at the colon: "3:no fill" gives code 3 and the text "no fill". A code that is not a
    /// number becomes 0, and a missing text becomes the word "null".
    /// </summary>
    void OnInitError(string message)
    {
        if (InitListener == null)
            return;
        AdLog.Log("EventCallbackOnInitError " + message);
        var fields = message.Split(':');
        var code = int.TryParse(fields[0], out var number) ? number : 0;
        InitListener.OnError(new(code, fields.ElementAtOrDefault(1) ?? "null"));
    }

    static void SendEvent(string message)
    {
        // Remove takes the name out of the map while reading it, so it is not sent again among the
        // parameters.
        if (
            ReadForAnalytics(message, "EventCallback SendEvent error: eventJson is null") is { } parameters
            && parameters.Remove(EventCallback.EventNameJsonKey, out var name)
        )
            AdEventHelper.SendEvent($"{name}", parameters);
    }

    static void SetEventProperty(string message)
    {
        if (
            ReadForAnalytics(message, "EventCallback SetEventProperty error: propertyJson is null") is { } property
            && property.TryGetValue(EventCallback.EventPropertyKey, out var key)
            && property.TryGetValue(EventCallback.EventPropertyValue, out var value)
        )
            AdEventHelper.SetEventProperty($"{key}", $"{value}");
    }

    static Dictionary<string, object?>? ReadForAnalytics(string message, string logIfEmpty)
    {
        if (!AdEventHelper.IsActive())
            return null;
        if (message != "")
            return Parse(message, Json.ReadMap);
        AdLog.Log(logIfEmpty);
        return null;
    }

    void GetCurrentLtv(string message)
    {
        if (LtvListener is not { } listener || !double.TryParse(message, out var value))
            return;
        // Cleared before the call, so a listener that sets a new one while it runs does not have
        // that one wiped. A message that is not a number never gets here and leaves the listener
        // waiting.
        LtvListener = null;
        listener(value);
    }

    void OnAdImpression(string message)
    {
        if (AdImpressionListener != null && Parse(message, AdImpressionData.FromJson) is { } impression)
            AdImpressionListener(impression);
    }
}
