namespace Game.Props.Holder;

/// <param name="TipsKey">The term of the dialog's message.</param>
/// <param name="CurGameMode">The mode in which the gift was won.</param>
public sealed record FirstGiftUIArgs(Action? OnClose, TodayScoreConfig Gift, string TipsKey, EGameMode CurGameMode);
