/*
 * Checks the puzzle mode's dialogs: the list, the announcement, the hint offer, the exit question
 * and the key tips. Each test brings about the state that opens a dialog, waits for it with
 * WaitFor, taps its buttons, and then reads the outcome from PuzzleManager, HolderManager, the
 * open screens or the events sent. Levels are started and spoiled with the helpers of PuzzleGame.
 * Videos must be offered before a button that plays one can succeed.
 */
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Puzzle;
using Game.Modes.Puzzle.Dialogs;
using Game.Modes.Puzzle.Dialogs.List;
using Game.Modes.Puzzle.Dialogs.Results;
using Game.Modes.Puzzle.Hints;
using Game.Props.Holder;
using Tests.Ads;

namespace Tests.Modes.Puzzle;

public sealed class PuzzleDialogTests : PuzzleGame
{
    static bool IsOpen(UIType screen) => UIManager.Instance.IsUIOpened(screen);

    /// <summary>
    /// Adds the points through the classic game's controller; the tests use this to make puzzles
    /// available without playing for them.
    /// </summary>
    static void Score(int points) => TraditionalManager.Instance.gameController!.CheatAddScore(points);

    void WaitFor(UIType screen)
    {
        game.RunUntil(() => IsOpen(screen));
        // A screen counts as open before it has finished appearing, so a little more time passes
        // before anything is tapped.
        game.Run(seconds: .6f);
    }

    void Lose()
    {
        // Ends early when the puzzle is lost; if four bad moves are not enough, the wait below
        // fails the test.
        for (var move = 0; move < 4 && Puzzles.GetActivePuzzle()!.IsRunning; move++)
            PlayBadMove();
        WaitFor(UIType.Puzzle_ResultFailed);
    }

    [Fact]
    public void An_open_list_follows_the_expiry_and_starts_the_new_puzzle()
    {
        Puzzles.ClearGuide();
        Score(800);
        // Counting the first puzzle as won moves the play button and the hand to the second row.
        // The home page is then reopened so that its entry is built from this state.
        Puzzles.GetAllPuzzles()[0].win_count = 1;
        UIManager.Instance.Close(UIType.HomePage);
        UIManager.Instance.Show(UIType.HomePage);
        game.Run(seconds: .5f);
        game.Tap(game.One<PuzzleEntry>());
        WaitFor(UIType.Puzzle_Task);
        var list = game.One<PuzzleTaskUI>();
        var rows = list.itemList;
        Assert.Equal([false, true, false, false], rows.Select(static row => row.playButton.Active));
        Assert.Equal([false, true, false, false], rows.Select(static row => row.hand.Active));
        Assert.Equal("600 more points to unlock", rows[2].title.Value);

        // .51 hour is 30 minutes 36 seconds, so the 47h 29m read below fits a 48-hour span that
        // began 44 hours from here. The old rows give way to the new puzzle while the list stays
        // open.
        game.SkipTime(TimeSpan.FromHours(44.51));
        game.Run(seconds: 1);
        Assert.Equal([true, false, false, false], rows.Select(static row => row.playButton.Active));
        Assert.Equal("47h 29m", list.timeText.Value);

        game.Tap(rows[0].playButton);
        // Starting the puzzle closes both pages behind it and shows the goal banner, which must go
        // away by itself within 2.7 seconds.
        Assert.Same(Assert.Single(Puzzles.GetAllPuzzles()), Puzzles.GetActivePuzzle());
        Assert.False(IsOpen(UIType.HomePage) || IsOpen(UIType.Puzzle_Task));
        Assert.True(IsOpen(UIType.Puzzle_TaskGuide));
        game.RunUntil(() => !IsOpen(UIType.Puzzle_TaskGuide), seconds: 2.7f);
    }

