/*
 * Plays climb levels from their start to their result and checks what the screens show and what
 * outlasts leaving, restarting or a killed game. A test starts a level through StartFirst, or the
 * opening level through Player.StartFromGuide, makes moves through Hand, and reads the outcome
 * from the dialogs, Player and UIManager. Game.Run and game.RunUntil let the game's time pass, so
 * they stand between a tap and the checks that depend on its effect. Pages, dialogs and the
 * controller are looked up at each use, so a test goes on with the current ones after a retry or a
 * new start.
 */
using Dev.Balance;
using Game;
using Game.BrickBoard.Control;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Control.States;
using Game.Events.LevelPages.Climb;
using Game.Events.Packs;
using Game.Events.Play;
using Game.Events.Play.Panels;
using Game.Events.Play.Results;
using Game.Home;
using Game.Props.Rotate;
using Game.Tutorials.Overlay;

namespace Tests.Events;

/// <summary>The climb's levels, played through the pointer.</summary>
public sealed class PlayPageTests() : EventGame("climb")
{
    /// <summary>
    /// The fixed seed makes the bot's choices repeatable from run to run.
    /// </summary>
    readonly LevelBot bot = new(PlayerSkill.Good, seed: 1);

    /// <summary>
    /// Each use makes a new hand, but all of them share the one bot, which carries on from where it
    /// was.
    /// </summary>
    LevelHand Hand => new(game, bot);
    ActivityPlayPageUI Page => game.One<ActivityPlayPageUI>();
    static GameController Controller => Player.GetController();
    static bool IsDecided => Controller.Sm.Current is LevelEndState;

    /// <summary>
    /// A new enum value becomes a test case by itself, and then needs a level of its type after the
    /// opening one, or StartFirst throws.
    /// </summary>
    public static TheoryData<EActivityLevelType> Types => [.. Enum.GetValues<EActivityLevelType>()];

    [Theory]
    [MemberData(nameof(Types))]
    public void A_level_is_lost_then_tried_again_and_won(EActivityLevelType type)
    {
        var level = StartFirst(type);

        Hand.Lose();
        var lost = DialogOf<ActivityFailureUI>(UIType.ActivityLevelFailure);
        Assert.Equal($"Level {level.id}", lost.Title.Value);
        AssertShowsTheAttempt(lost);
        game.Tap(lost.Retry);
        game.Run(.5f);
        // The count of rounds stands at 1 again after the retry, so the lost attempt's rounds are
        // not carried over.
        Assert.Equal(1, Controller.GameRecord.Round);
        AssertShowsTheAttempt(Page);

        Hand.Win();
        var won = DialogOf<ActivitySuccessUI>(UIType.ActivityLevelSucceed);
        Assert.Equal($"Level {level.id} complete", won.Title.Value);
        Assert.Equal($"Play level {level.id + 1}", won.NextLevel.Caption);
        AssertShowsTheAttempt(Page);
        AssertShowsTheAttempt(won);
        game.Tap(won.NextLevel);
        game.Run(.5f);

        // A reward waits on the level page.
        Assert.Equal(level.reward_type == 0, UIManager.Instance.IsUIOpened(UIType.ActivityPlayPage));
        // Only without a reward does the play page stay open and go straight on to the next level,
        // so only then is there a page to ask for its name.
        if (level.reward_type == 0)
            Assert.Equal($"Level {level.id + 1}", Page.LevelName.Value);
    }

