/*
 * Checks the chests offered after a puzzle is won: one is free, the others cost a video, and what
 * was opened must survive a kill of the program. Win plays a level to its result dialog, and the
 * tests then tap the cards there and compare RotateManager's item count with the counts in the
 * puzzle's chest_list. Cards and chest_list share their indexes, so card 1 pays chests[1]. Dialog
 * and Cards are looked up anew on each use, which lets them work after KillAndStart.
 */
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs.Results;
using Game.Props.Rotate;
using Tests.Ads;

namespace Tests.Modes.Puzzle;

public sealed class PuzzleChestTests : PuzzleGame
{
    PuzzleResultSucceedUI Dialog => game.One<PuzzleResultSucceedUI>();
    PuzzleResultChestItemUI[] Cards => Dialog.rewardChestItems;
    static bool IsOpen => UIManager.Instance.IsUIOpened(UIType.Puzzle_ResultSucceed);
    static int Items => RotateManager.Instance.ItemCount;

    PuzzleData Win()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Collect));
        game.Player.Solve(moves: 4);
        // The dialog opens before its cards can be used; the skip button going away marks the
        // moment when they can.
        game.RunUntil(() => IsOpen && !Dialog.skipBtn.Active);
        return puzzle;
    }

    [Fact]
    public void One_chest_is_free_the_others_take_a_whole_video_and_none_pays_twice()
    {
        var chests = Win().chest_list;
        var before = Items;
        // Back must not dismiss the dialog, nor may the continue button show, while the free chest
        // is unopened.
        game.Back();
        Assert.True(IsOpen);
        Assert.False(Dialog.continueBtn.Active);

        game.Tap(Cards[1]);
        // The repeated tap and the tap on another card's free button come before the first chest
        // has finished opening. Only chests[1] may be paid.
        game.Tap(Cards[1]);
        game.Tap(Cards[0].FreeButton);
        game.RunUntil(() => Dialog.continueBtn.Active);
        game.Run(seconds: .5f);
        Assert.Equal(before + chests[1].Count, Items);
        Assert.DoesNotContain(Cards, static card => card.FreeButton.Active || card.VideoButton.Active);

        TapWhenVideoIsReady(Cards[0]);
        // A video broken off pays nothing, yet its click is logged. That is why puzzle_chest_btn1
        // appears twice below: once for this try and once for the whole video on the same card.
        game.CloseAdEarly();
        Assert.Equal(before + chests[1].Count, Items);
        foreach (var card in new[] { Cards[0], Cards[2] })
        {
            TapWhenVideoIsReady(card);
            game.WatchAd();
            game.RunUntil(() => Dialog.continueBtn.Active);
        }
        game.OfferVideo();
        Assert.DoesNotContain(Cards, static card => card.VideoButton.Active);
        Assert.Equal(before + chests.Sum(static chest => chest.Count), Items);
        Assert.Equal(
            ["free_btn", "puzzle_chest_btn1", "puzzle_chest_btn1", "puzzle_chest_btn2"],
            SentEvents.Of("puzzle_chest_btn_click", "btn_name")
        );

        game.Tap(Dialog.continueBtn);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.Puzzle_Task));
    }

    /// <summary>
    /// The video button shows only some time after a video is on offer, so a tap made at once would
    /// miss it.
    /// </summary>
    void TapWhenVideoIsReady(PuzzleResultChestItemUI card)
    {
        game.OfferVideo();
        game.RunUntil(() => card.VideoButton.Active);
        game.Tap(card);
    }

    [Fact]
    public void A_kill_before_the_free_chest_offers_it_again_and_a_kill_after_the_tap_does_not()
    {
        Win();
        var before = Items;
        KillAndStart();
        Assert.True(IsOpen);
        Assert.False(Dialog.Summary.Active);
        var prize = Puzzles.GetAllPuzzles()[0].chest_list[2].Count;
        game.Tap(Cards[2].FreeButton);

        // Nothing is waited for after the tap, so the prize must already be stored when the
        // program dies.
        KillAndStart();
        Assert.False(IsOpen);
        Assert.Equal(before + prize, Items);
    }

    [Fact]
    public void The_free_chest_of_an_expired_puzzle_is_offered_at_every_launch_until_it_is_opened()
    {
        Win();
        KillAndStart();
        game.SkipTime(TimeSpan.FromDays(3));
        Puzzles.SaveNow();
        Assert.Empty(Puzzles.GetAllPuzzles());
        KillAndStart();
        // A second launch without opening the chest shows that merely displaying the offer does
        // not use it up, though the puzzle itself has left the list.
        KillAndStart();
        Assert.True(IsOpen);
        game.Tap(Cards[2].FreeButton);
        KillAndStart();
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_second_win_has_no_chests()
    {
        Win();
        CloseDialogs();
        Puzzles.NewGame(EPuzzleSource.PuzzleRestart);
        CloseDialogs();
        game.Player.Solve(moves: 4);
        game.Tap(Hud.Restart); // still in sight while the last move plays
        game.Run(PuzzleResultSucceedLogic.LastMoveSeconds);
        // A puzzle that is not running proves that the early tap on Restart was ignored and did
        // not start a new game over the win.
        Assert.True(Dialog.continueBtn.Active && !Puzzles.GetActivePuzzle()!.IsRunning);
        Assert.DoesNotContain(Cards, static card => card.ActiveInTree);
    }
}
