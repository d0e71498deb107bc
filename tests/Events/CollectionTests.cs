/*
 * Checks the collection page's shelves, its notice and its transitions by tapping in a running
 * game. Medals go straight into MedalManager before the page opens, and Shelves condenses the
 * screen into text, such as "7/9 4/6" for two groups.
 */
using Game.Events;
using Game.Events.Collections;
using Game.Events.Medals;

namespace Tests.Events;

public sealed class CollectionTests() : EventGame("climb")
{
    static bool IsOpen(UIType type) => UIManager.Instance.IsUIOpened(type);

    CollectionPage Open()
    {
        UIManager.Instance.Show(UIType.CollectionPage, false);
        game.Run(seconds: .5f);
        return game.One<CollectionPage>();
    }

    void TapAndWait(Node node)
    {
        game.Tap(node);
        game.Run(seconds: .5f);
    }

    /// <summary>Each group as its medals and its places.</summary>
    string Shelves() =>
        string.Join(
            ' ',
            game.All<CollectionGroup>()
                .Select(static group => group.Floors.SelectMany(static shelf => shelf).OfType<CollectionWidget>())
                .Select(static places => $"{places.Count(static place => place.Icon.ActiveInTree)}/{places.Count()}")
        );

    [Fact]
    public void A_dialog_takes_no_tap_while_its_transition_covers_the_screen()
    {
        var page = Open();
        UIManager.Instance.Close(UIType.NoCollectionNotice);
        var taps = 0;
        page.Tab.TabClicked = _ => taps++;
        game.Run(0);
        // The first tap is counted, the back button starts the transition, and the third tap must
        // be swallowed by it, so the count stays at 1.
        game.Tap(page.Tab.Find<UIButton>()!);
        game.Tap(page.BackButton);
        game.Tap(page.Tab.Find<UIButton>()!);
        Assert.True(IsOpen(UIType.CollectionPage) && IsOpen(UIType.TransferUI));
        Assert.Equal(1, taps);
    }

    [Theory]
    [InlineData(EActivityType.Climbing, new[] { 5 }, "5/6 0/3 0/3")]
    [InlineData(EActivityType.Climbing, new[] { 4, 7 }, "7/9 4/6")]
    [InlineData(EActivityType.Plating, new[] { 3, 2, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1 }, "14/15")]
    public void Medals_fill_at_least_four_shelves(EActivityType type, int[] medalsOfEvents, string shelves)
    {
        // Event ids start at 1 and medal ids at 2. With counts 4 and 7, event 1 gets medals 2 to 5
        // and event 2 gets 2 to 8; the later event comes first, 7 medals on three shelves of
        // three, then 4 on two.
        foreach (var (id, count) in medalsOfEvents.Index())
        foreach (var medal in Enumerable.Range(2, count))
            MedalManager.Instance.AddMedal(id + 1, type, "gone", medal, "2026.01.01");

        var page = Open();
        // The page opens on the climb's tab, empty in this case, so its notice is closed before
        // the other tab is tapped.
        if (type == EActivityType.Plating)
        {
            TapAndWait(game.One<NoCollectionNoticeUI>().Close);
            TapAndWait(page.TabGarden);
        }

        Assert.Equal(shelves, Shelves());
    }

    [Fact]
    public void The_console_s_medals_have_pictures_and_an_unknown_medal_is_reported()
    {
        MedalManager.Instance.DebugAddMedal();
        Open();
        Assert.Empty(game.App.Log.Errors);

        var medals = MedalManager.Instance;
        // The unknown medal gets the same sprite as a known one, and just its own lookup logs an
        // error.
        Assert.Same(medals.LoadMedalSprite(1, 2), medals.LoadMedalSprite(7, 93));
        Assert.EndsWith("LoadMedalSpriteFailed:7 - 93", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void Empty_shelves_invite_to_the_next_level_once_a_visit()
    {
        var page = Open();
        Assert.Equal("0/12", Shelves());
        game.Back();
        game.Run(seconds: .5f);
        // Changing tabs belongs to the same visit, so the notice stays away; the later Open is a
        // new visit and brings it again.
        TapAndWait(page.TabGarden);
        TapAndWait(page.TabMedal);
        Assert.False(IsOpen(UIType.NoCollectionNotice));

        game.Back();
        game.Run(seconds: 1);
        Assert.False(IsOpen(UIType.CollectionPage) || IsOpen(UIType.ActivityLevelPage));

        Open();
        var play = game.One<NoCollectionNoticeUI>().PlayBtn;
        Assert.Equal("Play level 1", play.Caption);
        TapAndWait(play);
        Assert.True(Player.GetActivityGameData().InGame);
        Assert.False(IsOpen(UIType.CollectionPage) || IsOpen(UIType.HomePage) || IsOpen(UIType.NoCollectionNotice));
    }
}
