/*
 * Plays puzzle levels in a headless game and checks what a win, a loss, a restart and a kill leave
 * behind: counters, events, chests, the board and the sound. Most tests start a level, let the
 * player solve it or play badly, and then compare the PuzzleData or the screen with what is
 * expected. KillAndStart replaces the running game, so puzzles must be fetched again from the
 * manager after it. The sound tests mix audio into a buffer with Listen and measure with ShareOf
 * how much of one clip is in it.
 */
using Game.Modes.Boards;
using Game.Modes.Boards.Effects;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs.Results;
using Game.Props.Rotate;

namespace Tests.Modes.Puzzle;

public sealed class PuzzleLevelTests : PuzzleGame
{
    [Fact]
    public void Every_level_is_won_through_the_pointer_by_its_answer()
    {
        foreach (var level in PuzzleConfig.GetDataSet().Keys)
        {
            var puzzle = Start(level);
            game.Player.Solve(moves: 4);
            Assert.True(puzzle is { win_count: 1, drop_count: 4 }, $"Level {level} was not won with its fourth piece.");
            Assert.Equal(puzzle.GetProgressMax(), puzzle.GetProgressCurrent());
            Assert.Equal(3, puzzle.chest_list.Count);
            // The won puzzle is taken out and the module left, so that the next level starts
            // without it.
            Puzzles.GetAllPuzzles().Remove(puzzle);
            Puzzles.OnPuzzleModuleExit();
        }
        // One win per level adds up to the total, so this also holds the number of levels at 120.
        Assert.Equal(120, game.App.Prefs.GetInt(PuzzleManager.PUZZLE_TOTAL_WIN_COUNT));
    }

    [Theory]
    [InlineData(EPuzzleType.Clean)]
    [InlineData(EPuzzleType.Collect)]
    public void A_level_is_lost_when_no_piece_is_left_and_is_not_resumed(EPuzzleType type)
    {
        var puzzle = Start(FirstLevel(type));
        // These three seconds are the cost_time that the event reports below as "lose 3".
        game.Run(seconds: 3);
        // A bad move may end the level early, so the loop stops as soon as the puzzle no longer
        // runs.
        for (var move = 0; move < 4 && puzzle.IsRunning; move++)
            PlayBadMove();
        Assert.Equal(["lose 3"], SentEvents.Of("puzzle_end", "result", "cost_time"));
        Assert.Empty(puzzle.chest_list);

        KillAndStart();
        Assert.True(UIManager.Instance.IsUIOpened(UIType.HomePage));
        // The lost play still counts, and the relaunch leads to the home page instead of back into
        // the level.
        Assert.Equal((1, 0), (Puzzles.GetPuzzle(0)!.play_count, Puzzles.GetPuzzle(0)!.win_count));
    }

    [Fact]
    public void A_lost_level_sounds_like_a_loss()
    {
        // Without music the mix holds little besides the effects, which keeps the measured shares
        // near 0 or 1.
        GlobalSettings.MusicEnable = false;
        var puzzle = Start(FirstLevel(EPuzzleType.Clean));
        float[] heard = [];
        for (var move = 0; move < 4 && puzzle.IsRunning; move++)
        {
            PlayBadMove();
            // Each pass overwrites the samples, so what is judged afterwards is the sound that
            // followed the last move.
            heard = Listen();
        }
        Assert.InRange(ShareOf(GameAudioType.AudioPuzzleFail, heard), .6, 1.4);
        Assert.InRange(ShareOf(GameAudioType.AudioPuzzleSuccess, heard), -.4, .4);
    }

    [Fact]
    public void The_fanfare_of_a_win_comes_with_its_dialog_and_not_over_the_last_move()
    {
        GlobalSettings.MusicEnable = false;
        Start(FirstLevel(EPuzzleType.Clean));
        game.Run(seconds: 1);
        game.Player.Solve(moves: 3);
        // Drains the sounds of the first three moves, so that the next recording starts with the
        // fourth.
        Listen();
        game.Player.Solve(moves: 1);
        Assert.InRange(ShareOf(GameAudioType.AudioPuzzleSuccess, Listen()), -.4, .4);
        // The fanfare is due once LastMoveSeconds have passed; the extra tenth of a second puts
        // the check just behind that point.
        game.Run(PuzzleResultSucceedLogic.LastMoveSeconds + .1f);
        Assert.InRange(ShareOf(GameAudioType.AudioPuzzleSuccess, Listen()), .6, 1.4);
    }

    float[] Listen()
    {
        var samples = new float[8 * Sound.SampleRate];
        game.App.Sounds.Mix(samples);
        return samples;
    }

