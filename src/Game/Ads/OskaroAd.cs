/*
 * Accepts campaign details and does nothing with them.
 */
namespace Game.Ads;

[Unbuilt]
public static class OskaroAd
{
    public static void RequestForCampaign(string mediaSource, string campaignId, string afStatus) { }
}
