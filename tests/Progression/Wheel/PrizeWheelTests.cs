/*
 * Follows the prize wheel from the command that opens it to the rotations it pays out. Open shows
 * the dialog directly, ReachVideoWheel goes on past the free spin to the offer of a video, and
 * PrizeUnderPointer tells what the resting wheel has won. The tests compare that prize with the
 * item count, with the count shown in the dialog and, after a kill, with the prize the handler
 * remembers. Buttons are often tapped twice, to prove that a hasty second tap has no effect.
 */
using Device.Ads;
using Game.Foundation.Commands;
using Game.Progression.Wheel;
using Game.Props.Rotate;
using Tests.Ads;

namespace Tests.Progression.Wheel;

public sealed class PrizeWheelTests : StartedGame
{
    static DailyRewardHandler Rewards => DailyRewardHandler.Instance;
    static int Items => RotateManager.Instance.ItemCount;
    static bool IsOpen => UIManager.Instance.IsUIOpened(UIType.DailyRewardPopup);
    DailyRewardPopupUI View => game.One<DailyRewardPopupUI>();
    /// <summary>
    /// Only meaningful once the wheel has stopped, since the sector under the pointer changes
    /// during a spin.
    /// </summary>
    int PrizeUnderPointer => DailyRewardDefine.FreePrizeContentList[View.prizeWheel.SectorUnderPointer];

    void Open()
    {
        UIManager.Instance.Show(UIType.DailyRewardPopup);
        game.Run(seconds: .5f);
    }

    void TapTwice(Node button)
    {
        game.Tap(button);
        game.Tap(button);
    }

    void ReachVideoWheel()
    {
        // The video has to be on offer before the free spin ends, because without one the dialog
        // leaves after it.
        game.OfferVideo();
        Open();
        TapTwice(View.spinBtn);
        WaitForVideoButton();
    }

    /// <summary>
    /// Being active is not enough: the buttons fade in, and the wait lasts until they are fully
    /// opaque.
    /// </summary>
    void WaitForVideoButton() => game.RunUntil(() => View.videoBtn.Active && View.Buttons.Alpha == 1);

    [Fact]
    public void Only_the_debug_flag_opens_the_wheel_and_closing_it_uses_up_the_day()
    {
        var command = new Command(Rewards, null, 4);
        Assert.Equal((false, true, false), (Rewards.ExecuteCommand(command), command.IsFail, IsOpen));

        Rewards.DebugAllowShowPopup();
        Assert.True(Rewards.ExecuteCommand(command));
        game.Run(seconds: .5f);
        game.Back();
        // Back has not closed the dialog, and its close button appears only some time later.
        Assert.False(View.closeBtn.Active);
        game.Run(seconds: 1);
        TapTwice(View.closeBtn);
        game.RunUntil(() => !IsOpen);

        // One event for two taps.
        Assert.Single(SentEvents.Of("btn_click", "btn_name", "source"), "no_btn turntable1_scr");
        KillAndStart();
        // The stored text is compared whole, so a renamed, added or reordered field fails here. -1
        // is the index while no prize has been won.
        Assert.Equal(
            """{"IndexOfLastReceivedPrize":-1,"PopupLastShownTime":0}""",
            game.App.Prefs.GetText(DailyRewardDefine.DailyRewardStorageKey)
        );
    }

    [Fact]
    public void Sectors_are_drawn_by_their_weights()
    {
        const int Draws = 40_000;
        var hits = new int[DailyRewardDefine.PrizeTypeCount];
        for (var i = 0; i < Draws; i++)
            hits[Rewards.CalculateResultPrizeIndex()]++;

        // Weights are in thousandths. A sector of weight 100 should get 4000 of the 40,000 draws,
        // and 3400 to 4600 hits pass. Zip pairs by position, so the prize list has to be in the
        // order of the drawn indexes.
        Assert.All(
            Rewards.GetCurrentPrizeList().Zip(hits),
            static sector => Assert.InRange(sector.Second * 1000.0 / Draws / sector.First.Probability, .85, 1.15)
        );
    }

