/*
 * Follows an event from its guide and home page card to its end and its medals, then checks single
 * event dialogs. Time passes in two ways: tests move the now field and call KillAndStart to resume
 * on a later day, or call SkipTime to let days go by in a running game. Since home may show other
 * dialogs first, VisitHomeUntil reopens it until the wanted one appears.
 */
using Game.Events;
using Game.Events.Collections;
using Game.Events.Guides;
using Game.Events.LevelPages;
using Game.Home;
using Tests.Events.Packs;

namespace Tests.Events;

public sealed class EventGuideTests : EventWeek
{
    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    void TapAndWait(Node node)
    {
        game.Tap(node);
        game.Run(seconds: 1);
    }

    /// <summary>Other areas' dialogs come first, one for each visit of the home page.</summary>
    bool ComesUpAtHome(UIType dialog)
    {
        // Closing all screens makes each Show a fresh visit. A dialog that is already open costs
        // no visit, and false means that five visits did not bring it, which the negative checks
        // rely on.
        for (var visit = 0; visit < 5 && !IsOpen(dialog); visit++)
        {
            foreach (var type in Game.Screens.All.Select(static screen => screen.Type))
                UIManager.Instance.Close(type);
            UIManager.Instance.Show(UIType.HomePage);
            game.Run(seconds: .5f);
        }
        return IsOpen(dialog);
    }

    void VisitHomeUntil(UIType dialog) => Assert.True(ComesUpAtHome(dialog));

    [Fact]
    public void The_card_comes_with_the_pack_and_who_plays_already_is_not_invited()
    {
        // Without the folder the pack must be downloaded again, and the delayed reply lets home
        // open first, still without a card. Five seconds later the card must appear on the page
        // already open.
        Directory.Delete(ClimbFolder, recursive: true);
        server.Break(ZipRoute, Fault.Delay(5));
        KillAndStart();
        Assert.True(IsOpen(UIType.HomePage));
        Assert.Empty(game.All<ActivityEntry>());

        game.Run(seconds: 5);
        TapAndWait(game.One<ActivityEntry>());
        TapAndWait(game.One<LevelPageUI>().playButton);
        Assert.True(IsOpen(UIType.ActivityPlayPage));
        Assert.False(ComesUpAtHome(UIType.ActivityGuide));
    }

    [Fact]
    public void The_card_comes_to_an_open_home_page_when_the_third_day_begins()
    {
        // A first launch one day ago makes this day 2, and home is reopened under that date to
        // show no card. The later skip of one day reaches day 3 with the page left open.
        Env.FirstLaunchDateInSecond = (int)game.App.Clock.Now.AddDays(-1).TimestampSecond();
        Env.ModifyLivingDay(2);
        UIManager.Instance.Close(UIType.HomePage);
        UIManager.Instance.Show(UIType.HomePage);
        Assert.Empty(game.All<ActivityEntry>());
        game.SkipTime(TimeSpan.FromDays(1));
        Assert.Single(game.All<ActivityEntry>());
    }

    [Fact]
    public void Only_an_event_that_was_shown_is_said_to_be_over_and_its_last_reward_is_kept()
    {
        Player!.SkipToLevel(6); // its medal is still pending
        // The climb is marked as played while the garden is only fetched, so the end of the climb
        // alone may be announced, and just once.
        ActivityManager.Instance.SetPlayed(Climb);
        game.App.FlushSaves();
        now = now.AddDays(3);
        KillAndStart(); // fetches the garden a day ahead
        game.App.FlushSaves();
        now = now.AddDays(8);
        KillAndStart();
        Assert.Equal("level 6, medals 13", Earned());
        VisitHomeUntil(UIType.ActivityTimeOverDialog);
        Assert.Equal("Waterfall climb", game.One<ActivityTimeOverUI>().Title.Value);

        game.App.FlushSaves();
        KillAndStart();
        Assert.False(ComesUpAtHome(UIType.ActivityTimeOverDialog));
    }

    [Fact]
    public void The_guide_and_the_card_lead_to_the_climb_and_its_end_to_the_collection_and_back()
    {
        VisitHomeUntil(UIType.ActivityGuide);
        TapAndWait(game.One<ActivityGuideUI>().okBtn);
        Assert.True(IsOpen(UIType.ActivityLevelPage));
        game.Back();
        game.Run(seconds: 1);

        Player!.SkipToLevel(int.MaxValue);
        TapAndWait(game.One<ActivityEntry>());
        game.RunUntil(static () => IsOpen(UIType.ActivityComplete));
        game.Run(seconds: .5f);
        TapAndWait(game.One<ActivityCompleteUI>().okBtn);
        Assert.False(IsOpen(UIType.ActivityLevelPage));
        TapAndWait(game.One<CollectionPage>().BackButton);
        Assert.True(IsOpen(UIType.ActivityLevelPage));
    }

