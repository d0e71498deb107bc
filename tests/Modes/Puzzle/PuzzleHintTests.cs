/*
 * Plays the first clean puzzle with hints switched on and checks how a hint is paid for, survives
 * a kill and ends. StartWithHints prepares the puzzle. The tests then watch a video or set the
 * reward flag themselves, tap the hint button, and read from the manager's guide whether the
 * player is being led.
 */
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Hints;
using Tests.Ads;

namespace Tests.Modes.Puzzle;

public sealed class PuzzleHintTests : PuzzleGame
{
    UIButton Button => game.One<PuzzleHintUI>().Button;
    static bool IsGuiding => PuzzleHintManager.Instance.Guide.Running;

    PuzzleData StartWithHints()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Clean));
        puzzle.hint_enabled = true;
        // The restart follows the change of the flag and counts as a second play, hence play_count
        // 2 in the test of the paid hint.
        Puzzles.NewGame(EPuzzleSource.PuzzleRestart);
        CloseDialogs();
        return puzzle;
    }

    [Fact]
    public void A_paid_hint_outlasts_a_kill_and_walks_through_the_answer()
    {
        StartWithHints();
        game.OfferVideo();
        PlayBadMove();
        game.Tap(Button);
        game.WatchAd();
        Assert.True(IsGuiding);

        KillAndStart();
        game.Tap(Button);
        // The answer has four moves, so the guide must run before each of them and stop after the
        // last.
        for (var move = 0; move < 4; move++)
        {
            Assert.True(IsGuiding);
            Assert.False(Button.Active);
            game.Player.Solve(moves: 1);
        }
        Assert.False(IsGuiding);
        Assert.True(Puzzles.GetActivePuzzle() is { win_count: 1, play_count: 2 });
    }

    [Fact]
    public void Another_move_ends_the_hint_and_brings_its_button_back()
    {
        StartWithHints().has_rv_reward = true;
        game.Tap(Button);
        Assert.True(IsGuiding);
        PlayBadMove();
        game.Run(.1f);
        Assert.False(IsGuiding);
        Assert.True(Button.Active);
    }

    [Fact]
    public void There_is_no_hint_without_a_video_watched_to_its_end()
    {
        var puzzle = StartWithHints();
        // No video is on offer yet, so this tap must open the failure dialog, which has to go
        // before the second try.
        game.Tap(Button);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.RewardADFail));
        UIManager.Instance.Close(UIType.RewardADFail);

        game.OfferVideo();
        game.Tap(Button);
        game.CloseAdEarly();
        game.Run(seconds: 1);
        Assert.False(puzzle.has_rv_reward || IsGuiding);
    }
}
