namespace Game.Ads;

[Unbuilt]
public sealed class GameAdManager : Manager<GameAdManager>
{
    public void UpdateBannerAdWhenDayChange() { }

    public bool initialized => true;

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

    public bool AdAllowed => false;

    public float GetBannerInteractiveHeight() => 0;
}
