using Game.Ads.Sdk;
using Game.Platform.DeviceTools;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads.Banners;

/// <summary>Decides when the banner shows, and where. All measures are window pixels from the bottom edge.</summary>
public sealed class BottomBanner(GameAdManager ads)
{
    const string Placement = PlacementId.MainPageBanner;
    const int Size = 60;

    Viewport measuredIn;
    float height;
    bool showing;
    bool activityIsShowing;
    bool paused;

    static OskaroAd Sdk => OskaroAd.Get();
    static int SafeAreaBottom => PlatformTools.Instance.GetSafeArea(SafeAreaDirection.Bottom);

    internal void Init()
    {
        Sdk.SetBannerSize(Placement, Size);
        Measure();
    }

    /// <summary>Returns true if the window has been resized, and the banner with it.</summary>
    internal bool FollowWindow()
    {
        if (measuredIn == App.Current.Stage.Viewport)
            return false;
        Measure();
        if (showing)
            ShowBannerAd();
        return true;
    }

    void Measure()
    {
        measuredIn = App.Current.Stage.Viewport;
        height = Sdk.GetBannerSizePixel(Placement);
    }

    public bool BannerAllowed() => !ads.AdProtect && !activityIsShowing && !paused;

    public void CheckBannerAd()
    {
        if (BannerAllowed())
            ShowBannerAd();
        else
            CloseBannerAd();
    }

    public void ShowBannerAd()
    {
        if (!BannerAllowed())
            return;
        ads.LoadBannerAds();
        showing = true;
        Sdk.ShowBannerAD(
            Placement,
            Position.MainPageBanner,
            BannerPosition.BOTTOM,
            GetBannerOffsetPx(),
            relativeSafeArea: false
        );
    }

    public void CloseBannerAd()
    {
        showing = false;
        Sdk.HideBanner(Placement);
    }

    public void SetActivityIsShowing(bool isShowing)
    {
        activityIsShowing = isShowing;
        CheckBannerAd();
    }

    public void PauseBannerIniOS()
    {
        paused = true;
        CheckBannerAd();
    }

    public void ResumeBannerIniOS()
    {
        if (!paused)
            return;
        paused = false;
        CheckBannerAd();
    }

    /// <summary>A native ad would take the banner's place. The SDK has none, so the action hears false at once.</summary>
    public NativeBannerSession ShowNativeBanner(float top, float left, Action<bool>? action)
    {
        action?.Invoke(false);
        return new(top, left);
    }

    public void HideNativeBanner() => ShowBannerAd();

    public void IsNativeBannerValid(Action<bool>? callback) => callback?.Invoke(false);

    public Vector2 GetNativeBannerSize(string placementId) => Vector2.Zero;

    /// <summary>The banner hangs a little below the page's placeholder, but never leaves the safe area.</summary>
    public int GetBannerOffsetPx()
    {
        var top = AdBannerPlaceholder.GetTopOnScreen() - ScreenUnits.ConvertDpToScreenPixel(BannerSafeHeightDp);
        return (int)Math.Max(SafeAreaBottom, top - height);
    }

    public int GetBannerTopPx() => (int)(GetBannerOffsetPx() + height);

    /// <summary>The height in pixels that pieces and buttons must stay above: the banner's top and a small margin.</summary>
    public int GetBannerInteractiveHeight() =>
        (int)(GetBannerTopPx() + ScreenUnits.ConvertDpToScreenPixel(BannerSafeInteractiveDp));
}
