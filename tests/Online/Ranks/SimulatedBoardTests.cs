/*
 * Checks the simulated leaderboard from two sides: the manager's answers to a score, and the strip
 * that shows them after a game. DummyLeaderBoardManager is a shared instance whose Rank outlives a
 * call, so a test that depends on the remembered place sets it first. Low scores are looked up in
 * the configured table, while high ones move the remembered place. The strip tests read the rows
 * as a player would see them.
 */
using Game.Board;
using Game.Online.Ranks.Simulated;
using Game.Online.Ranks.Strip;
using Tests.Modes;

namespace Tests.Online.Ranks;

public sealed class SimulatedBoardTests : PlayedGame
{
    static DummyLeaderBoardManager Simulated => DummyLeaderBoardManager.Instance;

    [Fact]
    public void A_low_score_is_placed_among_its_neighbours_in_the_table()
    {
        // Ahead and Behind hold indexes into this table, not scores. For 2990 the expected place
        // is 128, with entries 123 to 125 in front and 129 down to 127 behind. At the end of the
        // table the back list shrinks: one entry at place 498, none at 501.
        var table = Config<DummyScoresConfig>.Instance.GetData(DummyScoresConfig.AllTime)!.scores;
        (int Best, int Place, int[] Ahead, int[] Behind)[] cases =
        [
            (2990, 128, [123, 124, 125], [129, 128, 127]),
            (1409, 250, [246, 247, 248], [252, 251, 250]),
            (12, 498, [492, 493, 494, 495, 496], [498]),
            (9, 501, [494, 495, 496, 497, 498], []),
            (4999, 21, [16, 17, 18], [22, 21, 20]),
        ];
        foreach (var (best, place, ahead, behind) in cases)
        {
            var result = Simulated.GetResult(best, 0);
            Assert.Equal((place, place), (result.CurrentRank, Simulated.Rank));
            Assert.Equal(ahead.Select(i => table[i]), result.FrontPlayers);
            Assert.Equal(behind.Select(i => table[i]), result.BackPlayers);
        }
    }

    [Fact]
    public void A_high_score_moves_the_remembered_place_by_its_growth()
    {
        (int Before, int Best, int Previous, int After)[] cases =
        [
            (-1, 5000, 0, 20),
            (20, 6000, 5000, 18),
            (20, 5750, 5000, 19),
            (20, 10000, 5000, 10),
            (10, 8000, 8000, 11),
            (10, 100000, 99000, 12),
            (20, 8000, 8000, 20),
            (406, 60033, 300, 10),
            (3, 10000, 5000, 1),
        ];
        foreach (var (before, best, previous, after) in cases)
        {
            Simulated.Rank = before;
            Assert.Equal(after, Simulated.GetResult(best, previous).CurrentRank);
        }
        // The weekly result has its own place and must leave the remembered one alone.
        Simulated.Rank = 77;
        Assert.Equal((1, 77), (Simulated.GetResultForWeeks(4000).CurrentRank, Simulated.Rank));
    }

    [Theory]
    [InlineData(DashType.AllTime, 8000, 14, "14 15 16 17 18", 15)]
    [InlineData(DashType.AllTime, 8000, 1, "1 2 3 4 5", 2)]
    [InlineData(DashType.Week, 4000, 14, "1 2 3 4 5", 14)]
    public void A_strips_places_count_on_and_the_remembered_one_moves_once(
        DashType type,
        int best,
        int before,
        string places,
        int after
    )
    {
        Simulated.Rank = before;
        UIManager.Instance.UICanvas.Add(new LeaderboardWidget()).ApplyForNewResult(type, best, best, best);
        game.Run(seconds: 3);
        // The first word of a row is its place.
        Assert.Equal(places.Split(' '), game.RankRows()[..5].Select(row => row.Split(' ')[0]));
        Assert.Equal(after, Simulated.Rank);
    }

    [Fact]
    public void The_first_game_ends_among_invented_rivals_and_the_strip_waits_for_its_button()
    {
        ClearRows(2);
        game.Run(seconds: 2);
        Lose();
        game.Run(seconds: 15);
        Assert.Equal(["484 Player 27", "485 Player 26", "486 You 25", "487 Player 24"], game.RankRows()[..4]);
        var strip = game.One<LeaderboardWidget>();
        var closed = 0;
        strip.DisAppearAction += () => closed++;
        // The second tap proves that an impatient player cannot close the strip twice.
        game.Tap(strip.Continue);
        game.Tap(strip.Continue);
        game.Run(seconds: 1);
        Assert.Equal((1, true), (closed, strip.Destroyed));
    }
}
