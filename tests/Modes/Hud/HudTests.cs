/*
 * Drives the whole game headlessly and checks what the classic board page shows: rotate button,
 * score, gift bar, record and tutorial fingers, plus the mode toggle on the home page. StartedGame
 * supplies a game standing on the home page, and the board tests call Play first to reach the
 * board. They then change singleton managers or the page directly, let frames pass with game.Run,
 * and read the widgets back. Points put into today's total behind the page's back are followed by
 * Restart.CurrentGame, so that the page starts from them.
 */
using Game.Analytics.Experiments;
using Game.Board.Grid;
using Game.Home;
using Game.Modes;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Hud;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Rotate;

namespace Tests.Modes.Hud;

public sealed class HudTests : StartedGame
{
    static TraditionalGameController Classic => TraditionalManager.Instance.gameController!;
    /// <summary>
    /// The page is looked up on each use, so after a restart the tests read whichever page is there
    /// then.
    /// </summary>
    BlockBoardNormal Hud => game.One<BlockBoardNormal>();
    PropButton RotateButton => Hud.Find<RotatePropPanel>()!.Find<PropButton>()!;

    void Play()
    {
        game.Tap(game.One<HomePageUI>().Start);
        game.Run(seconds: 1.5f);
    }

    /// <summary>
    /// Returns the mode that holds after the tap, not whether the tap worked: false can mean
    /// switched off or refused. The wait lets the button settle before it is compared with the
    /// manager.
    /// </summary>
    bool ToggleRotateMode()
    {
        game.Tap(RotateButton);
        game.Run(seconds: .6f);
        Assert.Equal(RotateManager.Instance.InRotateMode, RotateButton.On);
        return RotateButton.On;
    }

    [Fact]
    public void The_rotate_button_switches_rotate_mode_while_an_item_and_a_move_are_left()
    {
        Play();
        RotateManager.Instance.SetItemCount(0);
        Assert.False(ToggleRotateMode());
        RotateManager.Instance.AddFromFree(2, true);
        Assert.Equal("2", RotateButton.Count.Value);
        Assert.True(ToggleRotateMode());
        // A tap that got through would switch the mode off here, so true shows that it is ignored
        // once no move is left. After the restart the same tap works again and returns false.
        Hud.OnNoMoreMove();
        Assert.True(ToggleRotateMode());
        Restart.CurrentGame(EGameMode.Tradition);
        Assert.False(ToggleRotateMode());
    }

    [Fact]
    public void A_rotate_button_pressed_twice_quickly_shows_the_current_mode()
    {
        Play();
        // No time is run between this tap and the one in ToggleRotateMode, so the second comes
        // before the button has had its usual .6 seconds. On and then off must end as off, with
        // the button agreeing.
        game.Tap(RotateButton);
        Assert.False(ToggleRotateMode());
    }

    [Fact]
    public void Flying_rotate_items_are_counted_when_they_arrive()
    {
        Play();
        RotateManager.Instance.SetItemCount(2);
        // The item is still on its way, so the label stays at 2. Only the RotateAdded event,
        // raised by hand here, moves it to 3.
        RotateManager.Instance.AddFromBlockItem();
        Assert.Equal("2", RotateButton.Count.Value);
        EventBus.Call(EventDef.RotateAdded, 1);
        Assert.Equal("3", RotateButton.Count.Value);
    }

    /// <summary>
    /// Scores without a move by making the calls in order: today's total first, then the page's
    /// start and end of the scoring action. The pooled FillScore goes back last because the page is
    /// handed it in both calls.
    /// </summary>
    void AddPoints(int points)
    {
        TodayScoreManager.Instance.OnScoreAddedListener(points);
        var score = ObjectPool<FillScore>.Get();
        score.CurScore = points;
        Hud.OnScoreAdded(score);
        Hud.OnScoreActionEnd(score);
        ObjectPool<FillScore>.Release(score);
    }

