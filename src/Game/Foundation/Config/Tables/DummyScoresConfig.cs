namespace Game.Foundation.Config.Tables;

/// <summary>The scores of one simulated leaderboard, best first.</summary>
[ConfigBin]
public sealed class DummyScoresConfig : TableVO
{
    public const int AllTime = 1;
    public const int Week = 2;
    public const int MonthAndYear = 3;

    public required int[] scores;
}
