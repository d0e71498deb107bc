/*
 * Checks hard mode from its unlocking by a classic best of 3072, through its lesson, to its own
 * games, saves, results and counters. Entering the mode for the first time starts the lesson, so
 * tests of real games call PassLesson first. LoseHardGame then brings a quick loss on a prepared
 * board. Several tests stop the app midway and start it again, to see what was saved and which
 * screens return. Classic and hard mode share props and some counters but keep separate boards and
 * scores.
 */
using Game.Analytics.Counters;
using Game.Board;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Foundation.Commands;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Results;
using Game.Progression.Statistics;
using Game.Props;
using Game.Props.Magnet;
using Game.Props.Rotate;
using Game.Shell.Widgets.Pictures;
using Game.Tutorials.Overlay;
using Tests.Surveys.Rating;

namespace Tests.Modes.Hard;

public sealed class HardModeTests : PlayedGame
{
    /// <summary>
    /// The cell where the piece of slot 1 completes the lesson's lines.
    /// </summary>
    static readonly IntVector2 lessonCell = new(3, 6);

    /// <summary>
    /// Takes a turn only when the executors of higher priority pass. The comparison is true from
    /// the first call on, so it reports the command as handled.
    /// </summary>
    sealed class LowerPopUp : ICommandExecutor
    {
        public int Turns { get; private set; }

        public bool ExecuteCommand(Command command) => ++Turns > 0;
    }

    static HellManager Hell => HellManager.Instance;
    /// <summary>
    /// Usable only once hard mode has been entered or restored; before that the controller may be
    /// null.
    /// </summary>
    static HellGameController HardGame => Hell.gameController!;

    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    void EnterLesson()
    {
        GameMode.Instance.ChangeMode(EGameMode.Hell);
        game.Run(seconds: 1);
    }

    /// <summary>
    /// The lesson counts as passed only after its lines have cleared, so this waits for the flag
    /// and then lets the new game settle briefly.
    /// </summary>
    void PassLesson()
    {
        EnterLesson();
        game.Player.Put(1, lessonCell);
        game.RunUntil(static () => Hell.IsGuided);
        game.Run(seconds: .1f);
    }

    /// <summary>
    /// Builds the stripes board with one single-cell piece that fits and two that do not. Placing
    /// the first scores 1 and loses the game, so callers can rely on a score of exactly 1.
    /// </summary>
    void LoseHardGame()
    {
        var cells = new int[10, 10];
        for (var i = 0; i < 100; i++)
            cells[i / 10, i % 10] = stripes[i / 10][i % 10] == '.' ? 0 : 1;
        HardGame.GetGameDataHandler().HasRevival = true;
        HardGame.NewTutorialGame([101, 118, 118], -1, BlockSlotDataManager.InvalidPos, cells, false, null, false);
        game.Run(seconds: .5f);
        game.Player.Put(0, new(0, 1));
    }

    [Fact]
    public void The_first_gift_and_the_magnet_work_on_the_hard_board()
    {
        Env.ModifyLivingDay(10);
        PropManager.Instance.FinishedGuide(PropType.Magnet);
        PropManager.Instance.AddMagnet(1);
        PassLesson();
        game.Run(seconds: 2);
        // The lesson scores nothing, so any move now brings the score to 300 or more, and the gift
        // appears.
        HardGame.CheatAddScore(299);
        game.Player.PlayBestMove();
        game.RunUntil(static () => IsOpen(UIType.FirstGift), seconds: 5);
        game.Player.FollowFirstGift();
        Assert.False(HardGame.IsHolderEmpty());

        game.Tap(game.One<MagnetPropUI>());
        // The only magnet is used up and its cooldown has begun. The next check finds cells in the
        // bottom row of the board.
        Assert.Equal((0, true), (PropManager.Instance.GetPropCount(PropType.Magnet), PropManager.Instance.IsInCd()));
        Assert.Contains(Enumerable.Range(0, 10), column => HardGame.GetGameGridHandler().GetBoardData()[9, column] > 0);
    }

