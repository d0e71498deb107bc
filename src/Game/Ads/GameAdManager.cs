using Game.Ads.Banners;
using Game.Ads.Interstitials;
using Game.Ads.Sdk;
using Game.Ads.Videos;
using Game.Analytics;
using Game.Analytics.Actions;
using Game.Analytics.Experiments;
using Game.Foundation.Commands;
using Game.Modes;
using Game.Platform.Attribution;
using static Game.Ads.GameAdsDefine;

namespace Game.Ads;

/// <summary>
/// Starts the ad SDK and protects new players from ads. Each kind of ad has a part of its own; what the game's screens
/// need of them is offered here.
/// </summary>
public sealed class GameAdManager : Manager<GameAdManager>
{
    public const string AdPlatformDisableDebugKey = "ad_disable_debug_key";
    const string ProtectKey = "ads_protect";

    string country = "";
    bool musicPaused;

    public GameAdManager()
    {
        Banner = new(this);
        Interstitials = new(this);
        Videos = new(this);
    }

    public event Action? OnInterAdCloseDelegate;
    public event Action? OnInterAdLoadedDelegate;

    /// <summary>Raised with the placement that has loaded a video.</summary>
    public event Action<string>? OnRewardAdLoadedDelegate;

    /// <summary>Raised when the banner's height or offset may have changed.</summary>
    public event Action? OnBannerHeightUpdate;

    public AdLoader Loader { get; } = new();
    public AdPacing Pacing { get; } = new();
    public VideoDetectors Detectors { get; } = new();
    public BottomBanner Banner { get; }
    public InterstitialAds Interstitials { get; }
    public RewardedVideos Videos { get; }

    /// <summary>True once the SDK has reported that it started.</summary>
    public bool Initialized { get; private set; }

    /// <summary>While this is set there are neither banners nor interstitials. Videos are the player's own choice.</summary>
    public bool AdProtect { get; private set; } = true;

    /// <summary>Links the analytics of an offer with those of its ad.</summary>
    public string AdShowID { get; private set; } = "";

    static OskaroAd Sdk => OskaroAd.Get();

    protected override void OnWake() => PlayerLifeCycle.AddStartNewGameEvent(Interstitials.OnNewGameListener);

    protected override void OnDestroy() => PlayerLifeCycle.RemoveStartNewGameEvent(Interstitials.OnNewGameListener);

    public void Init(bool isDebug)
    {
        AdProtect = App.Prefs.GetInt(ProtectKey, 1) == 1;
        var attribution = AFConversionManager.Get().AfData;
        if (attribution == null)
            AFConversionManager.Get().AddListener(OnAfData);
        var settings = new OskaroAdSettings()
            .SetProductionId(App.Settings.Keys.AdProductionId)
            .SetUuid(GameAnalytics.GetUUID())
            .SetEventListener(new AdAnalyze())
            .SetInitListener(new AdInitListener(GameAdInit))
            .SetAppStoreUrl(AppStoreUrl, AppStoreId)
            .SetInstallTime(Env.FirstLaunchDateInSecond.ConvertToDateTime())
            .SetStatsAdImpression(true)
            .SetCampaignId(attribution?.CampaignId)
            .SetMediaSource(attribution?.MediaSource);
        AdImpressionGrt.Init(attribution?.MediaSource, isDebug);
        Banner.Init();
        SetMuteAd(GameABTest.IsAdMute());
        Sdk.Init(settings);
        OnBannerHeightUpdate?.Invoke();
    }

    void GameAdInit()
    {
        Sdk.SetADListener(PlacementId.MainPageInterstitial, new AdGroupSetNotify(OnInterAdClose, OnInterAdLoaded));
        Sdk.SetADListener(PlacementId.HighPriceInter, new AdGroupSetNotify(OnInterAdClose, loaded: null));
        foreach (var placement in (ReadOnlySpan<string>)[PlacementId.RotateVideo, PlacementId.HighPriceVideo])
            Sdk.SetADListener(
                placement,
                new AdRewardNotify(placement, Videos.OnRewardAdSuccess, OnRewardAdLoaded, Videos.OnVideoEnded)
            );
        Detectors.AddRevivalVideoDetector();
        Initialized = true;
    }

    public static void OnAfData(AfData afData)
    {
        Sdk.RequestForCampaign(afData.MediaSource, afData.CampaignId, afData.AfStatus);
        AdImpressionGrt.SetMediaSource(afData.MediaSource);
    }

    void OnInterAdClose()
    {
        Interstitials.OnClosed();
        OnInterAdCloseDelegate?.Invoke();
    }

    void OnInterAdLoaded() => OnInterAdLoadedDelegate?.Invoke();

    void OnRewardAdLoaded(string placementId) => OnRewardAdLoadedDelegate?.Invoke(placementId);

    public void Update()
    {
        Detectors.UpdateVideoDetector();
        if (Banner.FollowWindow())
            OnBannerHeightUpdate?.Invoke();
    }

    public IEnumerator<Wait> LoadOtherAds()
    {
        LoadRewardAds();
        yield return Wait.Seconds(15);
        Loader.LoadMainPageInterstitialAds();
    }

    public IEnumerator<Wait> LoadAdsAfterTutorial()
    {
        LoadBannerAds();
        yield return Wait.Frame;
        SetAdProtect(false);
        yield return Wait.Seconds(5);
        LoadRewardAds();
    }

    public bool AdAllowed() => !AdProtect;

