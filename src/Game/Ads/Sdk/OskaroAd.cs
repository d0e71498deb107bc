/*
 * Gives the game one ad object per run and forwards its requests to the Android implementation.
 * Init checks the settings and prepares logging and analytics before it starts the SDK. Answers to
 * checks come through callbacks, whereas the banner measurements are returned directly.
 */
namespace Game.Ads.Sdk;

/// <summary>The facade through which every ad request goes. <see cref="OskaroAdBase"/> explains the operations.</summary>
public sealed class OskaroAd
{
    static readonly PerRun<OskaroAd> instance = new(static () => new());

    readonly OskaroAdBase sdk = new OskaroAdAndroid();

    public static OskaroAd Get() => instance.Value;

    public void Init(OskaroAdSettings settings)
    {
        // Comes first, so that the log setting already applies to the rest of the start.
        AdLog.SetLog(settings.IsShowLog());
        // Throws before the listener is replaced or the SDK is touched.
        if (string.IsNullOrEmpty(settings.GetProductionId()))
            throw new ArgumentException("OskaroAd.Init: ProductionId is invalid!!!!!!!!!!");
        // Set before the SDK starts, so that events sent during the start reach the listener.
        AdEventHelper.SetEventListener(settings.GetEventListener());
        sdk.Init(settings);
    }

    /// <summary>Returns a new version 4 UUID.</summary>
    public string CreateAdShowId()
    {
        // Expects the hyphenated form of 36 characters, where index 14 holds the version and index
        // 19 the variant. The variant must be 8, 9, a or b, so the character code modulo 4 picks
        // one: '7' has code 55, which leaves 3 and gives 'b'.
        var id = App.Current.NewId().ToCharArray();
        id[14] = '4';
        id[19] = "89ab"[id[19] % 4];
        return new(id);
    }

    public void SetADListener(string placementId, IADListener? listener) => sdk.SetADListener(placementId, listener);

    public void GetLtv(Action<double>? ltvListener) => sdk.GetLtv(ltvListener);

    public void SetAdImpressionListener(Action<AdImpressionData>? listener) => sdk.SetAdImpressionListener(listener);

    public void Load(string placementId) => sdk.Load(placementId);

    public void SetBannerSize(string placementId, int bannerSize) => sdk.SetBannerSize(placementId, bannerSize);

    public float GetBannerSizePixel(string placementId) => sdk.GetBannerSizePixel(placementId);

    public float GetBannerOffsetPixel(string placementId) => sdk.GetBannerOffsetPixel(placementId);

    public void SetMuteAd(bool mute) => sdk.SetMuteAd(mute);

    public void IsValid(string placementId, string positionId, Action<bool>? validCallback) =>
        sdk.IsValid(placementId, positionId, validCallback);

    public void IsReady(string placementId, string positionId, string adShowId, Action<bool>? validCallback) =>
        sdk.IsReady(placementId, positionId, adShowId, validCallback);

    public void Show(string placementId, string positionId, string adShowId) =>
        sdk.Show(placementId, positionId, adShowId);

    public void ShowBannerAD(
        string placementId,
        string positionId,
        BannerPosition position,
        int offset,
        bool relativeSafeArea
    ) => sdk.ShowBannerAD(placementId, positionId, position, offset, relativeSafeArea);

    public void HideBanner(string placementId) => sdk.HideBanner(placementId);

    public void RequestForCampaign(string? mediaSource, string? campaignId, string? afStatus) =>
        sdk.RequestForCampaign(mediaSource, campaignId, afStatus);

    public void ShowNetworkDebugger() => sdk.ShowNetworkDebugger();
}
