/*
 * Checks that the button for turning pieces shows the mode and the item count that the
 * RotateManager holds. The constructor puts the widget on the canvas and calls Apply, after which
 * changes of the items reach it until DisApply.
 */
using Game.Props.Rotate;

namespace Tests.Props.Rotate;

public sealed class RotateWidgetTests : StartedGame
{
    readonly RotateWidget widget;

    public RotateWidgetTests()
    {
        widget = UIManager.Instance.UICanvas.Add(new RotateWidget()).SetUnlockState().SetCount(Items.ItemCount);
        widget.Apply();
        Items.UnlockFromGuide();
        game.Run(0);
    }

    static RotateManager Items => RotateManager.Instance;

    [Theory]
    [InlineData(5, 1, true)]
    [InlineData(5, 2, false)]
    [InlineData(5, 3, true)]
    [InlineData(0, 1, false)]
    public void The_look_ends_as_the_mode_however_fast_it_is_clicked(int items, int clicks, bool on)
    {
        Items.SetItemCount(items);
        // No time is run between the taps, so later ones can meet an unfinished animation. The .6
        // seconds after them let the look settle.
        for (var i = 0; i < clicks; i++)
            game.Tap(widget);
        game.Run(seconds: .6f);
        Assert.Equal((on, on), (Items.InRotateMode, widget.Button.On));
    }

    [Fact]
    public void The_count_follows_the_items_except_those_that_are_still_flying()
    {
        Items.CostRotateItem(1);
        Items.AddFromStar(2);
        // From 5 items one is paid and two are won, which makes 6, but the two are not shown yet.
        Assert.Equal(4, widget.GetDisplayRotateCount());
        Items.SetItemCount(100_000_000);
        // A count above eight digits is shown capped with a plus, which is no number, so the
        // displayed count reads as -1.
        Assert.Equal(("99999999+", -1), (widget.Button.Count.Value, widget.GetDisplayRotateCount()));
        widget.DisApply();
        Items.SetItemCount(3);
        // After DisApply the 3 must not reach the label, so the old text still gives -1.
        Assert.Equal(-1, widget.GetDisplayRotateCount());
    }
}
