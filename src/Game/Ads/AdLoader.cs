/*
 * Passes placements to the ad SDK, at most one per kind for each loader. The public methods choose
 * kind and placement, and LoadOnce records the kind and drops repeated calls. The high-price video
 * has no kind of its own and follows the first video load.
 */
using Game.Ads.Sdk;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads;

/// <summary>Asks for each kind of ad once. From then on the SDK keeps the placement filled by itself.</summary>
public sealed class AdLoader
{
    enum Kind
    {
        Banner,
        Video,
        Interstitial,
        RoundEndInterstitial,
        HighPriceInterstitial,
    }

    /// <summary>
    /// Kinds are never taken out, so one stays begun as long as the loader lives.
    /// </summary>
    readonly HashSet<Kind> begun = [];

    public void LoadBannerAds()
    {
        // Has to come before LoadOnce, which records the kind; afterwards the event would never be
        // sent.
        if (!begun.Contains(Kind.Banner))
            Analyze.Get<ActionInitInternetStatus>().Send();
        LoadOnce(Kind.Banner, PlacementId.MainPageBanner);
    }

    public void LoadRewardAds()
    {
        if (LoadOnce(Kind.Video, PlacementId.RotateVideo))
            LoadHighPriceRewardAd();
    }

    static void LoadHighPriceRewardAd()
    {
        if (GameABTest.IsAllUserHighVideo())
            OskaroAd.Get().Load(PlacementId.HighPriceVideo);
    }

    public void LoadMainPageInterstitialAds()
    {
        LoadInter(PlacementId.MainPageInterstitial);
        // This uses up the round-end kind, so a later LoadRoundEndInterstitial with another
        // placement loads nothing.
        if (GameABTest.GetClassicInterType() > 0)
            LoadRoundEndInterstitial(PlacementId.ClassicInterstitial);
    }

    /// <summary>Only the first call loads anything, whichever placements later ones name.</summary>
    public void LoadInter(string placementId) => LoadOnce(Kind.Interstitial, placementId);

    public void LoadRoundEndInterstitial(string placementId) => LoadOnce(Kind.RoundEndInterstitial, placementId);

    public void LoadHighPriceIntersAd() => LoadOnce(Kind.HighPriceInterstitial, PlacementId.HighPriceInter);

    /// <summary>
    /// Returns true only to the call that started the load.
    /// </summary>
    bool LoadOnce(Kind kind, string placementId)
    {
        if (!begun.Add(kind))
            return false;
        OskaroAd.Get().Load(placementId);
        return true;
    }
}
