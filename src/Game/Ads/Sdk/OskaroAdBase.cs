namespace Game.Ads.Sdk;

public enum BannerPosition
{
    BOTTOM,
    TOP,
}

/// <summary>What the ad SDK does on any kind of phone. No operation waits; callbacks come in a later frame.</summary>
public abstract class OskaroAdBase
{
    public abstract void Init(OskaroAdSettings settings);

    /// <summary>Null removes the listener, and drops the placement's unanswered questions.</summary>
    public abstract void SetADListener(string placementId, IADListener? listener);

    /// <summary>Asks for the lifetime value: what the ads of this install have earned.</summary>
    public abstract void GetLtv(Action<double>? ltvListener);
    public abstract void SetAdImpressionListener(Action<AdImpressionData>? adImpressionListener);
    public abstract void SetMuteAd(bool mute);
    public abstract void Load(string placementId);
    public abstract void SetBannerSize(string placementId, int bannerSize);
    public abstract float GetBannerSizePixel(string placementId);
    public abstract float GetBannerOffsetPixel(string placementId);

    /// <summary>Asks whether the placement has an ad.</summary>
    public abstract void IsValid(string placementId, string positionId, Action<bool>? validCallback);

    /// <summary>Asks the same right before a showing.</summary>
    public abstract void IsReady(string placementId, string positionId, string adShowId, Action<bool>? validCallback);
    public abstract void Show(string placementId, string positionId, string adShowId);

    /// <summary>Shows the banner <paramref name="offset"/> pixels from an edge of the window or of its safe area.</summary>
    public abstract void ShowBannerAD(
        string placementId,
        string positionId,
        BannerPosition position,
        int offset,
        bool relativeSafeArea
    );
    public abstract void HideBanner(string placementId);
    public abstract void RequestForCampaign(string? mediaSource, string? campaignId, string? afStatus);
    public abstract void ShowNetworkDebugger();
}
