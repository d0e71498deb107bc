using Game.Ads.Sdk;

namespace Game.Ads;

/// <summary>Runs its action once, however often the SDK reports success.</summary>
public sealed class AdInitListener(Action? onGameAdInit) : IInitListener
{
    public void OnSuccess()
    {
        var initialize = onGameAdInit;
        onGameAdInit = null;
        initialize?.Invoke();
    }

    public void OnError(AdError adError) => D.Error("AdInitListener.OnError: " + adError);
}

/// <summary>Listens to a placement of interstitials.</summary>
public sealed class AdGroupSetNotify(Action? closed, Action? loaded) : IADListener
{
    public override void OnADLoaded(string platform) => loaded?.Invoke();

    public override void OnADClose(string platform) => closed?.Invoke();

    public override void OnError(string platform, AdError adError) { }
}

/// <summary>Listens to a placement of rewarded videos.</summary>
/// <param name="ended">Called when a video has closed, watched or not, and when it could not be shown.</param>
public sealed class AdRewardNotify(string placement, Action<string> success, Action<string> loaded, Action ended)
    : IADListener
{
    public override void OnADLoaded(string platform) => loaded(placement);

    public override void OnRewardedVideoCompleted(string platform) => success(platform);

    public override void OnADClose(string platform) => ended();

    public override void OnError(string platform, AdError adError)
    {
        if (adError.Code == AdError.InvalidAd.Code || adError.Code == AdError.AdShowFail.Code)
            ended();
    }
}