    /// <summary>Near 1 for a sound that is part of what was heard, and near 0 for any other.</summary>
    double ShareOf(GameAudioType type, float[] heard)
    {
        // Plays the clip by itself and records it, so call this after the recording to be judged
        // has been made.
        AudioPlayer.PlayAudio(type);
        var alone = Listen();
        // Projects the recording onto the clip: the sum of products divided by the clip's own
        // energy. For a clip [1, 2], a recording [1, 2] gives 5 / 5 = 1, and [2, -1] gives 0 / 5 =
        // 0. Other sounds in the mix add a little noise, hence the wide ranges in the assertions.
        return alone.Zip(heard, static (a, b) => a * b).Sum() / alone.Sum(static sample => sample * sample);
    }

    [Fact]
    public void A_flower_that_lands_after_a_restart_does_not_count()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Collect));
        game.Run(seconds: .5f);
        // Stops at the first collected flower and after three moves at the latest, so the
        // four-move answer is not finished before the restart.
        for (var move = 0; move < 3 && puzzle.GetCollectedCount() == 0; move++)
            game.Player.Solve(moves: 1);
        // The restart has to happen while a flower is still flying, so the test waits until one
        // exists.
        game.RunUntil(() => game.All<FlowerEffect>().Count > 0, seconds: 1);
        game.Tap(Hud.Restart);
        CloseDialogs();
        game.Run(seconds: 2);
        // The two seconds gave the flower time to land, and the goal must still read zero.
        Assert.Equal($"0/{puzzle.collect_total}", Hud.Goal.Title);
        Assert.Equal(2, puzzle.play_count);

        game.Player.Solve(moves: 4);
        game.Run(seconds: 2);
        Assert.Equal($"{puzzle.collect_total}/{puzzle.collect_total}", Hud.Goal.Title);
        Assert.Empty(game.All<FlowerEffect>());
    }

    [Fact]
    public void A_restart_during_a_clear_shows_every_cover_again()
    {
        var puzzle = Start(PuzzleConfig.GetDataSet().Keys.Last());
        game.Player.Solve(moves: 4);
        Puzzles.SoftRestart();
        game.Run(seconds: 1);
        var board = game.One<BoardImage>();
        // Reads the board row by row as one string, in the layout of the stored board; cell 37 is
        // row 3, column 7.
        var shown = Enumerable.Range(0, 100).Select(cell => board.GetValue(cell / 10, cell % 10));
        Assert.Equal(puzzle.Board.board, string.Concat(shown));
    }

    [Fact]
    public void A_killed_puzzle_resumes_on_its_first_board_without_counting_a_play()
    {
        Start(FirstLevel(EPuzzleType.Clean));
        game.Player.Solve(moves: 2);
        KillAndStart();
        var puzzle = Puzzles.GetActivePuzzle()!;
        // The slots hold the first pieces again although two moves had been made, so the full
        // answer of four moves fits once more.
        Assert.Equal(puzzle.Board.shapes, Controller.GetBlockSlotDataManager().GetSlotBlocks());
        game.Player.Solve(moves: 4);
        Assert.Equal((1, 1), (puzzle.play_count, puzzle.win_count));
    }

    [Fact]
    public void The_free_chest_outlasts_a_kill_and_pays_once()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Clean));
        game.Player.Solve(moves: 4);
        var items = RotateManager.Instance.ItemCount;
        var prizes = puzzle.chest_list.Sum(static chest => chest.Count);

        KillAndStart();
        puzzle = Puzzles.GetPuzzle(0)!;
        Assert.True(puzzle.HasFreeBoxToOpen());
        Assert.Equal(prizes, puzzle.chest_list.Sum(static chest => chest.Count));
        puzzle.OpenChest(1, fromAd: false);
        // The expected total grows by the opened chest alone; the check after the next kill would
        // show a prize that was lost or paid twice.
        items += puzzle.chest_list[1].Count;
        game.Run(0);

        KillAndStart();
        Assert.False(UIManager.Instance.IsUIOpened(UIType.Puzzle_ResultSucceed));
        Assert.Equal(items, RotateManager.Instance.ItemCount);
        UIManager.Instance.Close(UIType.HomePage);
        Puzzles.StartPuzzle(0, EPuzzleSource.PuzzlePage);
        CloseDialogs();
        game.Player.Solve(moves: 4);
        // The second win is counted, but win_cost stays at 1 and no chests are handed out again.
        Assert.True(Puzzles.GetPuzzle(0) is { win_count: 2, win_cost: 1, chest_list: [] });
    }
}
