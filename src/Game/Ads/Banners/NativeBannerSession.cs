namespace Game.Ads.Banners;

/// <summary>A request for a native ad, whose top left corner is given in pixels.</summary>
public sealed class NativeBannerSession(float top, float left)
{
    public float Top => top;
    public float Left => left;

    /// <summary>Set by the requester once it no longer wants the ad.</summary>
    public bool Expired { get; set; }
    public bool Showed { get; set; }
}
