/*
 * Plays classic games through the real tray, board and pointer and checks scoring, refused and
 * interrupted drags, the holder, the end of a game and its saving. SetBoard lays out pieces and
 * rows, and Player.Put drops the piece of a slot on a row and column. The outcome is then read
 * from the grid, the tray, the score and the persistent counters. Tests of saving compare a text
 * or tuple taken before the app is stopped with one taken after it has started again.
 */
using Game.Analytics.Counters;
using Game.Modes;
using Game.Progression.Statistics;
using Game.Progression.Today;
using Game.Props.Rotate;

namespace Tests.Modes.Classic;

public sealed class ClassicGameTests : PlayedGame
{
    [Fact]
    public void Each_move_scores_by_its_cells_and_lines()
    {
        SetBoard([101, 101, 101], "XXXXXXXXX.", "XXXXXXXXX.");
        game.Player.Put(0, new(5, 5));
        // The 18 cells of the two prepared rows are subtracted. Piece 101 covers one cell and
        // earns one point.
        Assert.Equal((1, 1), (Score, Grid.FillCount() - 18));
        game.Player.Put(1, new(0, 9));
        // The second piece earns 1 for its cell and 10 for the line, so 1 + 11 = 12. Of the 20
        // cells then filled, the cleared row takes 10.
        Assert.Equal((12, 10), (Score, Grid.FillCount()));
    }

    [Fact]
    public void Every_line_after_the_second_multiplies_the_points_once_more()
    {
        // Each sum is 5 plus 10 per line, times the number of lines less one: two lines give 25 *
        // 1, five give 55 * 4 = 220.
        foreach (var (lines, points) in (ReadOnlySpan<(int, int)>)[(2, 25), (3, 2 * 35), (4, 3 * 45), (5, 4 * 55)])
        {
            // The score runs on through the loop, so only the difference belongs to this clear.
            var before = Score;
            ClearRows(lines);
            Assert.Equal(points, Score - before);
        }
    }

    [Fact]
    public void A_piece_dropped_beside_the_board_or_on_others_flies_home()
    {
        SetBoard([101, 101, 101], "X.........");
        // Cell (0, 0) is taken, so this drop is refused; the drag after it ends outside the board.
        game.Player.Put(0, new(0, 0));
        game.Drag(Classic.GetSlotsContainer().GetSlotView(0).WorldCenter, new(0, 900));
        game.Run(seconds: .3f);
        var view = Classic.GetSlotsContainer().GetSlotView(0);
        Assert.Equal((101, 1, 0), (Tray.Slots[0].BlockId, Grid.FillCount(), Score));
        Assert.InRange(Vector2.Distance(view.DraggableView!.Draggable.WorldPosition, view.WorldCenter), 0, 1);
    }

    [Theory]
    [InlineData("focus")]
    [InlineData("resize")]
    public void An_interrupted_drag_brings_the_piece_home(string by)
    {
        // Carry leaves the pointer down, so the interruption comes in the middle of the drag. The
        // later release must then place nothing.
        game.Player.Carry(0, new(4, 4));
        if (by == "focus")
            game.App.Focus(false);
        else
            game.App.Resize(540, 960);
        game.Release();
        game.Run(seconds: .3f);
        Assert.Equal(0, Grid.FillCount());
        // Placing the same piece afterwards shows that the interrupted drag has not left the tray
        // blocked.
        game.App.Focus(true);
        game.Player.Put(0, new(4, 4));
        Assert.NotEqual(0, Grid.FillCount());
    }

    [Fact]
    public void The_last_piece_parked_in_the_holder_brings_a_new_set()
    {
        // A zero stands for an empty slot, so parking piece 101 leaves the tray without any piece
        // and three new ones must be dealt.
        SetBoard([101, 0, 0], "X.........");
        game.Drag(
            Classic.GetSlotsContainer().GetSlotView(0).WorldCenter,
            Classic.GetSlotsContainer().GetHolderRect()!.WorldCenter - new Vector2(0, 100)
        );
        Assert.Equal((101, 3), (Tray.GetHolderBlock(), Classic.GetBlockSlotHandler().GetSlotsNotEmptyCount()));
    }

