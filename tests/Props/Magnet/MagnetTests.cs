/*
 * Covers the magnet button through its states: a use with its cool-down, the guide, and the videos
 * that earn a magnet when none is left. Own prepares a player who is past the guide and restarts
 * the game, so each case that uses it begins from saved data. Tests then lay out a board, tap the
 * button and compare its state, the magnets left and the open screens. Kills and clock changes in
 * between check that saved data and wall time, not the running page, decide what holds.
 */
using System.Text;
using Device.Ads;
using Game.Ads;
using Game.Board.Grid;
using Game.Modes;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Magnet;
using Game.Tutorials.Overlay;
using Tests.Ads;
using Tests.Modes;
using static Game.Props.Magnet.EMagnetBtnState;

namespace Tests.Props.Magnet;

public sealed class MagnetTests : PlayedGame
{
    /// <summary>Two staggered rows, which the magnet joins into one full row.</summary>
    static readonly string[] staggered = ["X.X.X.X.X.", ".X.X.X.X.X"];

    static PropManager Props => PropManager.Instance;
    static int Magnets => Props.GetPropCount(PropType.Magnet);
    static int FilledCells => Grid.GetBoardData().Cast<int>().Count(static cell => cell > 0);
    /// <summary>
    /// Names come in the order of the enum's values. "NormalPlayPage" alone means that no dialog is
    /// left open over the game.
    /// </summary>
    static string OpenScreens => string.Join(" ", Enum.GetValues<UIType>().Where(UIManager.Instance.IsUIOpened));
    MagnetPropUI Button => game.One<MagnetPropUI>();

    /// <summary>Becomes a player of the tenth day who has had the guide.</summary>
    void Own(int magnets)
    {
        Env.ModifyLivingDay(10);
        Props.FinishedGuide(PropType.Magnet);
        Props.AddMagnet(magnets);
        // Gives the game a frame to save these changes before the kill.
        game.Run(0);
        KillAndStart();
    }

    void TapTwice(Node button)
    {
        // Taken once, so that the second tap hits the same spot even if the first one hides or
        // moves the button.
        var point = button.WorldCenter;
        game.Tap(point);
        game.Tap(point);
        game.Run(seconds: .6f);
    }

    void PassWallTime(int seconds)
    {
        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromSeconds(seconds));
        // The wall clock jumps without any frames, so the page needs a little running time to
        // notice.
        game.Run(seconds: 1.1f);
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void From_the_tenth_day_a_crowded_board_starts_the_guide(int day, bool guided)
    {
        Env.ModifyLivingDay(day);
        // Eight rows of eight make 64 filled cells, a crowded board in which the last two columns
        // stay free for the move.
        SetBoard([101, 101, 101], [.. Enumerable.Repeat("XXXXXXXX..", 8)]);
        game.Player.Put(0, new(0, 8));
        Assert.Equal(guided, UIManager.Instance.IsUIOpened(UIType.MagnetTutorial));
    }

    [Fact]
    public void The_guide_survives_a_kill_gives_one_use_and_starts_no_cool_down()
    {
        Env.ModifyLivingDay(10);
        SetBoard([101, 101, 101], [.. Enumerable.Repeat("XXXXXXXX..", 8)]);
        game.Player.Put(0, new(0, 8));
        game.Run(seconds: .5f);
        KillAndStart();
        game.Back();
        // Neither the kill nor Back ends the guide, and its one magnet has not been given twice.
        Assert.Equal((true, 1), (UIManager.Instance.IsUIOpened(UIType.MagnetTutorial), Magnets));

        TapTwice(Button);
        // Idle instead of Cd: the guide's magnet is used up without a cool-down.
        Assert.Equal((Idle, 0, "NormalPlayPage"), (Button.State, Magnets, OpenScreens));
        KillAndStart();
        Assert.Equal((Idle, 0, "NormalPlayPage"), (Button.State, Magnets, OpenScreens));
        // The piece was put into row 0 and the magnet has pulled it down its column to row 9.
        Assert.Equal(1, Grid.GetBoardData()[9, 8]);
    }

