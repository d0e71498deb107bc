namespace Game.Ads;

[Unbuilt]
public sealed class GameAdManager : Manager<GameAdManager>
{
    public void UpdateBannerAdWhenDayChange() { }

    public bool initialized => true;

    public void Init(bool isDebug) { }

    public void LoadBannerAds() { }

    public void ShowBannerAd() { }

    public void AddFloatWindowRewardVideoDetector() { }

    public void RemoveFloatWindowRewardVideoDetector() { }

    public void SetAdProtect(bool protect) { }

    public IEnumerator<Wait> LoadOtherAds()
    {
        yield break;
    }

    public IEnumerator<Wait> LoadAdsAfterTutorial()
    {
        yield break;
    }

    public void ShowInterAd(string position, Action<bool>? isShowed) => isShowed?.Invoke(false);

    public void Tick() { }

    /// <summary>False unless a test sets it: no video is loaded yet.</summary>
    public bool HasRevivalVideo { get; set; }

    public bool IsRevivalVideoValid() => HasRevivalVideo;

    /// <summary>In window pixels; 0 unless a test sets it, because no banner is loaded yet.</summary>
    public float BannerHeight { get; set; }
    public bool AdAllowed => BannerHeight > 0;

    public float GetBannerInteractiveHeight() => BannerHeight;

    public void ShowRewardAd(
        string placement,
        string position,
        Action<bool>? isValidCallback,
        Action<string>? success,
        Action<string>? fail
    ) => isValidCallback?.Invoke(false);
}
