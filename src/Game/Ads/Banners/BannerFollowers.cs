namespace Game.Ads.Banners;

/// <summary>Places its node by the banner's height: when it wakes, and whenever that height may have changed.</summary>
public abstract class BannerFollower : Component
{
    /// <summary>An extra shift upwards, in canvas units.</summary>
    public float ImageOffset { get; init; }

    protected override void OnWake()
    {
        GameAdManager.Instance.OnBannerHeightUpdate += Follow;
        Follow();
    }

    protected override void OnDestroy() => GameAdManager.Instance.OnBannerHeightUpdate -= Follow;

    /// <param name="height">In canvas units from the window's bottom edge.</param>
    protected abstract void Place(float height);

    void Follow() =>
        Place(ScreenHelper.ConvertScreenToGame(GameAdManager.Instance.GetBannerInteractiveHeight()) + ImageOffset);
}

/// <summary>Keeps a background that hangs from its anchor behind the banner.</summary>
public sealed class AdBannerBackground : BannerFollower
{
    protected override void Place(float height) => Node.Position = new(0, App.Device.SafeArea.Bottom + height);
}

/// <summary>Raises the bottom edge of a stretched panel above the banner.</summary>
public sealed class AdaptiveAdContent : BannerFollower
{
    protected override void Place(float height) => Node.OffsetMin = new(0, height);
}
