/*
 * Plays the first drops, the holder lesson and the rotate lesson, and disturbs them with fumbles,
 * kills, restored backups and early exits. The lessons are lists of actions that Follow performs
 * as the fingers appear; a test can cut them into slices to interrupt a lesson between two steps.
 * KillAndStart restarts the game, after which the managers are read through Instance again. The
 * recurring rule is that what a guided move wins counts once, however often the lesson has to be
 * repeated.
 */
using Game.Analytics.Experiments;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Puzzle;
using Game.Modes.Tray;
using Game.Online.Backup;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Tutorials;
using Game.Tutorials.Overlay;

namespace Tests.Tutorials;

/// <summary>A fresh install, played by doing what the finger shows.</summary>
public sealed class GuidedGamesTests : GuidedGame
{
    Action[] FirstDrops => [Put(1, 4, 4), Put(1, 3, 4), Put(0, 4, 1), Put(1, 7, 5), Put(2, 4, 4)];
    /// <summary>
    /// The last step plays the piece that the first one parked in the holder, whose slot index is
    /// 200.
    /// </summary>
    Action[] HolderLesson => [() => game.Drag(Slot(1), Holder), Put(0, 3, 4), Put(200, 5, 3)];
    /// <summary>
    /// The button comes first, because the tap on slot 1 turns the piece only in rotate mode; the
    /// turned piece is then dropped.
    /// </summary>
    Action[] RotateLesson => [() => game.Tap(game.One<RotatePropPanel>()), () => game.Tap(Slot(1)), Put(1, 3, 5)];

    void Skip()
    {
        game.Tap(game.One<SessionMaskUI>().Skip);
        CloseMessage();
    }

    /// <summary>
    /// Skipping the first guide leads into the holder lesson. Restarting gives that up as well, so
    /// the new game opens with the rotate lesson.
    /// </summary>
    void StartSecondGame()
    {
        Skip();
        game.Run(.5f);
        Restart.CurrentGame(EGameMode.Tradition);
    }

    /// <summary>Drops the piece under the finger on a wrong cell, presses Escape and minimises.</summary>
    void Fumble()
    {
        // Only a DragFinger has a parent to pull from; with another finger the drag starts at the
        // holder. The guide must survive all this, since Follow takes the proper step right
        // afterwards.
        game.Drag(game.One<Finger>() is DragFinger finger ? finger.Parent!.WorldCenter : Holder, new(-380, 400));
        game.Back();
        game.App.Pause(true);
        game.Run(.1f);
        game.App.Pause(false);
        game.Run(.4f);
    }

    [Theory]
    [InlineData(PointerKind.Touch)]
    [InlineData(PointerKind.Mouse)]
    public void A_fumbling_player_gets_through_all_guides_and_the_boxes_grant_nothing(PointerKind pointer)
    {
        game.PointerKind = pointer;
        Follow(FirstDrops, Fumble);
        Assert.True(Classic.GetGameGridHandler().IsClear());
        CloseMessage();
        // The first guide's five drops must not count as a best score.
        Assert.Equal(0, TraditionalManager.Instance.GetBestScore());
        Follow(HolderLesson, Fumble);
        FinishGuide();
        Assert.False(RotateManager.Instance.IsRotateUnlocked);

        Restart.CurrentGame(EGameMode.Tradition);
        Follow(RotateLesson, Fumble);
        var count = game.One<RotatePropPanel>().Children.OfType<PropButton>().Single().Count;
        // The number of rotations stays hidden during the lesson and shows 5 once the guide is
        // over.
        Assert.False(count.Active);
        FinishGuide();
        Assert.Equal((true, "5"), (count.Active, count.Value));

        Assert.Equal(
            ["1", "2", "3_1", "3_2", "3_3"],
            Reports("guide_start").Select(static report => report.Split(' ')[0])
        );
        // The last number tells the two guides apart and the first one counts their steps. The
        // lists are compared whole, so a fumble that reported a step twice would fail here.
        Assert.Equal(
            ["1 1 1", "2 1 1", "3 1 1", "4 1 1", "1 1 2", "2 1 2", "3 1 2", "4 1 2"],
            Reports("endgame_guide_start")
        );
        KillAndStart();
        Assert.True(Guides.IsAllCompleted && UIManager.Instance.IsUIOpened(UIType.HomePage));
        Assert.Equal([116, 114, 119], Classic.GetBlockSlotDataManager().GetSlotBlocks());
        Assert.Equal((5, 0), (RotateManager.Instance.ItemCount, HolderManager.Instance.GetKeyCount()));
        Assert.True(RotateManager.Instance.IsRotateUnlocked && HolderManager.Instance.IsHolderAvailable);
    }

