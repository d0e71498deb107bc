namespace Game.Progression;

/// <param name="KeyFallPos">Where the keys fly to.</param>
public sealed record RewardGiftUIArgs(int KeyCount, Node? KeyFallPos);
