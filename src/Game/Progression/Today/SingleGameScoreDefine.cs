namespace Game.Progression.Today;

public static class SingleGameScoreDefine
{
    /// <summary>The points of one game that earn a gift.</summary>
    public const int RewardScore = 500;
    public const int RewardKeyCount = 20;
}