    /// <summary>
    /// Kills the game at each stage of each lesson. After the kill the first drops and the rotate
    /// lesson are played from their first step again, while the holder lesson goes on with the step
    /// that was due.
    /// </summary>
    [Fact]
    public void After_a_kill_the_holder_lesson_goes_on_at_its_step_and_the_others_start_over()
    {
        // The rounds kill after one, two, three and four drops. The fifth is left out, as it
        // completes the guide.
        for (var steps = 1; steps < FirstDrops.Length; steps++)
        {
            Follow(FirstDrops[..steps]);
            KillAndStart();
        }
        Follow(FirstDrops);
        CloseMessage();
        foreach (var (index, step) in HolderLesson.Index())
        {
            game.Run(1.5f);
            KillAndStart();
            Follow([step]);
            if (index == 0)
                continue;
            // The second step is interrupted by closing the app before the kill, the third by the
            // kill alone; the drop has to be repeated in both cases.
            if (index == 1)
                game.App.Close();
            KillAndStart(); // while the lines are clearing, so the drop is repeated
            Follow([step]);
        }
        game.Run(2);
        KillAndStart();
        FinishGuide();
        // Both line-clearing drops were made twice, yet the scores hold the 90 points of a single
        // pass.
        Assert.Equal((90, 90), (Classic.GetGameDataHandler().CurScore, TodayScoreManager.Instance.GetScore()));

        Restart.CurrentGame(EGameMode.Tradition);
        // The upper bound is included, so the kills come after no step, one, two and all three.
        for (var steps = 0; steps <= RotateLesson.Length; steps++)
        {
            Follow(RotateLesson[..steps]);
            game.Run(.1f);
            KillAndStart();
        }
        Follow(RotateLesson);
        // Even six seconds after the last drop a kill makes the lesson start over.
        game.Run(6);
        KillAndStart();
        Follow(RotateLesson);
        FinishGuide();
        Assert.True(Guides.IsAllCompleted);
        Assert.Equal(5, RotateManager.Instance.ItemCount);
        // The first game's 90 points and the score of this game must add up, with nothing left
        // from the interrupted passes.
        Assert.Equal(90 + Classic.GetGameDataHandler().CurScore, TodayScoreManager.Instance.GetScore());
    }

    [Fact]
    public void Escape_pressed_again_and_again_during_the_start_leads_into_the_first_guide()
    {
        // The fixture's game has already reached its guide, so it is replaced by one whose start
        // is still to come.
        game.Dispose();
        game = Launched();
        game.Launch();
        for (var frame = 0; frame < 360; frame++)
            game.Back();
        Assert.Equal((UIType.NormalPlayPage, true), (UIManager.Instance.Front, Guides.IsNewbieRunning));
    }

    [Fact]
    public void A_best_score_that_was_restored_before_the_first_guide_outlives_it()
    {
        // The copy changes only the best score. The first guide would otherwise end with a best
        // score of 0, so 100 shows that neither the kill nor the end of the guide overwrites the
        // restored value.
        DataBackupHandler.ApplyData(DataBackupHandler.GetLocalInfo() with { score_record = 100 });
        Follow(FirstDrops[..2]);
        KillAndStart();
        Follow(FirstDrops);
        CloseMessage();
        Assert.Equal(100, TraditionalManager.Instance.GetBestScore());
        KillAndStart();
        Assert.Equal(100, TraditionalManager.Instance.GetBestScore());
    }