    [Fact]
    public void A_use_clears_what_fills_and_starts_a_cool_down_that_outlasts_a_kill()
    {
        Own(2);
        SetBoard([101, 101, 101], staggered);
        TapTwice(Button);
        // Only one of the two magnets is gone, so the second tap did nothing. The gaps of one row
        // are filled by the cells of the other, and the full row clears.
        Assert.Equal((Cd, 1, 0), (Button.State, Magnets, FilledCells));
        TapTwice(Button);
        Assert.Equal(["cd"], SentEvents.Of("magnet_btn_click", "result"));

        KillAndStart();
        Assert.Equal((Cd, 1, 0), (Button.State, Magnets, FilledCells));
        // The whole file is compared. With three dollar signs only triple braces insert a value,
        // which lets the braces of the JSON stand as they are.
        Assert.Equal(
            $$$"""{"Magnet":{"Count":1,"IsGuide":true,"Limited":true,"IsVideoTip":false,"IsInCd":true,"ExpiredTime":{{{Props.GetExpiredTime()}}},"Cd":600.0},"UsingTimes":{"Magnet":1}}""",
            game.App.Files.Read("prop_data", Encoding.UTF8.GetString)
        );
        // 580 seconds and the few that have run so far stay below the 600 of the cool-down. The
        // next 30 pass it.
        PassWallTime(580);
        Assert.Equal(Cd, Button.State);
        PassWallTime(30);
        Assert.Equal((Idle, false), (Button.State, Props.IsInCd()));
    }

    [Fact]
    public void A_cool_down_is_saved_although_nothing_else_has_changed()
    {
        Own(1);
        // Sets the cool-down without a use, so the count stays as it was and cannot be what
        // triggers the save.
        Props.SetExpiredTime(TimeUtils.GetUnixTimeMap(), isInCd: true);
        game.Run(0);
        KillAndStart();
        Assert.Equal(Cd, Button.State);
    }

    [Fact]
    public void A_clock_that_was_ahead_once_does_not_prolong_the_cool_down()
    {
        Own(2);
        SetBoard([101, 101, 101], staggered);
        TapTwice(Button);
        // Now lies a year before the start of the cool-down. Plain subtraction would leave a year
        // to wait, but the cool-down has to count as over.
        game.SkipTime(TimeSpan.FromDays(-365));
        Assert.Equal((Idle, false), (Button.State, Props.IsInCd()));
    }

    [Fact]
    public void A_new_game_ends_the_cool_down()
    {
        Own(1);
        SetBoard([101, 101, 101], staggered);
        TapTwice(Button);
        Classic.StartNewGame(StartGameSource.MainRecover, false);
        game.Run(seconds: .1f);
        Assert.Equal((Idle, false), (Button.State, Props.IsInCd()));
    }

    [Fact]
    public void A_magnet_that_would_move_nothing_is_kept()
    {
        Own(1);
        // Three columns filled from top to bottom have no gap into which a cell could be pulled.
        SetBoard([101, 101, 101], [.. Enumerable.Repeat("XXX.......", 10)]);
        TapTwice(Button);
        Assert.Equal((Click, 1, false), (Button.State, Magnets, Props.IsInCd()));
        Assert.Empty(SentEvents.Of("prop_use"));
    }

    [Fact]
    public void The_first_video_is_explained_and_earns_one_magnet_that_outlasts_a_kill()
    {
        Own(0);
        game.OfferVideo();
        game.Run(seconds: .1f);
        TapTwice(Button);
        TapTwice(game.One<MagnetPropAdTipUI>().watchBtn.button);
        game.WatchAd();
        game.Run(seconds: 1);
        // The earned magnet waits for a tap of its own, and one video earns one in spite of the
        // double tap.
        Assert.Equal((Click, 1, "NormalPlayPage"), (Button.State, Magnets, OpenScreens));
        KillAndStart();
        // The flag that the video has been explained is saved too.
        Assert.Equal((Click, 1, true), (Button.State, Magnets, Props.IsMagnetAdVideoTip));
    }