    [Fact]
    public void A_week_later_the_climb_is_over_its_medal_is_on_the_shelf_and_the_garden_begins()
    {
        VisitHomeUntil(UIType.ActivityGuide);
        TapAndWait(game.One<ActivityGuideUI>().Close);
        Assert.False(IsOpen(UIType.ActivityGuide) || IsOpen(UIType.ActivityLevelPage));
        // Three days and some hours are left, so the jump of 3 days below still falls within the
        // climb and the next 4 days pass its end.
        Assert.Contains(game.One<ActivityEntry>().OfType<Text>(), static text => text.Value.StartsWith("3d "));
        EarnMedal();

        now = now.AddDays(3);
        KillAndStart(); // fetches the garden a day ahead
        game.App.FlushSaves();
        now = now.AddDays(4);
        KillAndStart();
        VisitHomeUntil(UIType.ActivityTimeOverDialog);
        Assert.Equal("Waterfall climb", game.One<ActivityTimeOverUI>().Title.Value);
        TapAndWait(game.One<ActivityTimeOverUI>().okBtn);
        Assert.False(IsOpen(UIType.ActivityGuide)); // it waits for the next visit
        VisitHomeUntil(UIType.ActivityGuide);
        Assert.Equal("Window garden", game.One<ActivityGuideUI>().Title.Value);
        TapAndWait(game.One<ActivityGuideUI>().okBtn);
        // The garden's guide leads straight into a level, unlike the climb's, which opens the
        // level page.
        Assert.True(Player!.GetActivityGameData().InGame);
        Assert.False(IsOpen(UIType.HomePage));

        KillAndStart(); // deletes the climb's pack
        UIManager.Instance.Show(UIType.CollectionPage, false);
        game.Run(seconds: .5f);
        // The page opens on the garden's tab, still empty, hence a notice to close first. The
        // climb's title and date must be known although its pack is gone.
        TapAndWait(game.One<NoCollectionNoticeUI>().Close);
        TapAndWait(game.One<CollectionPage>().TabMedal);
        Assert.Equal("Waterfall climb", game.One<CollectionGroup>().TitleText.Value);
        Assert.Equal("2026.05.14", game.One<CollectionWidget>().Date.Value);
    }

    [Fact]
    public void An_event_that_ends_while_the_game_runs_can_be_played_on_and_still_gives_its_medals()
    {
        VisitHomeUntil(UIType.ActivityGuide);
        TapAndWait(game.One<ActivityGuideUI>().Close);
        // No restart here: the game keeps running past the end, so levels and rewards must go on
        // although the time left reads zero.
        game.SkipTime(TimeSpan.FromDays(4));

        Player!.SkipToLevel(6);
        TapAndWait(game.One<ActivityEntry>());
        game.Run(seconds: 3);
        var page = game.One<LevelPageUI>();
        Assert.EndsWith("0h 0m", ((Text)page.leftTime.Node).Value);
        TapAndWait(page.playButton);
        Assert.True(IsOpen(UIType.ActivityPlayPage));
        game.App.FlushSaves();
        Assert.Equal("level 6, medals 13", Earned());
    }
}

public sealed class EventDialogTests() : EventGame("garden")
{
    void Open(UIType type, object arg)
    {
        UIManager.Instance.Show(type, arg);
        game.Run(seconds: .5f);
    }

    [Fact]
    public void The_tutorial_turns_one_page_at_a_time_and_closes_after_the_last()
    {
        Open(UIType.ActivityTutorial, new ActivityDialogArgs(Player.GetActivitySwitch()));
        var view = game.One<ActivityTutorialScrollView>();
        var start = view.Page1.Scene.WorldCenter + new Vector2(300, 0);

        // A short pull falls back to page 0, a very long one moves a single page, and a pull to
        // the right on the first page stays there.
        foreach (var (pull, page) in new[] { (-300, 0), (-2000, 1), (500, 0), (500, 0) })
        {
            game.Drag(start, start + new Vector2(pull, 0));
            game.Run(seconds: 1.2f);
            Assert.Equal(page, view.CurrentIndex);
        }
        game.Tap(view.rightBtn);
        game.Tap(view.Ok);
        Assert.False(view.rightBtn.Active);
        game.Tap(view.Ok);
        game.Run(seconds: .5f);

        Assert.False(UIManager.Instance.IsUIOpened(UIType.ActivityTutorial));
        var reported = SentEvents.Of("dlg_show", "dlg_name").Where(static name => name.StartsWith("event_teach"));
        // The digit after event_teach is the page index plus 1. Opening gives 1, the four drags 1,
        // 2, 1, 1, the right button 2 and the first Ok 3; a drag that changes nothing is reported
        // too.
        Assert.Equal("1121123", string.Concat(reported.Select(static name => name["event_teach".Length])));
    }

    [Fact]
    public void The_first_tutorial_goes_on_once_it_has_closed()
    {
        // Each call stores whether the dialog was still open, so a lone false proves that two taps
        // gave a single call, made after closing.
        List<bool> openWhenCalled = [];
        void GoOn() => openWhenCalled.Add(UIManager.Instance.IsUIOpened(UIType.ActivityTutorial));
        Open(UIType.ActivityTutorial, new ActivityTutorialDialogArgs(GoOn));
        var ok = game.One<ActivityTutorialUI>().Ok;

        game.Tap(ok);
        game.Tap(ok);
        game.Run(seconds: .5f);

        Assert.Equal([false], openWhenCalled);
    }

    [Fact]
    public void A_completed_garden_leads_to_its_last_flower_on_the_shelf()
    {
        Player.SkipToLevel(int.MaxValue);
        Player.TryObtainReward(out _);
        Open(UIType.ActivityComplete, new ActivityDialogArgs(Player.GetActivitySwitch()));

        game.Tap(game.One<ActivityCompleteUI>().okBtn);
        game.Run(seconds: .5f);

        // Exactly one place may show both a picture and the new mark, and the home page's own mark
        // must be off by then.
        Assert.Single(game.All<CollectionWidget>(), static place => place.Icon.ActiveInTree && place.New.Active);
        Assert.False(game.One<HomePageUI>().MedalNew.Active);
    }
}
