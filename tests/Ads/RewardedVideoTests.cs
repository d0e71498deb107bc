/*
 * Follows rewarded videos from request to payment, through repeated answers, mishaps, overlapping
 * requests and a killed app. One helper makes the requests and writes each callback into a shared
 * list, so the tests compare both what was called and in which order. A request first reports
 * whether a video is ready, then shows the notice and the ad, and ends as paid or failed. The app
 * is paused only under the ad.
 */
using Device.Ads;
using Game.Ads;
using Game.Ads.Counters;
using Game.Analytics.Counters;
using Game.Props.Rotate;
using Tests.Modes;
using static Game.Ads.GameAdsDefine;

namespace Tests.Ads;

public sealed class RewardedVideoTests : PlayedGame
{
    readonly List<string> heard = [];

    static GameAdManager Ads => GameAdManager.Instance;

    /// <summary>
    /// The name is added to each entry, which tells the callbacks of several requests apart in the
    /// list.
    /// </summary>
    void Request(string name = "", Action? whenPaid = null)
    {
        Ads.CreateAdShowId();
        Ads.ShowRewardAd(
            PlacementId.RotateVideo,
            Position.RevivalRv,
            ready => heard.Add((ready ? "ready" : "none") + name),
            _ =>
            {
                // Written before the extra action runs, so that entries from a request nested in
                // it come after this one.
                heard.Add("paid" + name);
                whenPaid?.Invoke();
            },
            _ => heard.Add("failed" + name)
        );
    }

    [Fact]
    public void A_watched_video_pays_once_though_the_service_says_everything_twice()
    {
        game.OfferVideo();
        AdService.Instance.Responder.Repeats = true;
        // The second request is made inside the payment of the first. The video is spent by then,
        // so it hears "none again", and the repeated answers add nothing.
        Request(whenPaid: () => Request(" again"));
        game.WatchAd();
        Assert.Equal(["ready", "paid", "none again"], heard);
        Assert.False(game.App.Paused);
        game.RunUntil(Ads.IsRevivalVideoValid, seconds: 3);
    }

    [Theory]
    [InlineData("closed early")]
    [InlineData("escaped")]
    [InlineData("minimised during the notice")]
    [InlineData("gone during the notice")]
    public void A_video_that_pays_nothing_says_so_and_the_next_one_works(string mishap)
    {
        game.OfferVideo();
        Request();
        // After 0.6 seconds the notice is still open, which the two mishaps during the notice rely
        // on.
        game.Run(seconds: .6f);
        switch (mishap)
        {
            case "closed early":
                game.CloseAdEarly();
                break;
            case "escaped":
                game.WaitForAd();
                game.Back();
                // A run of no time lets the back key take effect without moving the clock.
                game.Run(0);
                break;
            case "minimised during the notice":
                game.App.Pause(true);
                game.App.Pause(false);
                break;
            default:
                // The fill vanishes before the ad opens, so the notice has to give up by itself,
                // within 6 seconds.
                AdService.Instance.Fill = new(false, false, Rewarded: false);
                game.RunUntil(static () => !UIManager.Instance.IsUIOpened(UIType.PreloadAD), seconds: 6);
                break;
        }
        Assert.Equal(["ready", "failed"], heard);

        game.OfferVideo();
        Request();
        game.Run(seconds: .9f);
        // The new request gets a full notice of its own. Time left over from the failed one would
        // have opened the ad, and paused the app, too early.
        Assert.False(game.App.Paused);
        game.WatchAd();
        Assert.Equal(["ready", "failed", "ready", "paid"], heard);
    }

    [Fact]
    public void Two_requests_at_once_show_one_video_and_pay_the_second()
    {
        game.OfferVideo();
        Request(" 1");
        Request(" 2");
        game.WatchAd();
        game.Run(seconds: 2);
        // The second request takes the place of the first, which hears neither a payment nor a
        // failure.
        Assert.Equal(["ready 1", "ready 2", "paid 2"], heard);
        Assert.False(game.App.Paused);
    }

    [Fact]
    public void A_request_without_a_video_is_counted_and_opens_nothing()
    {
        Request();
        // The refusal arrives in a later frame and not inside the call, so a caller cannot rely on
        // an answer when the request returns.
        Assert.Empty(heard);
        game.Run(seconds: .1f);
        Assert.Equal(["none"], heard);
        Assert.False(UIManager.Instance.IsUIOpened(UIType.PreloadAD));
        // The day's count for this position includes requests that found no video, while the count
        // of watched videos does not.
        Assert.Equal(1, StaticsDataManager.Instance.QueryVideo(StaticsDataManager.Session.Day, Position.RevivalRv));
        Assert.Equal(0, Count(DataKind.WATCH_VIDEO));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(6, 3)]
    public void A_kill_under_the_ad_keeps_the_game_and_whatever_was_earned(float secondsWatched, int earned)
    {
        ClearRows(1);
        game.OfferVideo();
        // Taken after the clear and before the ad, as the state that must survive the kill. Two
        // seconds of watching earn nothing, six earn the 3 items.
        var (score, items) = (Score, RotateManager.Instance.ItemCount);
        Request(whenPaid: static () => RotateManager.Instance.AddFromAd(3));
        game.WaitForAd();
        game.Run(secondsWatched);
        KillAndStart();
        Assert.Equal((score, items + earned), (Score, RotateManager.Instance.ItemCount));
    }
}