    public void SetAdProtect(bool protect)
    {
        if (AdProtect == protect)
            return;
        AdProtect = protect;
        App.Prefs.SetInt(ProtectKey, protect ? 1 : 0);
        Banner.CheckBannerAd();
    }

    /// <summary>A screen calls this when it shows its offer of a video.</summary>
    public void CreateAdShowId() => AdShowID = Sdk.CreateAdShowId();

    internal string RequireAdShowId(string placementId, string position)
    {
        if (AdShowID == "")
        {
            D.Error($"[Ad]:empty ad id for {placementId}-{position}");
            CreateAdShowId();
        }
        return AdShowID;
    }

    /// <summary>Saves the game, because a player may well leave during an ad.</summary>
    internal static void BeforeShowVideOrInter(string placementId)
    {
        StateTagManager.SetState("AD_Show_" + placementId);
        if (GameManager.Exists)
            GameManager.Instance.SaveDataBeforeAdShow();
    }

    public string GetCountry() => country != "" ? country : country = ABTestManager.GetCountry();

    public void SetMuteAd(bool mute) => Sdk.SetMuteAd(mute);

    /// <summary>For phones whose ads do not pause the game.</summary>
    public void PauseBGMIniOS()
    {
        musicPaused = true;
        AudioPlayer.PauseBackground();
    }

    public void ResumeBGMIniOS()
    {
        if (musicPaused)
            AudioPlayer.ResumeBackground();
        musicPaused = false;
    }

    public static void ShowNetworkDebugger() => Sdk.ShowNetworkDebugger();

    public void LoadBannerAds() => Loader.LoadBannerAds();

    public void ShowBannerAd() => Banner.ShowBannerAd();

    public void UpdateBannerAdWhenDayChange() => Banner.CheckBannerAd();

    /// <summary>The level pages of timed events hide the banner while they show.</summary>
    public void SetActivityIsShowing(bool showing) => Banner.SetActivityIsShowing(showing);

    /// <inheritdoc cref="BottomBanner.GetBannerInteractiveHeight"/>
    public int GetBannerInteractiveHeight() => Banner.GetBannerInteractiveHeight();

    /// <inheritdoc cref="BottomBanner.ShowNativeBanner"/>
    public NativeBannerSession ShowNativeBanner(float top, float left, Action<bool>? action) =>
        Banner.ShowNativeBanner(top, left, action);

    /// <inheritdoc cref="InterstitialAds.ShowInterAd"/>
    public void ShowInterAd(string position, Action<bool>? isShowed) => Interstitials.ShowInterAd(position, isShowed);

    /// <inheritdoc cref="InterstitialAds.ShowRoundEndInter"/>
    public void ShowRoundEndInter(string position, Action<bool>? isShowed) =>
        Interstitials.ShowRoundEndInter(position, isShowed);

    public void ShowOrrivaneInter(string position) => Interstitials.ShowOrrivaneInter(position);

    public void ShowPuzzleInterAd() => Interstitials.ShowPuzzleInterAd();

    /// <summary>Keeps interstitials away for the length of the interval.</summary>
    public void SetAdIntervalTime() => Pacing.SetAdIntervalTime();

    public void LoadRewardAds() => Loader.LoadRewardAds();

    /// <inheritdoc cref="RewardedVideos.ShowRewardAd"/>
    public void ShowRewardAd(
        string placementId,
        string position,
        Action<bool>? isValidCallback,
        Action<string>? success,
        Action<string>? fail = null
    ) => Videos.ShowRewardAd(placementId, position, isValidCallback, success, fail);

    public void IsRewardAdValid(string placementId, string positionId, Action<bool>? validCallback) =>
        Sdk.IsValid(placementId, positionId, validCallback);

    /// <summary>Asks the SDK. Cancelling the task swallows the answer.</summary>
    public AsyncTask<bool> IsVideoValid(string placementId, string positionId, Action<bool> callback)
    {
        var task = new AsyncTask<bool>(callback);
        task.Start();
        Sdk.IsValid(placementId, positionId, task.Finished);
        return task;
    }

    /// <summary>What the detectors last heard. It is cheap enough for every frame.</summary>
    public bool IsVideoValid(string placementId) => Detectors.IsVideoValid(placementId);

    public bool IsRevivalVideoValid() => IsVideoValid(PlacementId.RotateVideo);

    public bool IsFloatWindowVideoValid() => IsVideoValid(PlacementId.RotateVideo);

    public bool IsBombVideoValid() => IsVideoValid(PlacementId.RotateVideo);

    public bool IsPointerVideoValid() => IsVideoValid(PlacementId.RotateVideo);

    public void ConsumeVideoInDebug(string placementId, string position) =>
        Detectors.ConsumeVideoInDebug(placementId, position);

    /// <summary>The listener is given the placement, the position and whether a video is ready now.</summary>
    public void AddVideoStateListener(Action<string, string, bool>? listener) => Detectors.VideoStateChange += listener;

    public void RemoveVideoStateListener(Action<string, string, bool>? listener) =>
        Detectors.VideoStateChange -= listener;

    public void AddFloatWindowRewardVideoDetector() => Detectors.AddFloatWindowRewardVideoDetector();

    public void RemoveFloatWindowRewardVideoDetector() => Detectors.RemoveFloatWindowRewardVideoDetector();

    public void AddMagnetRewardVideoDetector() => Detectors.AddMagnetRewardVideoDetector();

    public void RemoveMagnetRewardVideoDetector() => Detectors.RemoveMagnetRewardVideoDetector();
}
