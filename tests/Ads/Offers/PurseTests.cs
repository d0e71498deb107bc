/*
 * Follows the purse, a floating ticket that offers rotate items for a video. Three rows cleared at
 * once on the seventh day bring it, or an event calls it directly. It then leaves when it is paid
 * or when its time is up. The tests move game time in steps chosen around its entry, its countdown
 * and its wait for a video.
 */
using Device.Ads;
using Game.Ads;
using Game.Ads.Offers;
using Game.Props.Rotate;
using Game.Shell.Dialogs;
using Tests.Modes;
using static Tests.Ads.JournalReader;

namespace Tests.Ads.Offers;

public sealed class PurseTests : PlayedGame
{
    /// <summary>
    /// A ticket that is still in the tree but hidden does not count as an offer.
    /// </summary>
    bool IsOffered => game.All<PurseTicket>().Exists(static ticket => ticket.ActiveInTree);

    void ClearOnDay(int day, int lines)
    {
        // The day and the video have to be in place before the rows go, since the clear is what
        // triggers the offer.
        Env.ModifyLivingDay(day);
        game.OfferVideo();
        ClearRows(lines);
    }

    [Theory]
    [InlineData(7, 3, true)]
    [InlineData(7, 2, false)]
    [InlineData(6, 3, false)]
    public void A_big_clear_brings_the_purse_from_the_seventh_day(int day, int lines, bool comes)
    {
        ClearOnDay(day, lines);
        game.Run(seconds: 3);
        Assert.Equal(comes, IsOffered);
    }

    [Fact]
    public void The_purse_pays_two_items_and_then_stays_away()
    {
        ClearOnDay(7, lines: 3);
        game.Run(seconds: 4);
        var before = RotateManager.Instance.ItemCount;
        // The place is kept because the second tap must land on the same spot whatever the first
        // one did to the ticket. The two taps together pay 2 items.
        var ticket = game.One<PurseTicket>().WorldCenter;
        game.Tap(ticket);
        game.Tap(ticket);
        game.WatchAd();
        game.Run(seconds: 1.2f);
        Assert.Equal(before + 2, RotateManager.Instance.ItemCount);
        Assert.StartsWith(
            "ad_show_timing dlg_show act_adtry_rv btn_click act_adtry_rv_unite",
            EventsWith("award_rotate_rv")
        );
        // Day, rows and video are the same as before, so the earlier payment is what keeps the
        // purse away.
        ClearOnDay(7, lines: 3);
        game.Run(seconds: 3);
        Assert.False(IsOffered);
    }

    [Fact]
    public void The_settings_stop_the_countdown_even_after_they_closed_during_the_entry()
    {
        ClearOnDay(7, lines: 3);
        UIManager.Instance.Show(UIType.Setting);
        UIManager.Instance.Close(UIType.Setting);
        // With the settings closed, 12.5 + 9 = 21.5 seconds pass and the purse is still there, and
        // at 24.5 it is gone. The 15 seconds under the open settings would have ended it if they
        // counted.
        game.Run(seconds: 12.5f);
        UIManager.Instance.Show(UIType.Setting);
        game.Run(seconds: 15);
        UIManager.Instance.Close(UIType.Setting);
        game.Run(seconds: 9);
        Assert.True(IsOffered);
        game.Run(seconds: 3);
        Assert.False(IsOffered);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tap_without_a_video_waits_for_one_until_the_time_is_up(bool comes)
    {
        game.OfferVideo();
        // The known video is used up after the fill is switched off, so no other can load and the
        // ticket meets the tap without one.
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = false };
        GameAdManager.Instance.Detectors.ConsumeVideo(GameAdsDefine.PlacementId.RotateVideo);
        GameAdManager.Instance.Detectors.VideoConsumed();
        EventBus.Call(EventDef.Show_Float_Window_Reward);
        game.Run(seconds: 3);
        game.Tap(game.One<PurseTicket>());
        Assert.Equal(RewardAdButton.State.Loading, game.One<PurseTicket>().VideoMark.CurState);
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = comes };
        // Either outcome ends the wait: an ad in front if a video arrived, a toast if the time ran
        // out.
        game.RunUntil(() => game.App.SystemLayer.FrontPanel != null || game.All<ToastWidget>().Count > 0);
        Assert.Equal(comes, game.App.SystemLayer.FrontPanel is FullScreenAd);
    }
}
