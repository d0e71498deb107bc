/*
 * Forwards events and properties from the ad SDK to GameAnalytics, which names the receivers for
 * each event. An impression event in the first 31 days of life also goes to AppsFlyer, with its
 * value and currency copied to the af_ keys. Those keys are written into the caller's own
 * dictionary.
 */
using Game.Ads.Sdk;

namespace Game.Analytics.Actions;

/// <summary>Passes the ad service's own events on to analytics.</summary>
public sealed class AdAnalyze : IEventListener
{
    const string ImpressionEvent = "adsdk_mediation_callback_received";
    const int LastAttributedDay = 31;

    public void SendEvent(string? eventName, Dictionary<string, object?>? pairs)
    {
        if (string.IsNullOrEmpty(eventName))
            return;
        pairs ??= [];
        var receivers = GameAnalytics.ReceiversOf(eventName);
        if (eventName == ImpressionEvent && Env.LifeDayCount <= LastAttributedDay)
        {
            pairs["af_revenue"] = GetValue(pairs, "ad_value");
            pairs["af_currency"] = GetValue(pairs, "currency");
            receivers |= AnalyticsPlatform.AppsFlyer;
        }
        // An unsupported type is only logged. The pair stays in and the event is still sent.
        foreach (var (key, value) in pairs)
            if (value is not (null or string or double or float or long or int or bool))
                D.Error(
                    "Unsupported Value type in AdAnalyze....:{0}:{1}:{2}:{3}",
                    eventName,
                    key,
                    value.GetType().Name,
                    value
                );
        GameAnalytics.SendEvent(eventName, pairs, receivers);
    }

    public void SetEventProperty(string key, string value) => GameAnalytics.SetEventProperty(key, value);

    public void SetUserProperty(string key, string value) => GameAnalytics.SetUserProperty(key, value);

    /// <summary>
    /// A missing key is logged and gives empty text, so the event still goes out. A key that is
    /// present with null gives null.
    /// </summary>
    static object? GetValue(Dictionary<string, object?> pairs, string key)
    {
        if (pairs.TryGetValue(key, out var value))
            return value;
        D.Error("[SKAN Error]: can't find value for:" + key);
        return "";
    }
}
