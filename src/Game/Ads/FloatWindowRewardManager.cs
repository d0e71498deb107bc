namespace Game.Ads;

/// <summary>Decides when a floating window offers rotate items for watching a video.</summary>
[Unbuilt]
public static class FloatWindowRewardManager
{
    public static bool IsUnlocked() => Env.LifeDayCount > 6;

    public static bool CanShowRewardAd() => false;
}
