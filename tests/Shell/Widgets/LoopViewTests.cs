/*
 * Drives the looping lists by wheel, finger, jump and glide, and checks which items are filled and
 * where the content stands. Show adds a list to the scene and gives it callbacks that write to
 * told: a number when an item is filled for that index, a minus sign and the item's Param when it
 * is given up. Told joins the notes and empties them, so a call gives only what happened since the
 * one before.
 */
using Game.Shell.Widgets.Lists;

namespace Tests.Shell.Widgets;

public sealed class LoopViewTests : RunningGame
{
    const int Total = 40;

    readonly List<string> told = [];

    T Show<T>(T list, int index = 0, int total = Total)
        where T : LoopView
    {
        App.Root.Add(list);
        list.Initialize(
            total,
            index,
            slot => new(new Node { Size = list.ItemSize }, slot),
            item => told.Add($"-{item.Param}"),
            (i, item) => told.Add($"{i}")
        );
        return list;
    }

    static HorizontalLoopView Across(float width = 1000, float offset = 0) =>
        new()
        {
            Size = new(width, 300),
            ItemSize = new(200, 300),
            ItemSpace = 38,
            ItemOffset = offset,
        };

    static VerticalLoopView Down(float offset = 0) =>
        new()
        {
            Size = new(600, 900),
            ItemSize = new(600, 180),
            ItemSpace = 20,
            ItemOffset = offset,
        };

    string Told()
    {
        var all = string.Join(' ', told);
        told.Clear();
        return all;
    }

    /// <summary>
    /// Items start every 238 units, 200 wide plus 38 of space. At width 952 item 4 would start
    /// right at the edge, and at 1070 item 5 starts at 1190, yet both are expected. Near the end
    /// the row moves back to stay full, so index 38 of 40 gives 35 to 39.
    /// </summary>
    [Theory]
    [InlineData(1000, 0, Total, "0 1 2 3 4")] // 4.2 fit
    [InlineData(952, 0, Total, "0 1 2 3 4")] // 4 fit
    [InlineData(1070, 0, Total, "0 1 2 3 4 5")] // 4.5 fit
    [InlineData(1000, 38, Total, "35 36 37 38 39")]
    [InlineData(1000, 7, 3, "0 1 2")]
    public void Only_what_can_be_seen_is_made(float width, int index, int total, string shown)
    {
        Show(Across(width), index, total);
        Assert.Equal(shown, Told());
    }

    [Fact]
    public void What_leaves_at_one_end_comes_in_at_the_other()
    {
        var list = Show(Across());
        Told();
        list.OnWheel(new(0, -238));
        Assert.Equal("5", Told());
        list.OnWheel(new(0, -10));
        Assert.Equal("", Told());
        // The wheel has moved 238 + 10 - 50 = 198, less than one step of 238, so item 0 is needed
        // again.
        list.OnWheel(new(0, 50));
        Assert.Equal("0", Told());
        list.DeInitialize();
        // These are the first notes with a minus sign: scrolling an item out gives none, only
        // DeInitialize does.
        Assert.Equal("-0 -1 -2 -3 -4", Told());
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 150)]
    [InlineData(true, 0)]
    [InlineData(true, 150)]
    public void Wherever_the_list_stands_nothing_that_should_be_seen_is_missing(bool across, float offset)
    {
        LoopView list = across ? Show(Across(1070, offset)) : Show(Down(offset));
        var (step, size, view) = across ? (238f, 200f, 1070f) : (200f, 180f, 900f);
        // The furthest scroll counts the space after the last item too: 238 * 40 - 1070 = 8450
        // across without an offset.
        var end = offset + step * Total - view;
        void Look()
        {
            // Items are placed by their middle, hence size / 2 below. Going down, y falls, so its
            // sign is turned to compare both directions alike.
            var seen = list.Content.Children.Select(item => across ? item.Position.X : -item.Position.Y).ToHashSet();
            var scrolled = across ? -list.Content.Position.X : list.Content.Position.Y;
            // Items that show by no more than one unit at an edge are not asked for, which leaves
            // room for rounding.
            for (var i = 0; i < Total; i++)
                if (offset + i * step + size > scrolled + 1 && offset + i * step < scrolled + view - 1)
                    Assert.Contains(offset + i * step + size / 2, seen);
        }
        for (var times = 0; times < 2; times++) // the second jump goes nowhere
        {
            list.SetCurrentIndex(7);
            Look();
        }
        float Scrolled() => across ? -list.Content.Position.X : list.Content.Position.Y;
        list.SetCurrentIndex(0);
        // The limit of 1000 turns lets a list that is stuck fail at the last check instead of
        // looping for ever.
        for (var turns = 0; turns < 1000 && Scrolled() < end; turns++)
        {
            Look();
            list.OnWheel(new(0, -61));
        }
        Look();
        Assert.Equal(end, Scrolled(), .01f);
    }

    [Fact]
    public void Pulled_past_its_end_it_gives_like_rubber_and_comes_back()
    {
        var list = Show(Across());
        Game.Run(0);
        Game.Hold(from: new(-300, 0), to: new(-280, 0), seconds: .01f);
        App.Pointer.Move(new(20, 0));
        Game.Run(0);
        // The finger went 320 units in all, but past the end the content follows less than half of
        // the way.
        Assert.Equal(142, list.Content.Position.X, 1f);
        Game.Release();
        Game.Run(seconds: .8f);
        Assert.Equal(0, list.Content.Position.X, .5f);
    }

    [Fact]
    public void Let_go_it_glides_on_and_slows_down()
    {
        var list = Show(Across());
        list.SetVelocity(new(-2000, 0), speed: .1f);
        Game.Run(seconds: 1);
        var after = list.Content.Position.X;
        // Speed that falls to 0.135 of itself in a second covers 2000 * (1 - 0.135) / -ln(0.135),
        // about 865 units.
        Assert.Equal(-865, after, 40f); // 2000 a second, of which 13.5 % are left
        Game.Run(seconds: 1 / 60f);
        // After one second 2000 * 0.135 = 270 units a second are left, so a frame moves 4.5.
        Assert.Equal(270 / 60f, after - list.Content.Position.X, .2f);
        Game.Run(seconds: 4);
        after = list.Content.Position.X;
        Game.Run(seconds: .5f);
        // Five seconds of slowing alone would leave about 0.09 units a second. The values must be
        // equal without tolerance, so the list has to stop for good.
        Assert.Equal(after, list.Content.Position.X);
    }

    [Fact]
    public void A_jump_too_near_to_the_end_comes_back_without_changing_what_is_shown()
    {
        var list = Show(Across());
        Told();
        list.SetCurrentIndex(Total - 1);
        Assert.Equal(("35 36 37 38 39", 5), (Told(), list.Content.Children.Count));
        // The jump puts item 39 at the left edge, 762 units beyond the furthest place of 1000 -
        // 9520 = -8520. The items for that place are filled already, so the way back fills none.
        Assert.Equal(-238 * 39, list.Content.Position.X);
        Game.Run(seconds: 1);
        Assert.Equal(1000 - 238 * 40, list.Content.Position.X, .5f);
        Assert.Equal("", Told());
    }
}
