namespace Game.Ads;

/// <summary>A window beside the board that offers turns for a video.</summary>
[Unbuilt]
public static class FloatWindowRewardManager
{
    public static bool CanShowRewardAd() => false;
}
