/*
 * Sends the star pot's events: a waste rotation with fixed amounts, and a pot change as "full" or
 * "empty".
 */
using Game.Analytics.Catalogue;

namespace Game.Analytics.Senders;

public static class AnalyticsStarPot
{
    public static void SendWasteRotate() =>
        AnalyticsItem.SendPropGet(PropGet.PropNameEnum.PropNameWasteRotate, "0", num: 1, left: 10);

    public static void SendPotChange(bool isFull) =>
        GameAnalytics.SendEvent(new StarPotStateChange { State = isFull ? "full" : "empty" });
}
