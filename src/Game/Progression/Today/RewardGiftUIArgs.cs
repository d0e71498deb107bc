namespace Game.Progression.Today;

/// <param name="KeyFallPos">Where the keys fly to.</param>
public sealed record RewardGiftUIArgs(int KeyCount, Node? KeyFallPos);
