/*
 * Checks what turning pieces costs, where the items for it come from, and what survives a restart.
 * The tests drive the one RotateManager and prepare its state through the game record, the
 * preferences or its own setters. Several expected counts include the first gift of five items,
 * which comes when a player has none and the preference does not yet say it was given.
 */
using Game.Analytics.Counters;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;

namespace Tests.Props.Rotate;

public sealed class RotateItemTests : RunningGame
{
    static RotateManager Items => RotateManager.Instance;

    /// <summary>
    /// The last item switches the mode off before the cost is told. A player with free turns is
    /// told of a use although his count stays 0, while a lesson is paid without a word. With no
    /// items the payment fails, but the mode stays on.
    /// </summary>
    [Theory]
    [InlineData(2, "", true, 1, "UseRotate -1")]
    [InlineData(1, "", true, 0, "mode off, UseRotate -1")]
    [InlineData(0, "", false, 0, "")]
    [InlineData(0, "free for ever", true, 0, "UseRotate -1")]
    [InlineData(0, "being taught", true, 0, "")]
    public void A_placed_turn_costs_an_item_and_only_what_was_paid_is_told(
        int items,
        string player,
        bool paid,
        int left,
        string notifications
    )
    {
        Items.SetItemCount(items);
        GameInfo.Instance.rotateData.isFree = player == "free for ever";
        if (player == "being taught")
            Items.StartTutorialForGuide();
        Items.EnterRotateMode();
        // Listening starts after the mode is entered, so "mode on" is not among the expected
        // notifications.
        var heard = new List<string>();
        Items.AddRotateCountListener((source, change) => heard.Add($"{source} {change}"));
        Items.AddRotateModeListener(on => heard.Add(on ? "mode on" : "mode off"));

        // The payment is made first and the count read after it, as tuple members are evaluated in
        // order.
        Assert.Equal((paid, left), (Items.CostRotateItem(Items.RotateCost), Items.ItemCount));
        Assert.Equal((notifications, !notifications.Contains("off")), (string.Join(", ", heard), Items.InRotateMode));
        Assert.Equal(
            notifications.Contains("Use") ? 1 : 0,
            GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.USE_ROTATE)
        );
    }

    /// <summary>
    /// The larger of record and preference wins, as 9 does over 7 either way round. The gift comes
    /// only when both give 0 and it was not given before. With 3 items it is withheld, yet marked
    /// as given.
    /// </summary>
    [Theory]
    [InlineData(7, 9, true, 9)]
    [InlineData(9, 7, true, 9)]
    [InlineData(0, null, false, 5)]
    [InlineData(0, null, true, 0)]
    [InlineData(0, 3, false, 3)]
    public void Nobody_starts_with_fewer_items_than_he_had_and_the_first_gift_comes_once(
        int saved,
        int? mirrored,
        bool hadGift,
        int count
    )
    {
        GameInfo.Instance.rotateData.count = saved;
        if (mirrored is { } known)
            App.Prefs.SetInt("rotate_count_sync", known);
        if (hadGift)
            App.Prefs.SetInt("ADD_ROTATE_ITEM_FREE", 1);
        // The count is read first, so the preferences are compared as they stand after it.
        Assert.Equal(
            (count, count, 1),
            (Items.ItemCount, App.Prefs.GetInt("rotate_count_sync"), App.Prefs.GetInt("ADD_ROTATE_ITEM_FREE"))
        );
    }

    [Fact]
    public void Three_stars_buy_one_item_and_the_rest_is_kept()
    {
        Items.SetItemCount(0);
        Items.AddStar(5, updateUi: false);
        // The first call turns 3 of the 5 stars into an item. The second finds only 2 and must
        // change nothing.
        Items.CheckStar();
        Items.CheckStar();
        Assert.Equal((1, 2), (Items.ItemCount, Items.StarCount));
    }

    [Fact]
    public void The_lesson_in_the_main_tutorial_is_free_and_ends_with_a_gift_and_rotate_mode_off()
    {
        Items.SetItemCount(0);
        Items.SaveDataFailed();
        Items.StartTutorialAfterGameTutorial();
        Items.EnterRotateMode();
        // Added after the mode is entered, so it fails the test if paying or the end of the lesson
        // tells of a change of mode.
        Items.AddRotateModeListener(static _ => Assert.Fail("A listener would end a game whose pieces do not fit."));
        Assert.True(Items.CostRotateItem(Items.RotateCost));
        Items.StopTutorialAfterGameTutorial();
        Assert.Equal(
            (5, 1, false, 1),
            (Items.ItemCount, Items.RotateCost, Items.InRotateMode, App.Prefs.GetInt("ADD_ROTATE_ITEM_FREE"))
        );
    }

    [Fact]
    public void Ten_videos_a_day_bring_items()
    {
        for (var n = 0; n < 10; n++)
        {
            Assert.False(Items.IsFreeRotateLimited());
            Items.AddFromShopFree(2, "3", addFreeRotateTimes: true);
        }
        Assert.True(Items.IsFreeRotateLimited());
        // Two seconds before midnight. One second later the limit must still hold, and two more
        // lead into the next day.
        SetTime("2024-07-10 23:59:58");
        PassTime(TimeSpan.FromSeconds(1));
        Assert.True(Items.IsFreeRotateLimited());
        PassTime(TimeSpan.FromSeconds(2));
        // Ten videos of 2 items make 20, and the first gift adds 5.
        Assert.Equal((10, 25), (Items.GetFreeRotateTimesLimit(), Items.ItemCount));
    }

    [Fact]
    public void Keys_are_what_the_preference_says_and_are_not_lost_with_a_record_that_was_never_written()
    {
        // 50 + 20 - 30 leaves 40, which must outlast the restart although this test never saves
        // the record.
        GameInfo.Instance.holderData.keys = 50;
        HolderManager.Instance.AddKeyForGift(20);
        HolderManager.Instance.UseKeyForPuzzle(30);
        Restart();
        Assert.Equal(40, HolderManager.Instance.GetKeyCount());
    }
}
