/*
 * Checks the climb event's level page in a running game: the path of levels, its buttons, the
 * medal and rotate gifts, and the way home when the pack's files are missing. Tests of a pending
 * gift first win levels with WinUpTo and then call OpenPage, because the page plays the gift when
 * it opens. Time passes through game.Run, so the seconds given there decide which stage of an
 * animation an assertion sees. The last two tests put a reward widget straight on the canvas and
 * count its callback, without a page.
 */
using Game.Ads;
using Game.Events;
using Game.Events.Guides;
using Game.Events.LevelPages.Climb;
using Game.Events.LevelPages.Rewards;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Events.Play;
using Game.Props.Rotate;
using static Game.Events.LevelPages.Climb.LevelItem;

namespace Tests.Events.LevelPages;

public sealed class ClimbLevelPageTests() : LevelPageGame("climb")
{
    ClimbLevelPageUI Page => game.One<ClimbLevelPageUI>();

    /// <summary>
    /// Reads three neighbouring levels. The index counts from zero, so StatesFrom(6) covers levels
    /// 7, 8 and 9.
    /// </summary>
    State[] StatesFrom(int index) => [.. Enumerable.Range(index, 3).Select(i => Page.Path.ItemOf(i).Shown)];

    [Fact]
    public void The_path_shows_the_next_level_and_the_button_starts_it()
    {
        Player.SkipToLevel(7);
        // Takes the reward of level 7 beforehand. A pending one would be played as a gift when the
        // page opens and hold the next level back.
        Player.TryObtainReward(out _);
        OpenPage();
        Assert.Equal([State.Complete, State.Achieve, State.Locked], StatesFrom(6));
        Assert.InRange(Page.Path.ItemOf(7).WorldPosition.Y, -500, 500);
        Assert.Equal("Play level 8", Page.playButton.Caption);
        Assert.False(IsOpen(UIType.HomePage));

        game.Tap(Page.playButton);
        Assert.True(Player.GetActivityGameData().InGame);
        Assert.False(IsOpen(UIType.ActivityLevelPage));
    }

    [Fact]
    public void The_path_has_softer_edges_while_it_moves_but_not_at_a_notch_of_the_wheel()
    {
        OpenPage();
        var edges = Page.Path.Get<Mask>()!;
        var resting = edges.Softness.Y;

        game.App.Pointer.Wheel(new(0, 120));
        // These runs take no time, so the check comes right after the notch and not after the
        // edges have had time to settle.
        game.Run(0);
        game.Run(0);
        Assert.Equal(resting, edges.Softness.Y);

        game.Drag(new(0, 300), new(0, -300));
        Assert.True(edges.Softness.Y > resting);
        game.Run(seconds: 6);
        Assert.Equal(resting, edges.Softness.Y);
    }

    [Fact]
    public void A_medal_is_given_at_once_and_the_path_goes_on_when_it_has_landed()
    {
        var won = WinUpTo(IsMedal);
        OpenPage();
        Assert.True(MedalManager.Instance.HasNewMedal());
        // While the medal is on its way, even the level just won, at index won, still shows as
        // locked. Once it has landed, that level is complete and won + 1 is open. The manager
        // holds the medal from the start, so a kill in between would not lose it.
        Assert.Equal([State.Complete, State.Locked, State.Locked], StatesFrom(won - 1));
        Assert.False(Page.collectButton.Interactable);

        game.Run(seconds: 2.1f);
        Assert.Equal([State.Complete, State.Achieve, State.Locked], StatesFrom(won));
        Assert.True(Page.collectButton.Interactable);
        Assert.True(Page.collectionNewTag.Active);
        MedalManager.Instance.ClearNewMedalTag();
        Assert.False(Page.collectionNewTag.Active);
        KillAndStart();
        Assert.False(MedalManager.Instance.HasNewMedal());
    }

    [Fact]
    public void Leaving_during_a_gift_keeps_it_once_and_leaves_the_page_usable()
    {
        // Read before the win, so that the sum below shows the gift was added exactly once.
        var before = RotateManager.Instance.ItemCount;
        var won = WinUpTo(static type => type == ActivityDefine.Reward_Rotate);
        GameAdManager.Instance.SetAdProtect(false);
        OpenPage();
        var first = Page;
        game.Back();
        Assert.True(IsOpen(UIType.HomePage) && GameAdManager.Instance.Banner.BannerAllowed());

        OpenPage();
        // The page object is used again, so whatever the interrupted gift left behind would still
        // be there. That is why the button and the widget are checked too.
        Assert.Same(first, Page);
        Assert.Equal(before + Player.GetLevelConfig(won).reward_count, RotateManager.Instance.ItemCount);
        Assert.Equal([State.Complete, State.Achieve, State.Locked], StatesFrom(won));
        Assert.True(Page.collectButton.Interactable);
        Assert.False(Page.rotateRewardWidget.Active);
    }

    [Fact]
    public void An_event_whose_files_have_gone_leads_home_at_once_and_opens_when_they_are_back()
    {
        // The storage root ends with a separator, so a folder name can be appended directly.
        var files = ActivityResPath.GetPersistentStorageRoot(Player.ActivityId) + "prefabs";
        var elsewhere = Path.Combine(folder, "elsewhere");
        Player.StartFromGuide(); // no level page lies behind this level
        game.Run(seconds: .5f);
        Directory.Move(files, elsewhere);
        game.Tap(game.One<ActivityPlayPageUI>().BackButton);
        game.Run(seconds: 1);
        Assert.Equal(UIType.HomePage, UIManager.Instance.Front);

        Directory.Move(elsewhere, files);
        game.Tap(game.One<ActivityEntry>());
        game.Run(seconds: 1);
        Assert.Equal("Play level 1", Page.playButton.Caption);
    }

    [Fact]
    public void A_medal_that_is_collected_by_hand_waits_for_the_click_and_finishes_once()
    {
        var finished = 0;
        var widget = UIManager.Instance.UICanvas.Add(new ActManualTotemRewardWidget());
        widget.SetActive(true).Show(new(Player.ActivityId, Type: 13, Count: 0, default, () => finished++));
        game.Run(seconds: 3);
        Assert.Equal(0, finished);
        game.Tap(widget.Collect);
        // The second tap acts as a double click and must not call the callback again.
        game.Tap(widget.Collect);
        game.Run(seconds: 1.2f);
        Assert.Equal(1, finished);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_rotate_widget_counts_from_the_old_total_and_finishes(int count)
    {
        var finished = 0;
        // Taken before ObtainRotate, because the manager already holds the gift when the widget
        // appears. With 5 items before and a count of 3, the widget must start at "+3" and "5"
        // although the manager says 8. A count of 0 must still reach the callback.
        var before = RotateManager.Instance.ItemCount;
        Player.ObtainRotate(count, "game");
        var widget = UIManager.Instance.UICanvas.Add(new ActRotateRewardWidget());
        widget.SetActive(true).Show(new(Player.ActivityId, Type: 1, count, default, () => finished++));
        Assert.Equal(($"+{count}", $"{before}"), (widget.Gain.Value, widget.Total.Value));
        game.Run(seconds: 3);
        Assert.Equal(1, finished);
    }
}
