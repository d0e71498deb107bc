/*
 * Exercises the tracking guide dialogs on a started game: how they close, what they report and
 * which pictures they show. The dialogs are opened either through the manager's debug entry or
 * directly through a tracker. Each test then advances game time, because opening, closing and
 * picture changes take place over frames.
 */
using Game;
using Game.Platform.Tracking;
using Game.Platform.Tracking.Dialogs;
using EGuideType = Game.Platform.Tracking.EGuideType;

namespace Tests.Platform.Tracking;

public sealed class TrackingDialogTests : StartedGame
{
    [Fact]
    public void Without_a_tracker_the_guide_closes_and_frees_the_back_key()
    {
        AdTrackerManager.Instance.ShowDebugDialog(EGuideType.AgreeWith);
        Assert.True(UIManager.Instance.IsUIOpened(UIType.ATTDialog));
        game.Run(.5f);
        game.Back();
        // A single back press both finds the guide gone and raises the exit confirmation, so the
        // guide did not swallow the key.
        Assert.False(UIManager.Instance.IsUIOpened(UIType.ATTDialog));
        Assert.True(UIManager.Instance.IsUIOpened(UIType.ExitConfirm));
    }

    [Theory]
    [InlineData(EGuideType.OpenPhoneSetting, "att_tracking_switch", "go_to_setting")]
    [InlineData(EGuideType.OpenAppSetting, "att_guide_setting", "not_now")]
    public void A_settings_guide_reports_itself_and_one_answer(EGuideType type, string name, string answer)
    {
        new IOSAdTracker().ShowGuideDialog(type, new(), null, null);
        game.Run(.5f);
        var dialog = game.One<ATTSettingDialog>();
        // The position is read once, before the first tap, so the second tap lands on the same
        // spot even while the dialog is closing. Only one click may be reported for the two.
        var button = (answer == "not_now" ? dialog.Close : dialog.Sure).WorldCenter;
        game.Tap(button);
        game.Tap(button);
        game.Run(.5f);
        Assert.Equal([$"{name}_scr home_scr"], SentEvents.Of($"{name}_scr_show", "scr_name", "source"));
        Assert.Equal([$"{answer} {name}_scr"], SentEvents.Of($"{name}_btn_click", "btn_name", "source"));
        Assert.Empty(game.All<ATTSettingDialog>());
    }

    [Fact]
    public void The_phone_guide_loops_through_its_pictures_and_rests_on_the_last()
    {
        // The waits below are relative to each other, so the checks fall at 0.3, 0.7, 1.7, 3.8 and
        // 4.3 seconds. The fourth picture must still be up at 3.8, and the first must be back by
        // 4.3.
        AdTrackerManager.Instance.ShowDebugDialog(EGuideType.OpenPhoneSetting);
        (float after, Sprite picture)[] story =
        [
            (.3f, Sprites.TrackingSettings),
            (.4f, Sprites.TrackingPrivacy),
            (1, Sprites.TrackingOff),
            (2.1f, Sprites.TrackingOn),
            (.5f, Sprites.TrackingSettings),
        ];
        foreach (var (after, picture) in story)
        {
            game.Run(after);
            Assert.Same(picture, game.One<ATTSettingDialog>().Illustration.Sprite);
        }
    }
}
