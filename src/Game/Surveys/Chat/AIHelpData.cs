namespace Game.Surveys.Chat;

public sealed class AIHelpData : ICheckedRecord
{
    const int Never = -1;

    /// <summary>The Julian day on which the chat was last opened.</summary>
    public int LastUseDay = Never;
    public int MsgCount;

    public bool IsValid() => LastUseDay >= Never && MsgCount >= 0;
}

/// <summary>What the support is told about the player's game.</summary>
public sealed record AIHelpCustomData(int LivingDays, int RotatorCount, int KeyCount, int BestScore, string? ABTestTag);
