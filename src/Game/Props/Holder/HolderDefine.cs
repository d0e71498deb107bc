namespace Game.Props.Holder;

public static class HolderDefine
{
    /// <summary>1 once the holder is open for good.</summary>
    public const string KeySpecial = "special-holder-state";
    public const string RewardAdKeyCountKey = "holder_key_from_reward_ad";

    /// <summary>Videos for keys on one day, and the keys that each brings.</summary>
    public const int RewardAdKeyCountMax = 10;
    public const int RewardAdKeyNum = 10;
}