    [Fact]
    public void An_attempt_outlasts_Escape_the_back_button_and_a_kill_but_not_a_restart()
    {
        StartFirst(EActivityLevelType.Catcher);
        for (var i = 0; i < 4; i++)
            Hand.MakeGoodMove();
        // Read before leaving, as the value that the restored attempt has to show again.
        var score = Player.GetActivityGameData().Score;

        game.Back();
        // Page is looked up after Back, so this also needs the play page to be still open at that
        // point.
        game.Tap(Page.BackButton);
        game.Run(.5f);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityPlayPage));
        KillAndStart();
        Player.StartFromGuide();
        game.Run(1);
        Assert.Equal(score, game.One<ScorePanelCatcherStyle>().Bar.Score);

        game.Tap(Page.RestartButton);
        game.Run(.5f);
        game.Tap(game.One<RestartConfirmDialog>().Yes);
        game.Run(.5f);
        // A restart goes back to the level's own start score, which need not be zero.
        Assert.Equal(
            new LevelGoal(Player.GetLevelConfig(Player.GetCurrentLevelIndex())).StartScore,
            game.One<ScorePanelCatcherStyle>().Bar.Score
        );
    }

    [Fact]
    public void A_rotation_spent_in_a_level_is_not_back_after_a_kill()
    {
        StartFirst(EActivityLevelType.Catcher);
        // With the old count saved here, a kill would bring the rotation back unless spending it
        // is stored on its own.
        game.App.Pause(true); // saves everything
        game.App.Pause(false);
        var rotations = RotateManager.Instance.ItemCount;
        RotateManager.Instance.EnterRotateMode();
        // Turns all three slots and places a piece until the count drops, so the test does not
        // depend on which move spends the rotation.
        while (RotateManager.Instance.ItemCount == rotations)
        {
            for (var slot = 0; slot < 3; slot++)
                Controller.UpdateSlot(slot, SlotHandler.UpdateMethod.Rotate);
            Hand.MakeGoodMove();
        }
        KillAndStart();
        Assert.Equal(rotations - 1, RotateManager.Instance.ItemCount);
    }

    [Fact]
    public void An_attempt_with_a_placed_piece_is_given_up_only_on_a_yes()
    {
        // The id tells attempts apart: it changes with a restart and stays when the player goes
        // on.
        string Attempt() => Player.GetActivityGameData().Id;
        // Both taps come before the half second passes, so a doubled tap has to act like a single
        // one.
        void TapTwice(Node node)
        {
            game.Tap(node);
            game.Tap(node);
            game.Run(.5f);
        }
        StartFirst(EActivityLevelType.Collect);
        var untouched = Attempt();
        // No piece is placed yet, so the restart happens at once and without a question.
        TapTwice(Page.RestartButton);
        Assert.Empty(game.All<RestartConfirmDialog>());
        Assert.NotEqual(untouched, Attempt());

        Hand.MakeGoodMove();
        var begun = Attempt();
        TapTwice(Page.RestartButton);
        // One Back has to clear the screen of questions; a second dialog opened by the doubled tap
        // would remain.
        game.Back();
        game.Run(.5f);
        Assert.Empty(game.All<RestartConfirmDialog>());
        TapTwice(Page.RestartButton);
        TapTwice(game.One<RestartConfirmDialog>().No);
        Assert.Equal(begun, Attempt());

        TapTwice(Page.RestartButton);
        TapTwice(game.One<RestartConfirmDialog>().Yes);
        Assert.NotEqual(begun, Attempt());
        Assert.False(Controller.GameRecord.HasPlacedPiece);
    }

    [Fact]
    public void The_question_whether_to_restart_goes_when_the_last_move_decides_the_level()
    {
        Player.StartFromGuide();
        game.Run(.5f);
        // Without a placed piece the restart button would not ask.
        Hand.MakeGoodMove();
        game.Tap(Page.RestartButton);
        game.Run(.5f);
        // Taken while the dialog is still there, because the later tap aims at the place where Yes
        // was.
        var yes = game.One<RestartConfirmDialog>().Yes.WorldCenter;
        // Ends the level directly, with the question still open, instead of playing up to a
        // winning move.
        Controller.Sm.ChangeState(EGameState.Success);
        game.Tap(yes);
        DialogOf<ActivitySuccessUI>(UIType.ActivityLevelSucceed);
        Assert.Empty(game.All<RestartConfirmDialog>());
        // The index has moved from 0 to 1, so the win was counted and the tap on Yes did not undo
        // it.
        Assert.Equal(1, Player.GetCurrentLevelIndex());
    }

    [Fact]
    public void The_hand_that_points_to_the_holder_goes_when_a_piece_is_placed()
    {
        StartFirst(EActivityLevelType.Score);
        Controller.SlotHandler.GuideToHolder();
        Assert.Single(game.All<DragFinger>());
        Hand.MakeGoodMove();
        Assert.Empty(game.All<DragFinger>());
    }

    [Fact]
    public void The_holder_shows_the_number_of_keys_even_when_there_are_none()
    {
        StartFirst(EActivityLevelType.Score);
        var counter = Page.HolderWidget.GetKeyFallRect();
        Assert.True(counter.ActiveInTree);
        Assert.Equal("0", counter.Children.OfType<Badge>().Single().Value);
    }

    [Fact]
    public void A_level_that_is_just_won_cannot_be_restarted_and_leaves_no_dialog_behind()
    {
        Player.StartFromGuide();
        game.Run(.5f);
        Hand.Win();

        game.Tap(Page.RestartButton);
        Assert.True(IsDecided);
        game.Tap(Page.BackButton);
        // Two seconds leave time for a success dialog that was still on its way to show up.
        game.Run(2);

        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityLevelSucceed));
        Assert.Equal(1, Player.GetCurrentLevelIndex());
    }

    [Fact]
    public void The_flower_has_opened_when_the_result_of_a_won_level_comes()
    {
        Player.StartFromGuide();
        game.Run(.5f);
        // Found by its bud sprite before the win, since the sprite is another one afterwards. The
        // node is kept to look at the same image later.
        var flower = game.All<Image>().Single(static image => image.Sprite == Sprites.GoalBud);
        Hand.Win();
        // DialogOf would let a further .6 seconds pass, in which a late flower could still open,
        // so this stops as soon as the dialog is there.
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.ActivityLevelSucceed));
        Assert.Equal((Sprites.GoalBloom, Vector2.One), (flower.Sprite, flower.Scale));
    }

    [Fact]
    public void Leaving_a_lost_collect_level_before_its_dialog_leads_to_the_level_page()
    {
        var level = StartFirst(EActivityLevelType.Collect);
        Hand.Lose();
        Assert.IsType<StateFailure>(Controller.Sm.Current);
        // The level is already lost but its dialog has not come yet; the back button is tapped in
        // just this gap.
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityLevelFailure));

        game.Tap(Page.BackButton);
        game.Run(2);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityLevelFailure));
        game.Tap(game.One<ClimbLevelPageUI>().playButton);
        game.Run(.5f);

        Assert.Equal($"Level {level.id}", Page.LevelName.Value);
        Assert.False(IsDecided);
    }

    [Fact]
    public void The_cloud_swallows_the_bee_and_the_board_shows_while_the_eye_is_held()
    {
        StartFirst(EActivityLevelType.Catcher);
        // Rounds are forced without placing pieces until the level is lost. The limit of 20 keeps
        // the loop from running on if that does not happen.
        for (var round = 0; round < 20 && !IsDecided; round++)
        {
            Controller.ForceToNextRound();
            game.Run(.1f);
        }
        var lost = DialogOf<ActivityFailureUI>(UIType.ActivityLevelFailure);
        // The list also fixes the number of panels: two, each with a full cloud.
        Assert.Equal([true, true], game.All<ScorePanelCatcherStyle>().Select(panel => panel.Cloud.IsFull));

        // Start and end are the same point, so the pointer rests on the button, and the dialog is
        // invisible for as long as it is held.
        game.Hold(lost.Review.WorldCenter, lost.Review.WorldCenter);
        Assert.Equal(0, lost.Alpha);
        game.Release();
        game.Back();
        game.Run(.5f);
        Assert.Equal(1, lost.Alpha);

        game.Tap(lost.Close);
        game.Run(.5f);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityPlayPage));
    }

    [Fact]
    public void A_next_level_that_cannot_be_loaded_says_so_in_front_of_the_level_page()
    {
        Player.StartFromGuide();
        game.Run(.5f);
        // Deleted only after the start, so the level in play is already loaded and the next one is
        // the first to miss its file.
        Directory.Delete(ActivityResPath.GetPersistentStorageRoot(Player.ActivityId) + "config/levels", true);
        Hand.Win();
        game.Tap(DialogOf<ActivitySuccessUI>(UIType.ActivityLevelSucceed).NextLevel);
        game.Run(1);

        Assert.EndsWith("has no map", Assert.Single(game.TakeErrors()));
        Assert.Equal(UIType.Toast, UIManager.Instance.Front);
        // The toast is in front, so Back takes it away and the level page behind it comes to the
        // front.
        game.Back();
        game.RunUntil(static () => UIManager.Instance.Front == UIType.ActivityLevelPage);
    }

    /// <summary>
    /// Starts the first level of the given type after the opening one and returns its row. Ids
    /// count from 1 and SkipToLevel from 0, so level 2 is reached with 1.
    /// </summary>
    ActivityLevelConfig StartFirst(EActivityLevelType type)
    {
        // The opening level is too kind to be lost.
        var level = Player.GetAllLevelConfigs().Skip(1).First(row => row.type == (int)type);
        Player.SkipToLevel(level.id - 1);
        Player.StartFromGuide();
        game.Run(.5f);
        return level;
    }

    /// <summary>
    /// Waits for the result dialog and gives it another .6 seconds before a test reads or taps it.
    /// The type and T have to name the same dialog.
    /// </summary>
    T DialogOf<T>(UIType type)
        where T : LevelResultUI
    {
        game.RunUntil(() => UIManager.Instance.IsUIOpened(type));
        game.Run(.6f);
        return game.One<T>();
    }

    /// <summary>
    /// Builds the texts that the attempt calls for and looks for each among the visible texts below
    /// the screen. With a target score there is one, capped at the target: 130 of 100 reads
    /// "100/100". Otherwise there is one for each collection, capped likewise, and a needed count
    /// of 0 reads "Clear them all".
    /// </summary>
    static void AssertShowsTheAttempt(Node screen)
    {
        var attempt = Player.GetActivityGameData();
        var target = Controller.GameRecord.TargetScore;
        var expected =
            target > 0
                ? [$"{Math.Min(attempt.Score, target)}/{target}"]
                : attempt.Collections.ConvertAll(c =>
                    c.NeedCount == 0 ? "Clear them all" : $"{Math.Min(c.Collected, c.NeedCount)}/{c.NeedCount}"
                );
        var texts = new List<Text>();
        screen.FindAll(texts);
        Assert.All(expected, text => Assert.Contains(text, texts.Where(t => t.ActiveInTree).Select(t => t.Value)));
    }
}
