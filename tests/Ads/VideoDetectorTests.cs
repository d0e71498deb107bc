/*
 * Checks the detectors that ask the service whether videos are ready and remember the answers. The
 * constructor makes a video known and then records later changes, so each test starts from a valid
 * video and an empty list.
 */
using Device.Ads;
using Engine.Web;
using Game.Ads;
using Game.Ads.Videos;
using static Game.Ads.GameAdsDefine;

namespace Tests.Ads;

public sealed class VideoDetectorTests : StartedGame
{
    const string Video = PlacementId.RotateVideo;

    readonly List<string> changes = [];

    public VideoDetectorTests()
    {
        game.OfferVideo();
        Detectors.VideoStateChange += (_, position, ready) => changes.Add($"{position} {ready}");
    }

    static VideoDetectors Detectors => GameAdManager.Instance.Detectors;

    [Fact]
    public void Detectors_rest_for_fifty_seconds_at_most_and_then_ask_in_turn()
    {
        Detectors.AddDcRewardVideoDetector();
        Detectors.ConsumeVideo(Video);
        // One long frame brings the time to just under 50 seconds: 49 + 0.9 = 49.9. At 50.4 the
        // first detector has asked, and the second follows within the next second.
        game.App.Frame(49);
        game.Run(seconds: .9f);
        Assert.Equal(["revival False"], changes);
        game.Run(seconds: .5f);
        Assert.Equal(["revival False", "revival True"], changes);
        game.Run(seconds: 1);
        Assert.Equal(["revival False", "revival True", "dc_start_rv True"], changes);
    }

    [Fact]
    public void Without_a_network_nothing_is_asked_and_what_is_known_stays()
    {
        game.App.Network.Use(new NoConnection());
        Detectors.AddDcRewardVideoDetector();
        game.Run(seconds: 3);
        Assert.Empty(changes);
        // No answer is not taken as a refusal: the video found in the constructor stays valid.
        Assert.True(Detectors.IsVideoValid(Video));
    }

    [Fact]
    public void A_late_answer_does_not_offer_a_video_that_has_been_used_since()
    {
        AdService.Instance.Responder.Delay = 2;
        Detectors.AddDcRewardVideoDetector();
        // The question is out but its answer takes 2 seconds. The video is used in between, so the
        // answer is out of date when it lands and must be dropped.
        game.Run(seconds: 1);
        Detectors.ConsumeVideo(Video);
        game.Run(seconds: 3);
        Assert.False(Detectors.IsVideoValid(Video));
    }
}
