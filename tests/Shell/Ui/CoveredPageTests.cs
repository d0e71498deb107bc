/*
 * Covers a play page with an event page, a dialog or an ad's announcement and checks that
 * revivals, lessons, guides, invitations and clicks do not come through. Cover and the small
 * navigation helpers bring the screens into place. Most tests then wait long enough for the
 * unwanted thing to appear, free the page, and expect it to come after all.
 */
using Game.Ads;
using Game.Events;
using Game.Events.Guides;
using Game.Home;
using Game.Modes;
using Game.Platform.Links;
using Game.Tutorials.Overlay;
using Tests.Ads;
using Tests.Modes;

namespace Tests.Shell.Ui;

/// <summary>What waits for a free play page must not come while another screen lies over it.</summary>
public sealed class CoveredPageTests : PlayedGame
{
    protected override string Event => "climb";

    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    void GoHome()
    {
        game.Back();
        // The home page can already be open behind the page transition, so the wait lasts until
        // the transition has gone too.
        game.RunUntil(static () => IsOpen(UIType.HomePage) && !IsOpen(UIType.TransferUI));
    }

    void TapAndWait(Node node)
    {
        game.Tap(node);
        game.Run(seconds: 1);
    }

    void OpenEvent()
    {
        GoHome();
        TapAndWait(game.One<ActivityEntry>());
        Assert.True(IsOpen(UIType.ActivityLevelPage) && !IsOpen(UIType.HomePage));
    }

    void Cover(UIType by)
    {
        // The event page is reached by way of the home page, which closes; the other covers are
        // laid straight over the current page.
        if (by == UIType.ActivityLevelPage)
            OpenEvent();
        else if (by == UIType.PreloadAD)
            PreAdLoadLogic.Announce(new(static () => { }, ""));
        else
            UIManager.Instance.Show(by, EGameMode.Tradition);
    }

    [Theory]
    [InlineData(UIType.ActivityLevelPage)]
    [InlineData(UIType.SettingMusic)]
    [InlineData(UIType.PreloadAD)]
    public void A_revival_is_offered_over_its_own_game_only(UIType cover)
    {
        game.OfferVideo();
        Lose();
        Cover(cover);
        game.Run(seconds: 3);
        Assert.False(IsOpen(UIType.Revival));

        // Leaving the event leads to the home page, not to the lost game, so Start has to be
        // tapped to return to it. The other covers only need closing.
        if (cover == UIType.ActivityLevelPage)
        {
            game.Back();
            game.Run(seconds: 1);
            game.Tap(game.One<HomePageUI>().Start);
        }
        UIManager.Instance.Close(cover);
        game.RunUntil(static () => IsOpen(UIType.Revival));
    }

    [Theory]
    [InlineData(UIType.ActivityLevelPage)]
    [InlineData(UIType.PreloadAD)]
    public void The_hard_lesson_waits_until_its_page_is_free(UIType cover)
    {
        Cover(cover);
        GameMode.Instance.ChangeMode(EGameMode.Hell); // as after an event's level or a puzzle
        game.Run(seconds: .8f);
        Assert.Empty(game.All<DragFinger>());
        UIManager.Instance.Close(cover);
        game.RunUntil(() => game.All<DragFinger>().Count == 1);
    }

    [Fact]
    public void The_magnets_guide_waits_until_its_page_is_free()
    {
        Env.ModifyLivingDay(10);
        SetBoard([101, 101, 101], [.. Enumerable.Repeat("XXXXXXXX..", 8)]);
        OpenEvent();
        // Leaves the classic mode and enters it again while the event page lies on top, so the
        // guide falls due on a covered page.
        GameMode.Instance.ChangeMode(EGameMode.Hell);
        GameMode.Instance.ChangeMode(EGameMode.Tradition);
        game.Run(seconds: 1);
        Assert.False(IsOpen(UIType.MagnetTutorial));
        UIManager.Instance.Close(UIType.ActivityLevelPage);
        game.Run(seconds: .5f);
        Assert.True(IsOpen(UIType.MagnetTutorial));
    }

    [Fact]
    public void An_invitation_due_while_an_ad_is_announced_comes_with_the_next_visit_to_the_home_page()
    {
        var activities = ActivityManager.Instance;
        var id = activities.GetCurrentPlayer()!.ActivityId;
        // Makes the invitation due again, as if the player had never seen it.
        activities.GetActivityOverview(id, addIfWithout: false)!.IsGuideShowed = false;
        game.Back();
        // Short enough that the home page is open but the invitation has not come yet; the
        // announcement then gets in before it.
        game.Run(seconds: .1f);
        Cover(UIType.PreloadAD); // as after a tap on a video's button in the same frame
        game.Run(seconds: 1);
        Assert.Equal((true, UIType.PreloadAD), (IsOpen(UIType.HomePage), UIManager.Instance.Front));

        game.RunUntil(static () => !IsOpen(UIType.PreloadAD), seconds: 6);
        TapAndWait(game.One<HomePageUI>().Start);
        GoHome();
        game.Run(seconds: .1f);
        Assert.Equal(UIType.ActivityGuide, UIManager.Instance.Front);
    }

    [Fact]
    public void A_link_opens_the_event_also_when_no_play_page_lies_under_the_home_page()
    {
        OpenEvent();
        GameMode.Instance.ChangeMode(EGameMode.Activity);
        game.Run(seconds: 1);
        // Takes away both event pages before the home page is shown, so that the link finds no
        // play page to build on.
        UIManager.Instance.Close(UIType.ActivityPlayPage);
        UIManager.Instance.Close(UIType.ActivityLevelPage);
        UIManager.Instance.Show(UIType.HomePage);
        game.Run(seconds: .5f);
        DeepLinkManager.StartActivity();
        Assert.True(IsOpen(UIType.ActivityLevelPage));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void A_click_does_not_reach_what_a_screen_covers_at_that_moment(bool pressedBefore, bool waitsItsTurn)
    {
        // Read before the dialog opens, so that the press and the release hit the place where the
        // button was seen.
        var menu = Classic.GetExposedTrans(UIExposeTransType.BlockBoard_MENU_BTN)!.WorldCenter;
        if (pressedBefore)
        {
            game.App.Pointer.Press(menu);
            // A frame of no length lets the game take in the press before the dialog comes, so
            // press and release fall on different sides of its opening.
            game.Run(0);
        }
        // A dialog that waits its turn is not open yet when the pointer goes down and up, but the
        // click must still not open the settings beneath it.
        if (waitsItsTurn)
            UIManager.Instance.ShowDialogAsync(UIType.ExitConfirm);
        else
            UIManager.Instance.Show(UIType.ExitConfirm);
        if (!pressedBefore)
            game.App.Pointer.Press(menu);
        game.App.Pointer.Release(menu);
        game.Run(seconds: .2f);
        Assert.Equal((true, false), (IsOpen(UIType.ExitConfirm), IsOpen(UIType.SettingMusic)));
    }
}
