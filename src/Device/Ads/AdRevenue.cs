/*
 * Keeps the books for the placeholder ads. Count takes a fixed price by kind of ad, adds it to a
 * total in the device's preferences and sends the game one or two JSON messages about it. The
 * receivers and the reporting switch are set from outside by AdService.
 */
using System.Text.Json.Nodes;

namespace Device.Ads;

/// <summary>Puts a made-up price on every impression, reports it, and adds it to the install's lifetime value.</summary>
sealed class AdRevenue(Responder responder)
{
    /// <summary>
    /// The total is stored as whole millionths of a dollar, so adding up many tiny prices loses
    /// nothing to rounding.
    /// </summary>
    const string LifetimeKey = "ad-lifetime-micros";
    const double MicrosPerDollar = 1e6;

    public string EventReceiver { get; set; } = "";
    public string? ImpressionReceiver { get; set; }
    public bool ReportsImpressions { get; set; }

    static Prefs Prefs => App.Current.DevicePrefs;

    public void SendLifetimeValue(string receiver) =>
        responder.Send(receiver, "GetCurrentLtv", $"{Prefs.GetLong(LifetimeKey) / MicrosPerDollar}");

    /// <summary>
    /// Called once for each impression, since every call raises the stored total.
    /// </summary>
    public void Count(Placement placement, string position)
    {
        // Prices are in micros: a banner's 500 are 0.0005 dollars.
        var (type, micros) = placement.Kind switch
        {
            AdKind.Banner => ("banner", 500),
            AdKind.Interstitial => ("interstitial", 8_000),
            _ => ("reward", 15_000),
        };
        Prefs.SetLong(LifetimeKey, Prefs.GetLong(LifetimeKey) + micros);
        var dollars = micros / MicrosPerDollar;
        var paid = new JsonObject
        {
            ["eventNameKey"] = "adsdk_mediation_callback_received",
            ["placement"] = placement.Id,
            ["position"] = position,
            ["ad_value"] = dollars,
            ["currency"] = "USD",
        };
        responder.Send(EventReceiver, "SendEvent", paid.ToJsonString());

        // The event above goes out in any case; this second message needs both the switch and a
        // receiver.
        if (!ReportsImpressions || ImpressionReceiver == null)
            return;
        // Ecpm is the price of a thousand impressions, so a banner's 0.0005 dollars become 0.5.
        var impression = new JsonObject
        {
            ["PlacementId"] = placement.Id,
            ["Position"] = position,
            ["Platform"] = Placement.Network,
            ["AdUnitId"] = placement.Id,
            ["AdType"] = type,
            ["Ecpm"] = dollars * 1000,
        };
        responder.Send(ImpressionReceiver, "OnAdImpression", impression.ToJsonString());
    }
}
