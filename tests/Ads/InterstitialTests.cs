/*
 * Checks when interstitials are shown, refused, paced, reported and paid. Most tests first offer
 * an ad to the simulated service, then pass a request to a helper that tells from the notice
 * whether it was accepted and closes the ad again. That helper and the one that passes time both
 * advance the game clock, so their seconds count towards the pacing under test. The last test
 * needs no ad on screen and reads the show id to see whether one was asked for.
 */
using Device.Ads;
using Device.Analytics;
using Game.Ads;
using Game.Ads.Interstitials;
using Game.Analytics.Counters;
using Game.Modes;
using Tests.Modes;
using static Game.Ads.GameAdsDefine;
using static Game.Ads.Interstitials.RoundEndAdDefine;

namespace Tests.Ads;

public sealed class InterstitialTests : PlayedGame
{
    static GameAdManager Ads => GameAdManager.Instance;
    static bool NoticeIsOpen => UIManager.Instance.IsUIOpened(UIType.PreloadAD);

    /// <summary>Returns whether the request led to an ad, which is closed again.</summary>
    bool Shows(Action request)
    {
        request();
        game.Run(seconds: .1f);
        // The notice opens within a tenth of a second of an accepted request, so a missing notice
        // means a refusal and there is no ad to close.
        if (!NoticeIsOpen)
            return false;
        game.CloseAdEarly();
        game.Run(seconds: 1); // the next ad loads
        return true;
    }

