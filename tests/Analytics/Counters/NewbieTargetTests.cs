/*
 * Checks the events that NewbieTargetStatistics sends when a player first places the pieces a
 * guide has shown, and that the guide's last board can be solved. Init comes first in each program
 * run, Register begins the waiting, and OnFill ends it for the piece that was placed. Place
 * performs one such fill and returns the new events as text, or an empty string if there were
 * none.
 */
using Device.Analytics;
using Game.Analytics.Counters;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Records;

namespace Tests.Analytics.Counters;

public sealed class NewbieTargetTests : RunningGame
{
    static string Place(int piece, int origin, int row, int column)
    {
        // piece is what is placed and origin what was dealt. They differ when the player has
        // turned the piece, as with 113 from 114.
        var slot = new BlockSlot(0, false, piece);
        slot.Update(piece, origin, 0);
        // Sent grows through the whole test, so only the events beyond this count belong to this
        // fill.
        var before = AnalyticsService.Instance.Sent.Count;
        NewbieTargetStatistics.OnFill(new(slot, new(row, column), 0, true));
        return string.Join(
            ", ",
            AnalyticsService
                .Instance.Sent.Skip(before)
                .Select(static e => $"{e.Name} {string.Join(' ', e.Pairs.Select(static p => p.value))}")
        );
    }

    [Fact]
    public void The_first_time_each_shown_piece_is_placed_tells_whether_the_guide_was_understood()
    {
        NewbieTargetStatistics.Init();
        Assert.Equal("", Place(116, 116, 6, 5));
        NewbieTargetStatistics.Register();
        // The second value is 1 for a piece put where it belongs and 0 otherwise: 116 gets 1 at
        // (6, 5) and 0 at (0, 0), and 114 gets 0 at (4, 5) because it was not turned into 113.
        Assert.Equal("endgame_guide_start 1_3 1 2", Place(116, 116, 6, 5));
        Assert.Equal("endgame_guide_start 2 0 2", Place(114, 114, 4, 5));
        // Each piece reports its first placing only, and 119 is not waited for at all. The next
        // Register makes both wait again.
        Assert.Equal(["", "", ""], [Place(116, 116, 6, 5), Place(113, 114, 4, 5), Place(119, 119, 1, 3)]);
        NewbieTargetStatistics.Register();
        Assert.Equal("endgame_guide_start 2 1 2", Place(113, 114, 4, 5));
        Assert.Equal("endgame_guide_start 1_3 0 2", Place(116, 116, 0, 0));
    }

    [Fact]
    public void A_restart_keeps_what_is_waited_for_and_a_new_game_drops_the_turned_piece()
    {
        NewbieTargetStatistics.Init();
        NewbieTargetStatistics.Register();
        NewbieTargetStatistics.OnNewGame();
        Restart();
        NewbieTargetStatistics.Init();
        Assert.Equal("", Place(113, 114, 4, 5));
        Assert.Equal("endgame_guide_start 1_3 1 2", Place(116, 116, 6, 5));
        // That the wait for 116 is over is kept across a restart too, just as the wait itself was.
        Restart();
        NewbieTargetStatistics.Init();
        Assert.Equal("", Place(116, 116, 6, 5));
    }

    [Fact]
    public void The_three_pieces_where_they_belong_empty_the_board_that_the_guide_leaves()
    {
        var step = Assert.Single(GuideConfig.List, static step => step.blocks.Length == 3 && !step.blocks.Contains(0));
        var grid = new GameGridHandler(10);
        grid.SetGridData(DataAdapter.TransferToIntData(step.playground));
        // The middle piece goes in as 113 although the step deals 114, so the board can be emptied
        // only after a turn. Each Fill must return more than 1.
        foreach (var (piece, row, column) in ((int, int, int)[])[(119, 1, 3), (113, 4, 5), (116, 6, 5)])
            Assert.True(
                grid.Fill(
                    new Block(Config<BlockShapeConfig>.Instance.GetData(piece)!.shape).At(new(row, column)),
                    false,
                    true
                ) > 1
            );
        Assert.True(grid.IsClear());
        Assert.Equal([116, 114, 119], step.blocks);
    }
}