    [Theory]
    [InlineData(RotateDirection.Clockwise)]
    [InlineData(RotateDirection.Anticlockwise)]
    public void The_wheel_stops_on_the_sector_asked_for(RotateDirection direction)
    {
        var wheel = game.App.Root.Add(new PrizeWheel());
        // Each spin starts where the last one ended. The list asks for the same sector twice in a
        // row and for both the first and the last one.
        foreach (var sector in (int[])[0, 3, 3, 7, 0, 6, 1])
        {
            wheel.StartSpinAnim(sector, .05f, 8, direction, Ease.OutQuad);
            game.Run(seconds: .1f);
            Assert.Equal(sector, wheel.SectorUnderPointer);
        }
    }

    [Fact]
    public void Without_a_video_the_free_spin_pays_once_and_the_dialog_leaves()
    {
        var before = Items;
        Open();
        TapTwice(View.spinBtn);
        game.Run(seconds: 5.2f);
        var prize = PrizeUnderPointer;
        // The prize is already credited while the dialog still shows the old count and cannot be
        // closed, so a kill during the counting loses nothing.
        Assert.Equal((before + prize, $"{before}", false), (Items, View.rotateCountText.Value, View.closeBtn.Active));

        game.RunUntil(() => View.rotateCountText.Value == $"{before + prize}");
        game.RunUntil(() => !IsOpen);
        Assert.Equal(before + prize, Items);
    }

    [Fact]
    public void Three_videos_buy_three_more_spins_and_no_fourth()
    {
        var expected = Items;
        ReachVideoWheel();
        expected += PrizeUnderPointer;
        for (var spin = 0; spin < 3; spin++)
        {
            WaitForVideoButton();
            Assert.Equal((expected, $"{expected}"), (Items, View.rotateCountText.Value));
            TapTwice(View.videoBtn);
            game.WatchAd();
            game.Run(seconds: 5.2f);
            // The wheel is at rest after 5.2 seconds, so the sector read here is the one that this
            // video won.
            expected += PrizeUnderPointer;
        }
        game.RunUntil(() => !IsOpen);

        Assert.Equal(expected, Items);
        // A second event from a double tap would push the turntable2 entry out of the last three.
        Assert.Equal(
            ["turntable2_scr turntable2_rv", "turntable3_scr turntable3_rv", "turntable4_scr turntable4_rv"],
            SentEvents.Of("btn_click", "source", "position").TakeLast(3)
        );
    }

    [Fact]
    public void A_missing_video_can_be_asked_for_again_and_one_closed_early_ends_the_dialog()
    {
        ReachVideoWheel();
        var before = Items;
        // Turns off rewarded videos alone and leaves the other kinds as they were.
        AdService.Instance.Fill = AdService.Instance.Fill with { Rewarded = false };
        game.Tap(View.videoBtn);
        game.RunUntil(() => UIManager.Instance.IsUIOpened(UIType.RewardADFail));
        UIManager.Instance.Close(UIType.RewardADFail);

        game.OfferVideo();
        game.Tap(View.videoBtn);
        game.CloseAdEarly();
        game.RunUntil(() => !IsOpen);
        // The video that was closed early has paid nothing.
        Assert.Equal(before, Items);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5.2f)]
    public void A_kill_neither_loses_nor_doubles_the_prize(float secondsAfterTap)
    {
        var before = Items;
        Open();
        game.Tap(View.spinBtn);
        game.Run(secondsAfterTap);
        // The first restart shows whether the prize was lost, the second whether it is paid again
        // at every start.
        for (var kills = 0; kills < 2; kills++)
        {
            KillAndStart();
            Assert.Equal(before + Rewards.GetLastReceivedRotateCount(), Items);
        }
    }

    [Fact]
    public void A_kill_under_a_watched_video_keeps_its_prize()
    {
        ReachVideoWheel();
        // Already holds the prize of the free spin, so only the video's prize may be added to it.
        var before = Items;
        game.Tap(View.videoBtn);
        var ad = game.WaitForAd();
        // Watched to the end but not yet closed: the prize is owed from here on, although the
        // wheel has not been seen to spin.
        game.RunUntil(() => ad.Watched);
        game.Run(seconds: .2f);
        KillAndStart();
        Assert.Equal(before + Rewards.GetLastReceivedRotateCount(), Items);
    }
}