    [Theory]
    [InlineData(200, 20, 5)] // the first gift: the holder and 20 keys
    [InlineData(900, 0, 5)] // the first trophy
    [InlineData(4900, 0, 6)] // a gift of one rotation
    public void What_a_guided_move_wins_is_paid_once_however_often_the_game_ends(int points, int keys, int rotations)
    {
        var today = TodayScoreManager.Instance;
        Skip();
        Follow(HolderLesson);
        FinishGuide();
        Assert.Equal(90, DataBackupHandler.GetLocalInfo().score_record);
        // Brings today's score to exactly the given points: for 200 it adds 110 to the 90 of the
        // holder lesson. The rotate lesson's 132 points then pass the next reward, as 200 becomes
        // 332.
        today.AddScore(points - today.GetScore());
        today.UpdateGifts();
        // The keys owned now are added to the expected gain, so this must be read after
        // UpdateGifts and before the rotate lesson.
        keys += HolderManager.Instance.GetKeyCount();
        Restart.CurrentGame(EGameMode.Tradition);

        // Each round plays the whole lesson and kills the game 0, 1, 2 or 3 seconds later, while
        // the guide still runs. The score must fall back to the starting points each time, so no
        // round can pay the reward.
        for (var seconds = 0; seconds < 4; seconds++)
        {
            Follow(RotateLesson);
            game.Run(seconds);
            Assert.True(Guides.IsTutorialRunning);
            // The setting alternates between rounds and must survive the kill, whether or not the
            // app was closed first. Holding back the guide's winnings must not hold back other
            // data.
            GlobalSettings.AudioEnable = seconds % 2 == 0;
            if (seconds % 2 == 0)
                game.App.Close();
            game.Run(.1f);
            KillAndStart();
            Assert.Equal(points, TodayScoreManager.Instance.GetScore());
            Assert.Equal(seconds % 2 == 0, GlobalSettings.AudioEnable);
        }
        Follow(RotateLesson);
        FinishGuide();
        game.Run(1);
        // The counter on the screen has to agree with the stored number once the reward is paid.
        Assert.Equal($"{HolderManager.Instance.GetKeyCount()}", game.One<HolderUI>().KeyCounter.Find<Text>()!.Value);
        Assert.Equal(points == 900, UIManager.Instance.IsUIOpened(UIType.Trophy));
        // The last kill comes after the guide has ended, so now the winnings must be kept: the
        // points grow by 132, and 132 replaces 90 as the best score.
        KillAndStart();
        Assert.Equal((keys, rotations), (HolderManager.Instance.GetKeyCount(), RotateManager.Instance.ItemCount));
        Assert.Equal(
            (points + 132, 132),
            (TodayScoreManager.Instance.GetScore(), DataBackupHandler.GetLocalInfo().score_record)
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_guide_that_is_left_or_given_up_saves_at_once_what_its_moves_won(bool givesUp)
    {
        StartSecondGame();
        // With 200 points in hand, the lesson's 132 lead to 332 and to the gift of 20 keys.
        TodayScoreManager.Instance.AddScore(200);
        Follow(RotateLesson);
        if (givesUp)
            Restart.CurrentGame(EGameMode.Tradition);
        else
            GameMode.Instance.ExitMode();
        // Only .02 seconds pass before the kill, so the save has to happen on leaving and not at
        // some later moment.
        game.Run(.02f);
        KillAndStart();
        Assert.Equal((332, 20), (TodayScoreManager.Instance.GetScore(), HolderManager.Instance.GetKeyCount()));
        // Asking for the gifts again must not pay the same one twice.
        TodayScoreManager.Instance.UpdateGifts();
        Assert.Equal(20, HolderManager.Instance.GetKeyCount());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_backup_that_arrives_after_a_guided_drop_ends_the_guide_and_the_game_goes_on(bool inSecondGame)
    {
        if (inSecondGame)
            StartSecondGame();
        else
            Skip();
        Follow(inSecondGame ? RotateLesson : HolderLesson);
        // All steps are done but the guide has not ended when the backup arrives. It must end the
        // guide and leave the board open to ordinary moves.
        DataBackupHandler.ApplyData(DataBackupHandler.GetLocalInfo() with { score_record = 400 });
        game.Run(1);
        Assert.True(game.Player.PlayBestMove());
        game.Run(.1f);
        // The score is read after the free move, so the check covers that move and the guided
        // points together.
        var earned = TodayScoreManager.Instance.GetScore();
        KillAndStart();
        Assert.Equal(
            (false, earned, 400),
            (
                Guides.IsTutorialRunning,
                TodayScoreManager.Instance.GetScore(),
                TraditionalManager.Instance.GetBestScore()
            )
        );
    }

    [Theory]
    [InlineData(false, 90)]
    [InlineData(true, 132)]
    public void A_backup_that_arrives_before_a_guided_drop_stays_and_so_does_the_guide(bool inSecondGame, int points)
    {
        if (inSecondGame)
            StartSecondGame();
        else
            Skip();
        var lesson = inSecondGame ? RotateLesson : HolderLesson;
        Follow(lesson, FumbleAndRestore);
        KillAndStart(); // while the lines are clearing, so the last drop is repeated
        // The holder lesson resumes at its last step, so only that one is repeated; the rotate
        // lesson has to be played from the beginning.
        Follow(inSecondGame ? lesson : lesson[^1..]);
        FinishGuide();
        KillAndStart();
        var progress = DataBackupHandler.GetLocalInfo();
        // The points count once despite the repeated drop, while the best score, keys and
        // rotations are those of the backup and not what the guide would have left.
        Assert.Equal(
            (points, 400, 30, 8),
            (TodayScoreManager.Instance.GetScore(), progress.score_record, progress.key_count, progress.rotate_count)
        );

        void FumbleAndRestore()
        {
            // The finger is showing when this runs, so the backup arrives between the fumble and
            // the proper step.
            Fumble();
            var backup = DataBackupHandler.GetLocalInfo() with { score_record = 400, key_count = 30, rotate_count = 8 };
            DataBackupHandler.ApplyData(backup);
        }
    }

    [Fact]
    public void A_second_game_that_begins_behind_the_home_page_keeps_its_guide_until_the_player_comes()
    {
        Skip();
        Follow(HolderLesson);
        FinishGuide();
        var checkered = new int[10, 10];
        // Filled and empty cells alternate: cell 23, in row 2 and column 3, gives (2 + 23) % 2 =
        // 1, and its neighbour 24 gives 0. A piece that needs two adjacent cells fits nowhere, so
        // the game can end without a move.
        for (var cell = 0; cell < checkered.Length; cell++)
            checkered[cell / 10, cell % 10] = (cell / 10 + cell) % 2;
        Classic.NewTutorialGame([119, 119, 119], -1, new(-1, -1), checkered, false, null, false);
        game.Run(5);
        KillAndStart();
        game.Run(2);
        // The lesson must wait while the home page is in front, and the unchanged backup applied
        // next must not end it either.
        Assert.Empty(game.All<Finger>());
        DataBackupHandler.ApplyData(DataBackupHandler.GetLocalInfo());
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(2);
        Follow(RotateLesson);
        FinishGuide();
    }

    [Fact]
    public void Without_a_holder_the_first_game_opens_with_three_drops()
    {
        Env.FirstLaunchVersion = "2.4.5";
        game.Run(.1f);
        game.Dispose();
        game = Launched();
        game.Launch();
        // The answer is put in place after Launch but before any time passes, so that the start
        // can still read it.
        game.App.Phone.Class(ABTestAndroid.AndroidClassName)["getAbTestData"] = () => """{"limit_value_start":1}""";
        game.RunUntil(() => game.All<Finger>().Count > 0);
        Skip();
        // The holder lesson is replaced by three drops, one from each slot.
        Follow([Put(0, 3, 4), Put(1, 5, 3), Put(2, 2, 3)]);
        FinishGuide();
        Assert.False(HolderManager.Instance.IsHolderAvailable);
        Assert.True(game.Player.PlayBestMove());
    }

    [Fact]
    public void A_trophy_that_a_guided_move_wins_is_presented_after_the_guide()
    {
        StartSecondGame();
        Follow(RotateLesson[..2]);
        // Raising the score between the second and the third step makes a trophy due in the middle
        // of the guide. It must stay closed until the guide is over and then open within a second.
        TodayScoreManager.Instance.OnScoreAddedListener(995);
        Follow(RotateLesson[2..]);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.Trophy));
        FinishGuide();
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.Trophy), seconds: 1);
    }

    [Fact]
    public void Puzzles_that_a_restored_score_brings_are_announced_after_the_guide()
    {
        StartSecondGame();
        Follow(RotateLesson[..1]);
        TraditionalManager.Instance.SetBestScore(4000);
        PuzzleManager.Instance.OnScoreAdded(addedScore: 0, bestScore: 4000);
        // Opening and closing another dialog gives the waiting announcement an occasion to appear
        // too early. The check before each remaining step proves that it does not.
        UIManager.Instance.Show(UIType.Setting);
        game.Run(.1f);
        UIManager.Instance.Close(UIType.Setting);
        Follow(RotateLesson[1..], () => Assert.False(UIManager.Instance.IsUIOpened(UIType.Puzzle_Guide)));
        FinishGuide();
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.Puzzle_Guide), seconds: 5);
    }

    [Fact]
    public void The_holder_refuses_a_piece_that_a_guide_wants_on_the_board()
    {
        StartSecondGame();
        Follow(RotateLesson[..2]);
        Follow(
            RotateLesson[2..],
            () =>
            {
                // The piece has already been turned and the guide wants it on the board. The
                // holder must stay empty, or the drop that Follow makes next would find no piece
                // in slot 1.
                game.Drag(Slot(1), Holder);
                game.Run(.5f);
                Assert.True(Classic.IsHolderEmpty());
            }
        );
    }

    [Fact]
    public void Leaving_the_mode_ends_a_guide_and_its_free_rotation_until_the_player_is_back()
    {
        StartSecondGame();
        Follow(RotateLesson[..1]);
        GameMode.Instance.ExitMode();
        game.Run(3);
        // The lesson makes rotating free, so a cost of 1 shows that this ended with the guide.
        // Saving must be possible again too.
        Assert.Equal(
            (false, true, 1),
            (Guides.IsTutorialRunning, Guides.CanSaveData, RotateManager.Instance.RotateCost)
        );

        GameMode.Instance.ChangeMode(EGameMode.Tradition);
        // Coming back starts the lesson at its first step, although the button had been tapped
        // before.
        Follow(RotateLesson);
        FinishGuide();
    }

    [Fact]
    public void A_piece_snatched_just_before_it_is_to_be_turned_goes_back_to_its_slot()
    {
        StartSecondGame();
        game.RunUntil(() => game.All<Finger>().Count > 0);
        RotateManager.Instance.EnterRotateMode(); // so that the tap switches it off, and a press drags at once
        game.Tap(game.One<RotatePropPanel>());
        // Waits for the moment when a press on slot 1 reaches the piece itself. The drop on (0, 0)
        // must then fail, as the remaining steps need the piece back in slot 1.
        game.RunUntil(() => game.App.Stage.HitTest(Slot(1)) is DraggableView);
        game.Player.Put(1, new(0, 0));
        Follow(RotateLesson[1..]);
        FinishGuide();
    }

    [Fact]
    public void Giving_up_a_guided_game_ends_its_guide_and_locks_nothing_away()
    {
        StartSecondGame();
        Follow(RotateLesson[..1]);
        Restart.CurrentGame(EGameMode.Tradition);
        game.Run(1);
        // An ordinary move must work and score in the new game, which shows that no guide
        // restricts the board any more.
        Assert.True(game.Player.PlayBestMove() && Classic.GetGameDataHandler().CurScore > 0);
        Assert.True(RotateManager.Instance is { IsRotateUnlocked: true, RotateCost: 1 });
        Assert.True(HolderManager.Instance.IsHolderAvailable && !Guides.HasTutorialForInit);
    }

    [Fact]
    public void A_player_whose_preferences_forgot_the_guides_keeps_the_game()
    {
        Skip();
        Follow(HolderLesson);
        FinishGuide();
        // Without this key the guides could look unplayed. The saved game must still win, with its
        // one remaining piece and no guide.
        game.App.Prefs.Delete(MainTutorialStage.KEY_TUT_MAIN);
        game.Run(.1f);
        KillAndStart();
        Assert.False(Guides.IsTutorialRunning);
        Assert.Equal([104], Classic.GetBlockSlotDataManager().GetSlotBlocks());
    }
}