    [Theory]
    [InlineData(59, false, 59)]
    [InlineData(60, true, 0)]
    public void A_puzzle_for_keys_starts_only_when_it_is_paid_and_stays_paid(int keys, bool starts, int keysLeft)
    {
        var offer = Config<PuzzleKeyConfig>.Instance.GetData(1)!;
        Puzzles.Supply.AddKeyCostPuzzle(FirstLevel(EPuzzleType.Clean), cost: 60, offer);
        HolderManager.Instance.SetKeyCount(keys);
        Puzzles.SaveNow();
        // With 59 keys against a cost of 60 the puzzle does not count as one that can be unlocked;
        // with exactly 60 it does.
        Assert.Equal(starts ? 1 : 0, Puzzles.GetUnCompleteAndUnlockablePuzzleCount());
        UIManager.Instance.Show(UIType.Puzzle_Task, PuzzleTaskLogic.FROM_HOME);
        WaitFor(UIType.Puzzle_Task);
        var button = game.One<PuzzleTaskUI>().itemList[0].playButton;
        Assert.Equal("-60", button.Caption);

        game.Tap(button);
        // Restarting the program shows that the payment and the started puzzle were saved, and
        // that the keys are not taken a second time.
        KillAndStart();
        Assert.Equal((starts, starts), (Puzzles.GetPuzzle(0)!.isUnlocked, Puzzles.GetActivePuzzle() != null));
        Assert.Equal(keysLeft, HolderManager.Instance.GetKeyCount());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_announcement_starts_its_puzzle_or_folds_away(bool play)
    {
        Score(600);
        Puzzles.TestDailyGuide();
        Puzzles.ShowGuideForDailyAdd();
        WaitFor(UIType.Puzzle_Guide);
        var guide = game.One<PuzzleGuideUI>();
        if (!play)
            game.Back();
        // Also tapped after Back, while the announcement is folding away; in that case the tap
        // must not start the puzzle.
        game.Tap(guide.ChallegeButton);
        game.RunUntil(() => !IsOpen(UIType.Puzzle_Guide), seconds: 1.5f);
        Assert.Equal((play, !play), (Puzzles.GetActivePuzzle() != null, IsOpen(UIType.HomePage)));
    }

    [Fact]
    public void The_announcement_of_a_puzzle_that_has_expired_meanwhile_only_closes()
    {
        Score(600);
        Puzzles.TestDailyGuide();
        Puzzles.ShowGuideForDailyAdd();
        WaitFor(UIType.Puzzle_Guide);
        // The puzzle runs out while its announcement is still open, so the button has nothing to
        // start and may only close the dialog.
        game.SkipTime(TimeSpan.FromDays(5));
        game.Tap(game.One<PuzzleGuideUI>().ChallegeButton);
        game.RunUntil(() => !IsOpen(UIType.Puzzle_Guide), seconds: 1.5f);
        Assert.Null(Puzzles.GetActivePuzzle());
    }

    [Fact]
    public void The_third_try_offers_the_hint_and_a_lost_puzzle_leads_back_to_the_list()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Clean));
        // The start and two repeats make three tries, and the hint is offered as the third begins.
        for (var i = 0; i < 2; i++)
        {
            Lose();
            game.Tap(game.One<PuzzleResultFailedUI>().againBtn);
            game.Back(); // the goal banner
        }
        WaitFor(UIType.Puzzle_HintGuide);
        var offer = game.One<PuzzleHintGuideUI>();
        Assert.False(offer.VideoReady);
        // With no video ready the tap shows the failure notice and leaves the offer open, so the
        // same dialog can be used once a video arrives.
        game.Tap(offer.OpenRv);
        Assert.True(IsOpen(UIType.RewardADFail));
        UIManager.Instance.Close(UIType.RewardADFail);

        game.OfferVideo();
        Assert.True(offer.VideoReady);
        game.Tap(offer.OpenRv);
        game.WatchAd();
        game.RunUntil(() => PuzzleHintManager.Instance.Guide.Running, seconds: 1);
        Assert.True(puzzle.has_rv_reward);

        Lose();
        game.Back();
        WaitFor(UIType.Puzzle_Task);
        Assert.Equal(EGameMode.Tradition, GameMode.Instance.CurGameMode);
    }

    [Fact]
    public void A_running_puzzle_is_left_only_when_the_player_confirms()
    {
        var puzzle = Start(FirstLevel(EPuzzleType.Clean));
        game.Player.Solve(moves: 1);
        game.Tap(Hud.Back);
        WaitFor(UIType.Puzzle_ExitConfirm);
        game.Tap(game.One<PuzzleExitConfirmUI>().cancelBtn);
        game.Run(seconds: .5f);
        Assert.True(puzzle is { IsRunning: true, drop_count: 1 });

        game.Tap(Hud.Back);
        WaitFor(UIType.Puzzle_ExitConfirm);
        // The position is kept because the dialog may be gone by the second click. Both clicks
        // land on the same spot, and the single exit event below shows that the puzzle was left
        // only once.
        var leave = game.One<PuzzleExitConfirmUI>().exitBtn.WorldCenter;
        for (var click = 0; click < 2; click++)
        {
            game.App.Pointer.Press(leave);
            game.App.Pointer.Release(leave);
            game.Run(0);
        }
        game.Run(seconds: 1);
        Assert.Equal(EGameMode.Tradition, GameMode.Instance.CurGameMode);
        Assert.Equal(["exit"], SentEvents.Of("puzzle_end", "result"));
    }

    [Fact]
    public void The_key_tips_pay_for_the_tenth_video_of_a_day_and_offer_no_eleventh()
    {
        // Nine rewards are booked directly, so the video watched next is the tenth and still pays
        // its 10 keys.
        var holder = HolderManager.Instance;
        for (var i = 0; i < 9; i++)
            holder.CostTodayRewardKeyCount();
        var keys = holder.GetKeyCount();
        game.Tap(OpenKeyTips().adBtn);
        game.WatchAd();
        game.RunUntil(() => !IsOpen(UIType.Puzzle_KeyTips));
        Assert.Equal(keys + 10, holder.GetKeyCount());
        Assert.False(OpenKeyTips().adBtn.ActiveInTree);
    }

    PuzzleKeyTipsUI OpenKeyTips()
    {
        // With a video on offer, a missing button in the last check can only come from the daily
        // limit.
        game.OfferVideo();
        PuzzleKeyTipsLogic.ShowWithAdValid();
        WaitFor(UIType.Puzzle_KeyTips);
        return game.One<PuzzleKeyTipsUI>();
    }
}
