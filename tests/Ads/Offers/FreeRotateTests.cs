/*
 * Drives the dialog that grants rotate items, by tapping its button and comparing the item count
 * with the one read after it opened. Grants come in twos: the first is free, and later ones need a
 * video or the end of the cooldown. Tests that offer no video therefore prove that a grant was
 * free.
 */
using Game.Ads.Offers;
using Game.Props.Rotate;

namespace Tests.Ads.Offers;

public sealed class FreeRotateTests : StartedGame
{
    readonly RotateItemFetchByAD widget;
    readonly int before;

    public FreeRotateTests()
    {
        widget = UIManager.Instance.GetLayer(UILayer.Dialog).Add(new RotateItemFetchByAD());
        widget.OnShow();
        game.Run(seconds: 1);
        // Read after the dialog has settled, so that gains are measured from the taps alone.
        before = RotateManager.Instance.ItemCount;
    }

    int Gained => RotateManager.Instance.ItemCount - before;

    void Tap(float thenWait = 2.5f)
    {
        game.Tap(widget.Card.freeButton.WorldCenter);
        game.Run(thenWait);
    }

    [Fact]
    public void The_first_grant_is_free_and_the_next_needs_a_video_until_the_day_s_limit()
    {
        RotateManager.Instance.FreeRotateLimit = 2;
        Tap(thenWait: .2f);
        Assert.True(widget.OnBackClicked());
        Tap();
        // The back key is taken by the dialog while a grant runs and let through afterwards. The
        // second tap found no video, so the gain is still 2.
        Assert.Equal((2, $"{before + 2}", false), (Gained, widget.Card.totalNum.Value, widget.OnBackClicked()));

        Tap(thenWait: .5f);
        game.Tap(game.One<RewardAdFailUI>().button);
        game.OfferVideo();
        game.Run(seconds: 1.2f);
        Tap(thenWait: 0);
        game.WatchAd();
        game.Run(seconds: 2.5f);
        // The limit of two grants is used up, so this tap adds nothing: 2 + 2 = 4.
        Tap();
        Assert.Equal((4, false), (Gained, widget.Card.freeButton.Interactable));
    }

    [Fact]
    public void After_the_cooldown_a_grant_is_free_again()
    {
        ConstantsConfig.Instance.free_rotate_cd = 3;
        // The wait of 4.5 seconds outlasts the cooldown of 3.
        Tap(thenWait: 4.5f);
        Tap();
        Assert.Equal(4, Gained);
    }

    [Fact]
    public void A_clock_that_was_ahead_once_does_not_hold_back_the_next_grant()
    {
        Tap();
        // The last grant now lies a year in the future, which must not count as a running
        // cooldown.
        game.SkipTime(TimeSpan.FromDays(-365));
        Tap();
        Assert.Equal(4, Gained);
    }

    [Fact]
    public void A_grant_made_in_advance_is_part_of_the_multiplied_one()
    {
        game.OfferVideo();
        Tap();
        widget.AddRotateToProtectInterrupt("4");
        widget.MultiButtonClickHandler();
        game.WatchAd();
        // The tap gave 2 and the multiplied grant is worth 6, of which 4 were handed out
        // beforehand. Counting those 4 twice would give 12.
        Assert.Equal((2 + 6, 8), (Gained, RotateManager.Instance.GetFreeRotateTimesLimit()));
    }
}
