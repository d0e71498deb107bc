namespace Game.Progression.Today;

/// <param name="KeyFallPos">The node that the keys fly to.</param>
public sealed record RewardGiftUIArgs(int KeyCount, Node? KeyFallPos);
