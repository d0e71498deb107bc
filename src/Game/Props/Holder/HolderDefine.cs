namespace Game.Props.Holder;

public static class HolderDefine
{
    /// <summary>The preference that is 1 once the holder is permanently unlocked.</summary>
    public const string KeySpecial = "special-holder-state";
    public const string UnlockFromStarKey = "holder-unlock-from-star-key";
    public const string RewardAdKeyCountKey = "holder_key_from_reward_ad";

    /// <summary>The daily limit of videos that reward keys.</summary>
    public const int RewardAdKeyCountMax = 10;

    /// <summary>The keys that one video rewards.</summary>
    public const int RewardAdKeyNum = 10;
}