    [Fact]
    public void Points_are_counted_at_once_and_a_gift_opens_when_the_bar_comes_to_it()
    {
        Play();
        // The second pass repeats everything a day later, which works only if the new day starts
        // today's total afresh; otherwise 690 would be added to the first day's 1290.
        for (var day = 1; day <= 2; day++)
        {
            TodayScoreManager.Instance.OnScoreAddedListener(690); // Ten points before the second gift.
            Restart.CurrentGame(EGameMode.Tradition);
            var gifts = Hud.Find<ScoreSliderGiftPanel>()!;
            Assert.Single(gifts.Children);
            AddPoints(600);
            game.Run(seconds: .1f);
            // After .1 second the bar has not yet covered the ten missing points, so the gift is
            // still shut. By .5 second the score reads the full 600 and the gift is open.
            Assert.False(((BoxItemUI)Assert.Single(gifts.Children)).IsOpen);
            game.Run(seconds: .4f);
            Assert.Equal("600", Hud.Find<BoardScoreWidget>()!.Find<Text>()!.Value);
            Assert.True(((BoxItemUI)Assert.Single(gifts.Children)).IsOpen);
            // Leaves ample time for the opened gift to play out before the day changes and the
            // game restarts.
            game.Run(seconds: 20);
            ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromDays(1));
            Restart.CurrentGame(EGameMode.Tradition);
        }
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(240)]
    public void The_score_and_the_bar_count_as_fast_at_any_frame_rate(int framesPerSecond)
    {
        Play();
        AddPoints(100);
        // A fifth of a second at each rate: 6, 12 or 48 frames. The score must then be about three
        // quarters of the way to 100. The second call adds 24, 48 or 192 frames, which makes one
        // second in all.
        RunFrames(framesPerSecond / 5);
        Assert.InRange(int.Parse(Hud.Find<BoardScoreWidget>()!.Find<Text>()!.Value, null), 73, 77);
        RunFrames(framesPerSecond * 4 / 5);
        Assert.InRange(Hud.Find<ScoreSliderPanel>()!.Find<ProgressBar>()!.Value, .059f, .061f); // of 1000

        // Calls Frame directly so that the test fixes the length of each step itself.
        void RunFrames(int count)
        {
            for (; count > 0; count--)
                game.App.Frame(1f / framesPerSecond);
        }
    }

    [Fact]
    public void The_record_shows_its_score_until_it_is_reached()
    {
        Play();
        var record = Hud.Find<DashBoardPanel>()!.Score;
        Assert.False(record.Active);
        // The first game has no earlier score to beat, so the record stays hidden even after
        // points are made.
        game.Player.PlayBestMove();
        Assert.False(record.Active);
        // Read before the restart, because the new game begins its own score.
        var best = Classic.GetGameDataHandler().CurScore;
        Restart.CurrentGame(EGameMode.Tradition);
        Assert.Equal((true, $"{best}"), (record.Active, record.Value));
        // Stops at the first move that reaches the old best. The limit of 20 keeps a poor run of
        // pieces from looping on, and the test then fails at the assertion below.
        for (var moves = 0; moves < 20 && Classic.GetGameDataHandler().CurScore < best; moves++)
            game.Player.PlayBestMove();
        Assert.False(record.Active);
    }

    [Theory]
    [InlineData(290, 20, 5)] // The very first gift.
    [InlineData(690, 30, 5)]
    [InlineData(4990, 45, 6)]
    public void The_contents_of_a_gift_are_counted_on_the_page(int points, int keys, int rotateItems)
    {
        Play();
        TodayScoreManager.Instance.OnScoreAddedListener(points);
        Restart.CurrentGame(EGameMode.Tradition);
        // Carries the total over the gift's mark, for example from 290 to 310, and the four
        // seconds let the bar arrive and the contents be counted. The expected numbers are the
        // totals shown, not the amounts added.
        AddPoints(20);
        game.Run(seconds: 4);
        Assert.Equal(
            ($"{keys}", $"{rotateItems}"),
            (game.One<HolderUI>().Find<Badge>()!.Value, RotateButton.Count.Value)
        );
    }

    [Fact]
    public void A_finger_shows_the_way_to_the_board_until_a_piece_is_taken()
    {
        Play();
        Hud.StartDragToBoardTutorial();
        Assert.Contains(game.All<Image>(), static image => image.Sprite == Game.Sprites.Finger);
        // Carry leaves the piece in the hand, so the finger must vanish on pick-up and not only on
        // the drop that Release makes.
        game.Player.Carry(0, new(4, 4));
        Assert.DoesNotContain(game.All<Image>(), static image => image.Sprite == Game.Sprites.Finger);
        game.Release();
        Restart.CurrentGame(EGameMode.Tradition);
        Assert.DoesNotContain(game.All<Image>(), static image => image.Sprite == Game.Sprites.Finger);
    }

    [Fact]
    public void A_finger_leads_a_piece_to_the_holder_until_one_lies_there()
    {
        Play();
        Assert.NotNull(Hud.StartDragToHolderTutorial(useHint: true, out var slot));
        Assert.Equal(0, slot);
        Assert.Contains(game.All<Image>(), static image => image.Sprite == Game.Sprites.Finger);
        game.Drag(
            Classic.GetSlotsContainer().GetSlotView(0).WorldCenter,
            Classic.GetSlotsContainer().GetHolderRect()!.WorldCenter - new Vector2(0, 100)
        );
        Assert.False(Classic.IsHolderEmpty());
        Assert.DoesNotContain(game.All<Image>(), static image => image.Sprite == Game.Sprites.Finger);
        // Once the slots are emptied there is no piece left to lead, so the next call returns null
        // instead of a tutorial.
        foreach (var view in Classic.GetBlockSlotDataManager().Slots)
            Classic.GetSlotsContainer().GetSlotView(view.SlotIndex).RemoveSlot();
        Assert.Null(Hud.StartDragToHolderTutorial(useHint: false, out _));
    }

    /// <summary>Joins the experiment in which the home page tells of hard mode before it is open.</summary>
    void JoinHardModeTrial()
    {
        // The version is set and saved before the game is disposed, so that the second launch
        // finds it. The experiment's answer is installed after Launch but before the frames that
        // finish loading. The game field is replaced here, so pages fetched earlier belong to the
        // old game and must be looked up again.
        Env.FirstLaunchVersion = "2.4.8";
        game.App.FlushSaves();
        game.Dispose();
        game = Launched();
        game.Launch();
        game.App.Phone.Class(ABTestAndroid.AndroidClassName)["getAbTestData"] = () => """{"limit_value_start":3}""";
        game.RunUntil(static () => UIManager.Exists && UIManager.Instance.GameModuleInit);
        game.Run(seconds: 1);
        UIManager.Instance.Close(UIType.TotalScoreBubble);
    }

    [Fact]
    public void Classic_or_hard_can_be_chosen_once_hard_mode_is_open()
    {
        Assert.False(game.One<HomePageUI>().ModeToggle.Active);
        JoinHardModeTrial();
        var toggle = game.One<HomePageUI>().ModeToggle;
        Assert.True(toggle.Active);
        var chosen = EGameMode.None;
        toggle.AddChangeModeAction(mode => chosen = mode);
        game.Run(seconds: .1f);
        game.Tap(toggle);
        // While hard mode is closed, a tap only opens a bubble and the callback is not called, so
        // chosen keeps its starting value.
        Assert.Equal((EGameMode.None, true), (chosen, UIManager.Instance.IsUIOpened(UIType.BubblePopUp)));
        HellManager.EnableHellMode();
        game.Run(seconds: 3);
        game.Tap(toggle);
        Assert.Equal(EGameMode.Hell, chosen);
    }
}
