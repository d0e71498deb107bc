/*
 * Checks the offer to continue a lost classic game by watching a video. The constructor makes a
 * video available, loses the game and waits for the dialog, so each test starts with the offer
 * open. From there the tests accept, decline, break off the video or kill the app, and look at the
 * game's state, its counters and the journal of events. WatchAndPlayOn is the shared path of a
 * successful revival and can be repeated within a test.
 */
using Device.Ads;
using Game.Ads;
using Game.Analytics.Counters;
using Game.Home;
using Game.Modes.Classic;
using Game.Modes.Revival;
using Game.Shell.Dialogs;
using Tests.Ads;
using static Tests.Ads.JournalReader;

namespace Tests.Modes.Revival;

public sealed class RevivalTests : PlayedGame
{
    public RevivalTests()
    {
        game.OfferVideo();
        Lose();
        game.RunUntil(static () => IsOffered);
        game.Run(seconds: .3f);
    }

    static bool IsOffered => UIManager.Instance.IsUIOpened(UIType.Revival);
    UIButton VideoButton => game.One<RevivalUI>().VideoButton;

    void WatchAndPlayOn()
    {
        game.Tap(VideoButton);
        game.WatchAd();
        game.Run(seconds: 1);
        // A revived game is neither ending nor counted as over, and the move below proves that a
        // piece fits again.
        Assert.Equal((false, false, 0), (IsOffered, Classic.IsEnding, Count(DataKind.GAME_TIMES_OVER)));
        Assert.True(game.Player.PlayBestMove());
    }

    [Fact]
    public void A_watched_video_lets_the_game_go_on()
    {
        // Back must not dismiss the offer, since the next step still needs its button.
        game.Back();
        WatchAndPlayOn();
        Assert.Equal("dlg_show rv_time_load btn_click", EventsWith("revive_rv_dlg"));
        Assert.StartsWith("act_adtry_rv act_adtry_rv_unite", EventsWith("revival"));
    }

    [Fact]
    public void The_offer_tells_how_far_the_best_score_is_unless_this_game_holds_it()
    {
        // This game holds the best score itself, so there is no distance to show.
        Assert.False(game.One<RevivalUI>().ToBest.Active);
        WatchAndPlayOn();
        Classic.Restart();
        // The restarted game has 20 points against a best of 1520, which leaves the 1,500 in the
        // label.
        Classic.CheatAddScore(20);
        TraditionalManager.Instance.SetBestScore(1520);
        game.OfferVideo();
        Lose();
        game.RunUntil(static () => IsOffered);
        Assert.Contains(game.All<Label>(), static label => label.Value == "1,500 to your best");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_button_comes_back_after_a_video_that_paid_nothing(bool closedEarly)
    {
        // The video is either closed early or cut short by minimising the app; neither pays.
        game.Tap(VideoButton);
        if (closedEarly)
            game.CloseAdEarly();
        else
        {
            game.Run(seconds: .5f);
            game.App.Pause(minimised: true);
            game.App.Pause(minimised: false);
        }
        game.Run(seconds: .5f);
        // The dialog is back but its button is still locked, so the test waits for it before a
        // second try.
        Assert.Equal((true, false), (Classic.IsEnding, VideoButton.Interactable));
        game.RunUntil(() => VideoButton.Interactable);
        WatchAndPlayOn();
    }

    [Fact]
    public void Without_a_video_the_player_is_told_once_and_can_end_the_game()
    {
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = false };
        game.Tap(VideoButton);
        var toasts = new HashSet<ToastWidget>();
        // The player is told around the seventh second, so that second is left unchecked. Before
        // it the set must be empty, and after it hold one toast. The set keeps toasts that have
        // already gone, so a second one would raise the count.
        for (var second = 1; second <= 16; second++)
        {
            game.Run(seconds: 1);
            toasts.UnionWith(game.All<ToastWidget>());
            if (second != 7)
                Assert.Equal(second < 7 ? 0 : 1, toasts.Count);
        }
        // The position is stored because the first tap may already remove the button; the second
        // tap must not count the end twice.
        var close = game.One<RevivalUI>().Close.WorldCenter;
        game.Tap(close);
        game.Tap(close);
        game.Run(seconds: 1);
        Assert.Equal((false, 1), (IsOffered, Count(DataKind.GAME_TIMES_OVER)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_kill_before_the_reward_brings_the_offer_back_with_its_game(bool accepts)
    {
        Classic.CheatAddScore(30);
        game.Tap(VideoButton);
        game.WaitForAd();
        // The app goes while the ad is showing, before any reward was earned.
        game.Dispose();
        game = Launched();
        game.Start();
        game.Run(seconds: 4);
        // The offer belongs to the game, so it waits on the home page until that game is entered.
        Assert.False(IsOffered);
        game.Tap(game.One<HomePageUI>().Start);
        game.RunUntil(static () => IsOffered);
        game.Run(seconds: .5f);
        // The board with its 50 filled cells, the 30 points and the best score all come back from
        // the save.
        Assert.Equal((50, 30, 30), (Grid.FillCount(), Score, Classic.GetGameDataHandler().BestScore));
        Assert.Equal(1, FirstWeekDaysInfoManager.GetFinishNormalGameTimes(Env.DaysSinceFirstLaunch()));
        if (accepts)
        {
            game.OfferVideo();
            WatchAndPlayOn();
            return;
        }
        game.Tap(game.One<RevivalUI>().Close);
        game.RunUntil(static () => UIManager.Instance.IsUIOpened(UIType.NewResult));
        // Once declined, the game stays finished: the relaunch has no score, no offer pending and
        // one ended game.
        KillAndStart();
        Assert.Equal((0, false, 1), (Score, Classic.IsEnding, Count(DataKind.GAME_TIMES_END)));
    }

    [Fact]
    public void A_video_does_not_play_while_minimised_but_the_time_counts_towards_the_next_interstitial()
    {
        game.Tap(VideoButton);
        var ad = game.WaitForAd();
        Assert.False(GameAdManager.Instance.Pacing.IsInterAdTimeAllowed());
        game.App.Pause(minimised: true);
        // One frame of 61 seconds passes while minimised. The video must not advance, but the
        // interval before the next interstitial must.
        game.App.Frame(61);
        game.App.Pause(minimised: false);
        game.Run(0);
        Assert.Equal((false, true), (ad.Watched, GameAdManager.Instance.Pacing.IsInterAdTimeAllowed()));
    }

    [Fact]
    public void A_kill_under_the_ad_keeps_a_revival_that_was_earned()
    {
        game.Tap(VideoButton);
        var ad = game.WaitForAd();
        // The reward is earned once the ad counts as watched, even before it is closed, and the
        // flush puts the state on disk ahead of the kill.
        game.RunUntil(() => ad.Watched);
        game.Run(seconds: .2f);
        game.App.Files.Flush();
        KillAndStart();
        // The used revival is saved together with the board, and the game is not about to end
        // again.
        Assert.Equal((50, true, false), (Grid.FillCount(), Classic.GetGameDataHandler().HasRevival, Classic.IsEnding));
    }
}