    [Fact]
    public void After_a_refusal_the_button_plays_the_video_itself_and_waits_for_one_that_is_not_ready()
    {
        Own(0);
        game.OfferVideo();
        game.Run(seconds: .1f);
        TapTwice(Button);
        game.Back();
        game.Run(seconds: .5f);
        Assert.Equal("NormalPlayPage", OpenScreens);

        // The explanation was refused but counts as seen, so this tap leads straight to the video.
        TapTwice(Button);
        game.WaitForAd();
        // Withdraws the supply while this video is still showing, so none is ready once it closes.
        game.StopVideos();
        game.CloseAdEarly();
        game.Run(seconds: 2);
        Assert.Equal((Video, 0), (Button.State, Magnets));

        TapTwice(Button);
        Assert.Equal(Load, Button.State);
        // Long enough for the button to give up waiting and offer the video again.
        game.Run(seconds: 7);
        Assert.Equal(Video, Button.State);

        TapTwice(Button);
        // The video turns up while the button is loading and starts without another tap.
        game.OfferVideo();
        game.WatchAd();
        game.Run(seconds: .5f);
        Assert.Equal((Click, 1), (Button.State, Magnets));
    }

    [Fact]
    public void In_danger_the_button_lights_up_and_its_video_uses_the_magnet_at_once()
    {
        Own(0);
        game.OfferVideo();
        SetBoard([101, 118, 118], stripes);
        Button.TryShowDangerHint();
        Assert.Equal((true, true), (Button.HintBubbleShowing, Button.View.DangerHintBubble.Active));

        TapTwice(Button);
        game.Tap(game.One<MagnetPropAdTipUI>().watchBtn.button);
        game.WatchAd();
        game.Run(seconds: 1);
        // Unlike a magnet earned in calm play, this one is spent at once: none is left and the
        // cool-down runs.
        Assert.Equal((Cd, 0, false), (Button.State, Magnets, Button.HintBubbleShowing));
        Assert.Equal(["magnet hint_rv"], SentEvents.Of("prop_use", "prop_name", "source"));
        // The default of 1 makes sure that the 0 was really stored.
        Assert.Equal(0, game.App.Prefs.GetInt("IS_FIRST_RISK_TIP", 1));
    }

    [Fact]
    public void A_lost_game_starts_no_video_neither_clicked_nor_awaited()
    {
        Own(0);
        // With the explanation out of the way a tap would start a video directly, so the absence
        // of one is due to the lost game.
        Props.IsMagnetAdVideoTip = true;
        game.OfferVideo();
        game.Run(seconds: .1f);
        Lose();
        TapTwice(Button);
        Assert.Empty(game.All<FullScreenAd>());

        Classic.Restart();
        TapTwice(Button);
        game.WaitForAd();
        game.StopVideos();
        game.CloseAdEarly();
        game.Run(seconds: 2);
        TapTwice(Button);
        Assert.Equal(Load, Button.State);
        // Leaves the page while the button is still loading. The video that arrives afterwards
        // must not start over the home page.
        game.Back();
        game.RunUntil(static () => UIManager.Instance.Front == UIType.HomePage);
        game.OfferVideo();
        game.Run(seconds: 1);
        Assert.Equal((Video, 0), (Button.State, game.All<FullScreenAd>().Count));
    }

    [Fact]
    public void The_finger_that_says_to_park_the_last_piece_goes_when_the_magnet_makes_room()
    {
        Own(1);
        // Only one piece is left and the striped board has no room for it, so the holder is the
        // way out that the finger points to.
        SetBoard([118, 0, 0], stripes);
        Classic.CheckState(false);
        Assert.Single(game.All<DragFinger>());
        TapTwice(Button);
        Assert.Empty(game.All<DragFinger>());
    }

    [Fact]
    public void A_page_with_gifts_banner_and_danger_hint_allocates_nothing()
    {
        Own(1);
        game.OfferVideo();
        // The banner comes only with the protection off and with banners in the supply.
        GameAdManager.Instance.SetAdProtect(false);
        AdService.Instance.Fill = AdService.Instance.Fill with { Banner = true };
        game.RunUntil(() => game.All<BannerAd>().Count > 0);
        Assert.NotEmpty(game.All<BoxItemUI>());
        SetBoard([101, 118, 118], stripes);
        Button.TryShowDangerHint();
        game.Run(seconds: 2);
        // Confirms that the hint is still showing, so that the measured frames include it along
        // with the banner and the gifts.
        Assert.True(Button.HintBubbleShowing);
        Assert.Equal(0, Allocations.Measure(() => game.Run(seconds: .2f)));
    }
}
