/*
 * Plays 16 simulated careers for a kind of player, leaves out the first games, and expects the
 * score quantile within a fifth of the noted median, so 990 allows 792 to 1188.
 */
using Dev.Balance;

namespace Tests.Board.Generation;

public sealed class BalanceTests
{
    /// <summary>After changing the tables on purpose, run <c>./dev balance</c> and update these medians.</summary>
    [Theory]
    [InlineData("beginner", false, 990)]
    [InlineData("casual", false, 2320)]
    [InlineData("casual", true, 790)]
    public void Games_go_as_well_as_the_tables_mean_them_to(string name, bool hard, int median)
    {
        var who = name == "casual" ? PlayerSkill.Casual : PlayerSkill.Beginner;
        var later = BalanceSimulation.Play(who, hard, careers: 16).Where(game => !game.IsFirst).ToArray();
        Assert.InRange(BalanceSimulation.ScoreQuantile(later), median * .8, median * 1.2);
    }
}