    [Fact]
    public void A_classic_best_of_3072_is_announced_once_and_until_then_other_pop_ups_get_their_turn()
    {
        var lower = new LowerPopUp();
        CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, lower, null, priority: 0);
        // One point short of 3072 the announcement stays away and must pass the command on, so the
        // lower executor gets its turn.
        Classic.CheatAddScore(3071);
        CommandManager.Instance.Execute(CommandDefine.HomeDialogPop, ReceiverType.AnyReceived);
        Assert.Equal((false, false, 1), (Hell.IsUnlocked, IsOpen(UIType.HellGuide), lower.Turns));

        Classic.CheatAddScore(1);
        // The announcement appears with the next game after the score is reached.
        Classic.Restart();
        Assert.True(Hell.IsUnlocked && IsOpen(UIType.HellGuide));
        game.Run(seconds: .1f);

        KillAndStart();
        // The same step that showed it before the kill must not show it again, while the mode
        // stays unlocked.
        Classic.Restart();
        Assert.Equal((true, false), (Hell.IsUnlocked, IsOpen(UIType.HellGuide)));
    }

    [Fact]
    public void After_a_kill_on_the_result_the_announcement_is_the_only_dialog_over_the_home_page()
    {
        Env.ModifyLivingDay(8); // a survey is due too
        TraditionalManager.Instance.SetBestScore(3072);
        Lose();
        game.RunUntil(static () => IsOpen(UIType.NewResult));
        game.Dispose();
        game = Launched();
        game.Start();
        game.Run(seconds: 1);
        // The home page and the announcement account for two of the three open screens; a survey
        // on top would make it four.
        Assert.Equal(3, UIManager.Instance.ShowingUINum());
        Assert.True(IsOpen(UIType.HomePage) && IsOpen(UIType.HellGuide));
    }

    [Fact]
    public void The_results_button_comes_when_the_rating_prompt_has_gone_and_then_works_at_once()
    {
        settings = ["server.storeHost=https://example.org"];
        // Starts again so that the changed settings take effect.
        KillAndStart();
        // Moves the first launch back by twenty days, so that the game is old enough for the
        // rating prompt.
        Env.FirstLaunchDateInSecond -= (int)TimeSpan.FromDays(20).TotalSeconds;
        PassLesson();
        LoseHardGame();
        game.RunUntil(static () => IsOpen(UIType.ResultHell));
        game.PassRankStrip();
        game.RunUntil(static () => IsOpen(UIType.Rate));
        var button = game.One<GameResultUI>().ContinueButton;
        // While the prompt is open the button must be hidden; afterwards it has half a second to
        // appear and must accept a tap at once.
        Assert.False(button.ActiveInTree);
        game.DeclineRating();
        game.RunUntil(() => button.ActiveInTree, seconds: .5f);
        game.Tap(button);
        game.RunUntil(static () => !IsOpen(UIType.ResultHell), seconds: 1);
    }

    [Theory]
    [InlineData(PointerKind.Mouse)]
    [InlineData(PointerKind.Touch)]
    public void Following_the_finger_clears_the_lesson_board_and_scores_nothing(PointerKind pointer)
    {
        EnterLesson();
        game.PointerKind = pointer;
        // A wrong cell and the back key come first: neither may complete the lesson or leave the
        // mode.
        game.Player.Put(1, new(0, 3));
        game.Back();
        Assert.False(Hell.IsGuided || IsOpen(UIType.TransferUI));

        game.Run(seconds: .3f);
        var finger = game.One<DragFinger>().Tip;
        var furthest = finger.WorldPosition;
        // The finger repeats its path, so it is sampled over many frames. Its point with the
        // greatest Y is where the piece must be dropped.
        for (var frame = 0; frame < 240; frame++)
        {
            game.Run(0);
            if (finger.WorldPosition.Y > furthest.Y)
                furthest = finger.WorldPosition;
        }
        game.Drag(HardGame.GetSlotsContainer().GetSlotView(1).WorldCenter, furthest);
        game.RunUntil(static () => Hell.IsGuided, seconds: 3);

        // Passing the lesson leaves an empty board, no points and three new pieces. The mask and
        // the raised drawing order of slot 1 must be gone too, or they would disturb the real
        // game.
        Assert.True(HardGame.GetGameGridHandler().IsClear());
        Assert.Equal((0, 3), (Hell.GetCurScore(), HardGame.GetBlockSlotHandler().GetSlotsNotEmptyCount()));
        Assert.Empty(game.All<SessionMaskUI>());
        Assert.Null(HardGame.GetSlotsContainer().GetSlotView(1).Get<CanvasSortingRaiser>());
    }

    [Fact]
    public void An_unfinished_lesson_waits_behind_the_home_page_and_does_not_follow_into_classic()
    {
        UnlockHardMode();
        EnterLesson();
        game.Dispose();
        game = Launched();
        game.Start();
        game.Run(seconds: 1);
        Assert.Equal(EGameMode.Hell, GameMode.Instance.CurGameMode);
        // The mode is restored but covered by the home page, so the finger must not be shown yet.
        Assert.Empty(game.All<DragFinger>());
        game.Back();
        Assert.True(IsOpen(UIType.ExitConfirm));
        game.Run(seconds: .3f);
        // The second press of the back key dismisses the exit question, so that Start can be
        // tapped.
        game.Back();
        game.Run(seconds: .3f);
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 2);
        Assert.Single(game.All<DragFinger>());

        GameMode.Instance.ChangeMode(EGameMode.Tradition);
        game.Run(seconds: 1.5f);
        game.Player.Play(1);
        // The classic move scores normally and does not count as the lesson, which can still be
        // passed afterwards.
        Assert.True(Score > 0 && !Hell.IsGuided);
        PassLesson();
    }

    [Fact]
    public void A_kill_while_the_lessons_lines_clear_neither_repeats_it_nor_loses_its_reward()
    {
        UnlockHardMode();
        EnterLesson();
        var before = RotateManager.Instance.ItemCount;
        game.Player.Put(1, lessonCell);
        game.Run(seconds: .1f);
        // The reward is given with the move, but the lesson is not marked as passed until its
        // lines have cleared. The kill falls between the two, so the next start must mark it
        // without paying again.
        var earned = RotateManager.Instance.ItemCount;
        Assert.True(earned > before && !Hell.IsGuided);

        KillAndStart();
        Assert.Equal((true, earned), (Hell.IsGuided, RotateManager.Instance.ItemCount));
        Assert.True(HardGame.GetGameGridHandler().IsClear() && game.Player.PlayBestMove());
    }

    [Fact]
    public void A_hard_game_keeps_its_own_save_through_a_kill_and_restarts_from_the_menu()
    {
        UnlockHardMode();
        PassLesson();
        game.Player.Play(4);
        var score = Hell.GetCurScore();
        // A copy keeps the cells as they were before the kill, whatever later happens to the
        // game's own array.
        var cells = (int[,])HardGame.GetGameGridHandler().GetBoardData().Clone();
        Assert.True(score > 0);

        KillAndStart();
        // Hard mode brings back its own score and best, while the classic best stays at the 3072
        // that unlocked it.
        Assert.Equal(
            (score, score, 3072),
            (Hell.GetCurScore(), Hell.GetBestScore(), TraditionalManager.Instance.GetBestScore())
        );
        Assert.Equal(cells, HardGame.GetGameGridHandler().GetBoardData());

        game.Tap(HardGame.GetExposedTrans(UIExposeTransType.BlockBoard_MENU_BTN)!);
        game.Run(seconds: .5f);
        game.Tap(game.One<SettingUI>().Restart);
        game.Run(seconds: .5f);
        game.Tap(game.One<RestartConfirmDialog>().Yes);
        game.Run(seconds: 1);
        // Restarting clears the score and the board but keeps the best.
        Assert.Equal((0, score), (Hell.GetCurScore(), Hell.GetBestScore()));
        Assert.True(HardGame.GetGameGridHandler().IsClear());
    }

    [Fact]
    public void A_lost_hard_game_shows_its_own_result_and_the_next_begins()
    {
        PassLesson();
        LoseHardGame();
        game.RunUntil(static () => IsOpen(UIType.ResultHell));
        game.PassRankStrip();
        game.Run(seconds: 5);
        game.Tap(game.One<GameResultUI>().ContinueButton);
        game.RunUntil(static () => !IsOpen(UIType.ResultHell) && !HardGame.IsEnding);
        // The best of 1 comes from the single cell that LoseHardGame places.
        Assert.Equal((0, 1, 1), (Hell.GetCurScore(), Hell.GetBestScore(), Count(DataKind.GAME_TIMES_OVER)));

        UnlockHardMode();
        LoseHardGame();
        game.Run(seconds: .1f);
        // A loss interrupted before its result must not come back: the next start needs an empty
        // board with a move to play.
        KillAndStart();
        Assert.True(HardGame.GetGameGridHandler().IsClear() && game.Player.PlayBestMove());
    }

    [Fact]
    public void Only_a_second_hard_game_can_break_a_record()
    {
        PassLesson();
        game.Player.Play(2);
        // The first game sets a best but has none to beat, so it counts no record.
        Assert.Equal((true, 0), (Hell.GetBestScore() > 0, Count(DataKind.RECORD)));
        HardGame.Restart();
        game.Run(seconds: 1);
        game.Player.Play(10);
        // Ten moves pass the best of two moves and go on raising it, yet the record is counted
        // once for the game.
        Assert.Equal(1, Count(DataKind.RECORD));
    }

    [Fact]
    public void A_hard_combo_scores_as_in_classic_but_leaves_the_classic_counters_and_best_alone()
    {
        PassLesson();
        var cells = new int[10, 10];
        // Fills columns 0 to 8 of the three top rows, leaving the last column open.
        for (var i = 0; i < 27; i++)
            cells[i / 9, i % 9] = 1;
        HardGame.NewTutorialGame([109, 101, 101], -1, BlockSlotDataManager.InvalidPos, cells, false, null, false);
        game.Run(seconds: .5f);
        game.Player.Put(0, new(0, 9));
        // Piece 109 has five cells and completes three lines: (5 + 30) * 2 = 70.
        Assert.Equal((70, 0), (Hell.GetBestScore(), TraditionalManager.Instance.GetBestScore()));
        DataKind[] kinds = [DataKind.COMBO_COUNT_X3, DataKind.COMBO_TRADITIONAL, DataKind.CLEAR_COUNT_TRANDITIONAL];
        // The combo enters the general counter, but the two classic ones and the day's total stay
        // at zero.
        Assert.Equal([1, 0, 0], kinds.Select(Count));
        Assert.Equal(0, TotalScoreManager.Instance.GetDayScore(game.App.Clock.Now));
    }

    [Fact]
    public void Parking_a_piece_is_published_as_in_classic()
    {
        PassLesson();
        // Opens the holder without its guide, so that it can take a piece.
        Game.Props.Holder.HolderManager.Instance.UnLockedFromTeachingGuide();
        var parked = 0;
        EventBus.Register(this, RefactoringTempEventDef.BlockHandlerOnPutHolder, _ => parked++);
        var slots = HardGame.GetSlotsContainer();
        game.PointerKind = PointerKind.Mouse;
        // The holder has a slot view of its own, reached by a fixed index after the tray's slots.
        game.Drag(slots.GetSlotView(0).WorldCenter, slots.GetSlotView(GameConst.HolderSlotIndex).WorldCenter);
        Assert.Equal(1, parked);
    }
}
