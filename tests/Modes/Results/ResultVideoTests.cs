/*
 * Checks the offer on the result screen that pays rotation items for a video. The constructor
 * loses a game, waits for the result, arms the offer and lets two of its five seconds pass, so
 * each test starts with a button that can be tapped.
 */
using Device.Ads;
using Game.Ads;
using Game.Modes.Results;
using Game.Props.Rotate;
using Tests.Ads;

namespace Tests.Modes.Results;

public sealed class ResultVideoTests : PlayedGame
{
    readonly ResultVideoWidget offer;

    public ResultVideoTests()
    {
        Lose();
        game.PassRankStrip();
        game.Run(seconds: 5);
        offer = game.One<NewResultUI>().VideoWidget;
        game.OfferVideo(GameAdsDefine.PlacementId.HighPriceVideo);
        offer.Arm(0, 0, EGameMode.Tradition);
        game.Run(seconds: 2);
    }

    [Fact]
    public void A_watched_video_pays_three_items_once_and_starts_the_next_game()
    {
        var before = RotateManager.Instance.ItemCount;
        game.Tap(offer.Button);
        game.WatchAd();
        // Reports the success a second time; the count must still rise by three, not six.
        ResultVideoHandler.OnVideoSuccess("again");
        game.Run(seconds: 2);
        Assert.Equal(
            (before + 3, false, 0),
            (RotateManager.Instance.ItemCount, UIManager.Instance.IsUIOpened(UIType.NewResult), Grid.FillCount())
        );
    }

    [Fact]
    public void Without_a_video_the_offer_comes_back_for_the_rest_of_its_five_seconds()
    {
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = false };
        game.Tap(offer.Button);
        // With the constructor's two seconds this makes 4.5, so the button is still there; one
        // more second makes 5.5 and it is gone.
        game.Run(seconds: 2.5f);
        Assert.True(offer.Button.Active);
        game.Run(seconds: 1);
        Assert.False(offer.Button.Active);
    }
}