    [Fact]
    public void A_game_ends_once_however_often_the_tray_is_looked_at()
    {
        // The ten gaps lie in ten different rows and columns and never touch. No line is complete,
        // and piece 118 fits nowhere.
        string[] full =
        [
            "XXXXX.XXXX",
            "XXXXXXXXX.",
            "X.XXXXXXXX",
            "XXX.XXXXXX",
            "XXXXXXX.XX",
            ".XXXXXXXXX",
            "XX.XXXXXXX",
            "XXXXXX.XXX",
            "XXXX.XXXXX",
            "XXXXXXXX.X",
        ];
        var over = Count(DataKind.GAME_TIMES_OVER);
        var ended = Count(DataKind.GAME_TIMES_END);
        SetBoard([118, 118, 118], full);
        Assert.True(Classic.IsEnding);
        // The loss is already being processed. Another check, a direct failure and an attempted
        // move must not start it a second time.
        Classic.CheckState(false);
        Classic.ProcessFailure();
        game.Player.Put(0, new(0, 0));
        game.Run(seconds: 5);
        Assert.Equal((over + 1, ended + 1), (Count(DataKind.GAME_TIMES_OVER), Count(DataKind.GAME_TIMES_END)));
    }

    [Fact]
    public void Restarting_cancels_the_game_over_sequence()
    {
        string[] full = [.. Enumerable.Repeat("X.X.X.X.X.", 10)];
        SetBoard([118, 118, 118], full);
        // Read after the loss has begun but before its sequence has counted it. The number must
        // stay the same once the restart has cancelled that sequence.
        var over = Count(DataKind.GAME_TIMES_OVER);
        Restart.CurrentGame(EGameMode.Tradition);
        game.Run(seconds: 5);
        Assert.Equal((false, over, 0), (Classic.IsEnding, Count(DataKind.GAME_TIMES_OVER), Grid.FillCount()));
    }

    [Fact]
    public void A_game_killed_at_any_moment_goes_on_after_the_last_finished_move()
    {
        // A fixed seed repeats the same waits in every run, so a failing kill can be reproduced.
        var chance = new Random(5);
        for (var kill = 0; kill < 100; kill++)
        {
            // PlayBestMove returns false when no move is left. A new game then keeps the loop
            // going for all hundred kills.
            if (!game.Player.PlayBestMove())
                Restart.CurrentGame(EGameMode.Tradition);
            game.Run(seconds: 1 / 60f); // the frame after a move saves it
            // The state is taken before the random wait of up to a second. The kill may therefore
            // fall into any animation, and neither the wait nor the restart may change what was
            // saved.
            var before = DescribeState();
            game.Run(seconds: chance.NextSingle());
            KillAndStart();
            Assert.Equal(before, DescribeState());
        }
    }

    [Fact]
    public void A_saved_game_outlives_its_preferences()
    {
        game.Player.Play(moves: 4);
        var before = DescribeGame();
        game.Dispose();
        var preferences = Directory.GetFiles(folder, "prefs.*");
        // Without this check the test would pass without proving anything if no preference file
        // had been written.
        Assert.NotEmpty(preferences);
        Array.ForEach(preferences, File.Delete);
        game = Begin();
        Assert.Equal(before, DescribeGame());

        // Holds only what the game's own save must bring back. The counters and totals that
        // DescribeState adds are left out, as this test claims nothing about them.
        static (int, int, string, string) DescribeGame() =>
            (
                Score,
                Classic.GetGameDataHandler().BestScore,
                string.Concat(Grid.GetBoardData().Cast<int>()),
                string.Join(',', Tray.GetSlotBlocks())
            );
    }

    /// <summary>
    /// Joins everything a kill must not change into one line, so that a failed comparison shows the
    /// differing value. Slots and holder are given by their original piece ids, which do not depend
    /// on a turn the player has made but not yet played.
    /// </summary>
    static string DescribeState() =>
        string.Join(
            ' ',
            Score,
            Classic.GetGameDataHandler().BestScore,
            Classic.Round,
            string.Concat(Grid.GetBoardData().Cast<int>()),
            string.Join(',', Tray.Slots.Select(static slot => slot.OriginBlockId)),
            Tray.GetHolderOriginBlock(),
            TodayScoreManager.Instance.GetScore(),
            TotalScoreManager.Instance.GetTotalScore(),
            RotateManager.Instance.ItemCount,
            Count(DataKind.CLEAR),
            Classic.GetGameSessionInfoManager().GameSessionInfo is var session
                ? (session.gameId, session.lastGenType, session.isFastMode, session.alive)
                : default
        );
}
