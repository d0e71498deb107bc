/*
 * Carries out the ad operations by calling static bridge classes on the phone by method name. Init
 * copies the settings over one by one and then starts the SDK. Where an answer is expected, the
 * callback is first registered with EventCallback, and the bridge receives the name of the
 * receiver instead of the callback itself. The last campaign is remembered, so that unchanged
 * details are not sent again.
 */
using Engine.Platform;

namespace Game.Ads.Sdk;

/// <summary>Calls the phone's ad service, and names the <see cref="EventCallback"/> that is to get each answer.</summary>
public sealed class OskaroAdAndroid : OskaroAdBase
{
    (string? MediaSource, string? CampaignId, string? AfStatus) campaign;

    static PhoneClass Bridge => App.Current.Phone.Class("com.quindle.engine.adsdk.AdSdkBridge");
    static PhoneClass BridgeSettings => App.Current.Phone.Class("com.quindle.engine.adsdk.AdSdkBridgeSettings");

    public override void Init(OskaroAdSettings settings)
    {
        // OskaroAd.Init has done this already; repeating it makes the setting hold for a direct
        // call too.
        AdLog.SetLog(settings.IsShowLog());
        // Remembered because the same values go to the bridge below, so a later RequestForCampaign
        // that repeats them has nothing to send.
        campaign = (settings.GetMediaSource(), settings.GetCampaignId(), settings.GetAfStatus());
        Set("setProductionId", settings.GetProductionId());
        Set("setLocalDomainConfigPath", "ad/adConfig/");
        Set("setLocalUacPath", "ad/uac/adDefaultUac_v5.json");
        Set("setDebug", settings.IsDebug());
        Set("setShowLog", settings.IsShowLog());
        Set("setTestMode", settings.IsTestMode());
        Set("setForceLocal", settings.IsForceLocal());
        Set("setStatsAdImpression", settings.IsStatsAdImpression());
        Set("setMediaSource", settings.GetMediaSource());
        Set("setCampaignId", settings.GetCampaignId());
        Set("setAfStatus", settings.GetAfStatus());
        Set("setUuid", settings.GetUuid());
        Set("setAbTestJson", settings.GetABTestValuesJsonString());
        Set("setInstallTime", settings.GetInstallTime().TimestampMs());
        Set("setInitListenerCallback", EventCallback.GetInitListenerNotifyName(settings.GetInitListener()));
        // Comes last, so that the bridge has all the settings, and the receiver for the result,
        // before it starts.
        Bridge.Method<Action>("init")();

        // The type of the value selects the signature that is looked up: a bool asks for a setter
        // that takes a bool. Changing a setting's type therefore changes the phone method that is
        // called.
        static void Set<T>(string setter, T value) => BridgeSettings.Method<Action<T>>(setter)(value);
    }

    public override void SetADListener(string placementId, IADListener? listener)
    {
        // Null removes the receiver on the game's side only and the bridge is not told. Otherwise
        // the receiver exists by the time the bridge gets its name.
        if (listener == null)
            EventCallback.RemoveAdListener(placementId);
        else
            Bridge.Method<Action<string, string>>("setADListener")(
                placementId,
                EventCallback.GetAdListenerNotifyName(placementId, listener)
            );
    }

    public override void GetLtv(Action<double>? ltvListener)
    {
        // Null is ignored: the phone is not asked, and a listener set earlier stays.
        if (ltvListener != null)
            Bridge.Method<Action<string>>("getLtv")(EventCallback.GetLtvListenerNotifyName(ltvListener));
    }

    public override void SetAdImpressionListener(Action<AdImpressionData>? adImpressionListener)
    {
        // Null does not clear an earlier listener here either.
        if (adImpressionListener != null)
            Bridge.Method<Action<string>>("setAdImpressionListener")(
                EventCallback.GetAdImpressionListenerNotifyName(adImpressionListener)
            );
    }

    public override void SetMuteAd(bool mute) => Bridge.Method<Action<bool>>("setMuteAd")(mute);

    public override void Load(string placementId) => Bridge.Method<Action<string>>("load")(placementId);

    public override void SetBannerSize(string placementId, int bannerSize) =>
        Bridge.Method<Action<string, int>>("setBannerSize")(placementId, bannerSize);

    /// <summary>
    /// The size returned is the banner's height.
    /// </summary>
    public override float GetBannerSizePixel(string placementId) =>
        Bridge.Method<Func<string, float>>("getBannerHeightPixel")(placementId);

    public override float GetBannerOffsetPixel(string placementId) =>
        Bridge.Method<Func<string, float>>("getBannerOffsetPixel")(placementId);

    public override void IsValid(string placementId, string positionId, Action<bool>? validCallback)
    {
        // Registers first, so that the callback is in place before an answer can arrive. Checks of
        // one placement share a receiver, and the question's number tells them apart.
        var receiver = EventCallback.GetIsValidListenerNotifyName(placementId, validCallback, out var question);
        Bridge.Method<Action<string, string, string, int>>("isValid")(placementId, positionId, receiver, question);
    }

    public override void IsReady(string placementId, string positionId, string adShowId, Action<bool>? validCallback)
    {
        // Works as in IsValid, but the question goes to the receiver's separate IsReady list, and
        // the bridge also gets the id of the intended show.
        var receiver = EventCallback.GetIsReadyListenerNotifyName(placementId, validCallback, out var question);
        var isReady = Bridge.Method<Action<string, string, string, string, int>>("isReady");
        isReady(placementId, positionId, adShowId, receiver, question);
    }

    public override void Show(string placementId, string positionId, string adShowId) =>
        Bridge.Method<Action<string, string, string>>("show")(placementId, positionId, adShowId);

    public override void ShowBannerAD(
        string placementId,
        string positionId,
        BannerPosition position,
        int offset,
        bool relativeSafeArea
    )
    {
        // The bridge takes the position and offset before the position id, unlike this method, and
        // the enum travels as its number.
        var showBanner = Bridge.Method<Action<string, int, int, string, bool>>("showBanner");
        showBanner(placementId, (int)position, offset, positionId, relativeSafeArea);
    }

    public override void HideBanner(string placementId) => Bridge.Method<Action<string>>("hideBanner")(placementId);

    public override void RequestForCampaign(string? mediaSource, string? campaignId, string? afStatus)
    {
        // Tuples compare by value, and null equals null. Repeating the details given to Init sends
        // nothing, while a change in any one of the three sends all of them.
        if (campaign == (mediaSource, campaignId, afStatus))
            return;
        campaign = (mediaSource, campaignId, afStatus);
        Bridge.Method<Action<string?, string?, string?>>("requestForCampaign")(mediaSource, campaignId, afStatus);
    }

    public override void ShowNetworkDebugger() => Bridge.Method<Action>("showNetworkDebugger")();
}