    /// <summary>
    /// Steps in frames of one whole second, so a wait of 170 seconds takes 170 frames.
    /// </summary>
    void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
            game.App.Frame(1);
    }

    static void AfterGame() => Ads.ShowInterAd(Position.EndGameInter, null);

    [Fact]
    public void An_interstitial_follows_its_notice_pauses_the_game_and_is_reported()
    {
        game.OfferInterstitial();
        // Events from the start of the game are skipped by this count, which must be taken before
        // the request.
        var earlier = AnalyticsService.Instance.Sent.Count();
        AfterGame();
        // The notice is still open after 0.9 seconds and gone after 1.2. The pause begins with the
        // ad and not with the notice.
        game.Run(seconds: .9f);
        Assert.Equal((true, false), (NoticeIsOpen, game.App.Paused));
        game.Run(seconds: .3f);
        Assert.Equal((false, true), (NoticeIsOpen, game.App.Paused));
        game.WatchAd();
        Assert.False(game.App.Paused);
        Assert.Equal(
            [
                "act_adtry_interstitial",
                "ad_show_timing",
                "act_adtry_interstitial_unite",
                "adsdk_mediation_callback_received",
            ],
            AnalyticsService
                .Instance.Sent.Skip(earlier)
                .Select(static sent => sent.Name)
                .Where(static name => name.Contains("ad"))
        );
        Assert.Equal([Ads.AdShowID], SentEvents.Of("ad_show_timing", "ad_show_id"));
        Assert.Equal(1, Count(DataKind.WATCH_INTER));
    }

    [Theory]
    [InlineData("after a game", 60)]
    [InlineData("puzzle", 30)]
    [InlineData("event", 10)]
    public void Each_kind_keeps_its_distance_and_spares_a_new_player(string kind, int seconds)
    {
        // The text "after a game" has no arm of its own and falls through to the default.
        Action request = kind switch
        {
            "puzzle" => Ads.ShowPuzzleInterAd,
            "event" => static () => Ads.ShowOrrivaneInter(Position.OrrivaneEndInter),
            _ => AfterGame,
        };
        game.OfferInterstitial();
        Ads.SetAdProtect(true);
        // A refusal under protection must not start the waiting time, since the request right
        // after it has to succeed.
        Assert.False(Shows(request));
        Ads.SetAdProtect(false);
        Assert.True(Shows(request));
        // The helper ran for at least 1.1 seconds around the accepted ad. For 60 that makes 58 +
        // 1.1 = 59.1 seconds at the refusal, and two more seconds take it past 60.
        Pass(seconds - 2);
        Assert.False(Shows(request));
        Pass(2);
        Assert.True(Shows(request));
    }

    [Fact]
    public void The_service_has_no_second_interstitial_for_three_minutes_but_has_videos()
    {
        game.OfferInterstitial();
        game.OfferInterstitial(PlacementId.ClassicInterstitial);
        // The service now enforces its own gap, on top of the 30 seconds that the game keeps
        // between puzzle ads. That is why the request after 170 seconds is refused.
        AdService.Instance.SecondsBetweenInterstitials = game.App.Settings.SecondsBetweenInterstitials;
        Assert.True(Shows(Ads.ShowPuzzleInterAd));
        Pass(170);
        Assert.False(Shows(Ads.ShowPuzzleInterAd));
        // Another placement is refused too, so the service's gap is shared between placements.
        Assert.False(Shows(static () => Ads.Interstitials.ShowRoundEndInter(Position.RoundEndInter, null)));
        game.OfferVideo();
        Assert.True(Shows(static () => Ads.ShowRewardAd(PlacementId.RotateVideo, Position.MagnetRv, null, null)));
        // These 10 seconds and the earlier 170 make three minutes since the interstitial. The
        // video in between does not start the gap anew.
        Pass(10);
        Assert.True(Shows(Ads.ShowPuzzleInterAd));
    }

    [Fact]
    public void A_video_keeps_interstitials_away_but_a_round_end_ad_does_not()
    {
        game.OfferInterstitial();
        game.OfferInterstitial(PlacementId.ClassicInterstitial);
        Assert.True(Shows(static () => Ads.Interstitials.ShowRoundEndInter(Position.RoundEndInter, null)));
        // A round-end ad leaves the general pacing open, while the video below closes it for the
        // ad after a game.
        Assert.True(Ads.Pacing.IsInterAdTimeAllowed());
        game.OfferVideo();
        Assert.True(Shows(static () => Ads.ShowRewardAd(PlacementId.RotateVideo, Position.MagnetRv, null, null)));
        Assert.False(Shows(AfterGame));
    }

    [Theory]
    [InlineData(StartGameSource.Menu, EGameMode.Tradition, 1, 30, false)]
    [InlineData(StartGameSource.Menu, EGameMode.Hell, 2, 1, true)]
    [InlineData(StartGameSource.Menu, EGameMode.Puzzle, 2, 30, false)]
    [InlineData(StartGameSource.Result, EGameMode.Tradition, 2, 29, false)]
    [InlineData(StartGameSource.Result, EGameMode.Tradition, 1, 30, true)]
    public void A_new_game_brings_an_ad_only_to_a_seasoned_player(
        StartGameSource source,
        EGameMode mode,
        int gamesThisLaunch,
        int playDays,
        bool shown
    )
    {
        game.OfferInterstitial();
        // Both values must be set before the start, which decides on the ad. From the result page
        // 29 play days bring none and 30 bring one, even with a count of 1. From the menu, Hell
        // brings one on the first play day with a count of 2.
        GameStatistics.NewGameCountInThisSession = gamesThisLaunch;
        Env.PlayDayCount = playDays;
        Assert.Equal(shown, Shows(() => PlayerLifeCycle.StartNewGame(source, mode)));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_later_ad_does_not_run_the_close_action_of_an_earlier_one(bool minimiseDuringNotice, int expectedRuns)
    {
        game.OfferInterstitial();
        Ads.CreateAdShowId();
        var runs = 0;
        Ads.Interstitials.ShowInter(PlacementId.MainPageInterstitial, Position.KeepOnInter, null, _ => runs++);
        // Half a second is within the notice, so a pause at this point hits the notice and not the
        // ad.
        game.Run(seconds: .5f);
        if (minimiseDuringNotice)
        {
            // Minimising drops the request, and its close action must stay unrun even when the
            // later ad closes. Without it the ad closes normally and the action runs once, before
            // the second ad.
            game.App.Pause(true);
            game.App.Pause(false);
        }
        else
            game.CloseAdEarly();
        game.OfferInterstitial();
        Assert.True(Shows(Ads.ShowPuzzleInterAd));
        Assert.Equal(expectedRuns, runs);
    }

    [Fact]
    public void An_interstitial_can_stand_in_for_a_missing_video_and_pays_once()
    {
        game.OfferInterstitial();
        // Only an interstitial is on offer, so the request has to fall back on its second
        // placement. The service repeats its answers, and the count of 1 shows that the repeat is
        // not paid.
        AdService.Instance.Responder.Repeats = true;
        Ads.CreateAdShowId();
        var paid = 0;
        Ads.Videos.ShowRewardVideoAndInter(
            PlacementId.RotateVideo,
            PlacementId.MainPageInterstitial,
            Position.MagnetRv,
            null,
            _ => paid++,
            null
        );
        game.WatchAd();
        Assert.Equal(1, paid);
    }

    // Each number is a round's end, and is both its score and the cells filled. A negative one brings a video offer.
    [Theory]
    [InlineData(EControlType.RoundCountInd, 2, new[] { 1, 1, 1, 90, 1, 1 }, ".x...x")]
    [InlineData(EControlType.RoundCount, 2, new[] { 1, 1, 1, 90, 1, 1 }, ".x..x.")]
    [InlineData(EControlType.RoundCountInd, 2, new[] { 1, -1, 1, 1 }, "...x")]
    [InlineData(EControlType.Score, 10, new[] { 9, 10, 19, 3, 13 }, ".x..x")]
    [InlineData(EControlType.Trophy, 1, new[] { 1, 1 }, "..")]
    public void Round_ends_ask_for_ads_by_their_rule(EControlType rule, int every, int[] rounds, string expected)
    {
        Ads.SetAdProtect(false);
        // The round of 90 exceeds the 50 given here and brings no ad. RoundCountInd then needs two
        // more rounds, while RoundCount keeps the one it had and needs one. A video offer also
        // starts the count again. Score asks when a new multiple of ten is reached: 10 does, 19
        // does not, and after the drop to 3 the 13 does. Trophy ignores round ends.
        RoundEndAdHandler.SetCDType(rule, every, value2: 50);
        // The query is lazy and runs once, in order, when the text is joined below. Each step
        // compares the show id before and after, because a new id is the trace that an ad was
        // asked for.
        var asked = rounds.Select(static round =>
        {
            var before = Ads.AdShowID;
            RoundEndAdHandler.OnGameRoundEnd(Math.Abs(round), hasRewardShow: round < 0, Math.Abs(round));
            return Ads.AdShowID == before ? '.' : 'x';
        });
        Assert.Equal(expected, string.Concat(asked));
    }
}
