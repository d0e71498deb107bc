using Game.Analytics.Senders;

namespace Game.Ads.Videos;

static class RewardOfferExtensions
{
    /// <summary>Fills in the rewarded video that is on offer, with the id of the current offer.</summary>
    public static T WithRewardOffer<T>(this T param, string placement, string position)
        where T : AnalyticsRvParam
    {
        param.adShowId = GameAdManager.Instance.AdShowID;
        param.placementId = placement;
        param.positionId = position;
        param.placementType = AnalyticsRvParam.PlacementReward;
        return param;
    }
}
