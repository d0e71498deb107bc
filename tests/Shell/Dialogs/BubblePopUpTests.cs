/*
 * Shows a bubble through the screen manager and brackets the moment it closes, either some time
 * after a tap or by itself.
 */
using Game;

namespace Tests.Shell.Dialogs;

public sealed class BubblePopUpTests : RunningGame
{
    public BubblePopUpTests()
    {
        var ui = UIManager.Create();
        ui.InitUiInfoAttributes([Screens.All.Single(static screen => screen.Type == UIType.BubblePopUp)]);
        ui.Show(UIType.BubblePopUp, new BubblePopUpArgs(BubblePopUpArgs.Corner.Bottom, "Here", default));
    }

    bool Open => UIManager.Instance.IsUIOpened(UIType.BubblePopUp);

    [Theory]
    [InlineData(.1f, 2.35f)] // too early to count
    [InlineData(1, 1.4f)]
    [InlineData(2.1f, 2.35f)]
    public void A_bubble_leaves_when_it_is_tapped_or_by_itself(float tap, float gone)
    {
        Game.Run(tap);
        Game.Tap(new Vector2(0, -600));
        // Stops .15 s before the expected end and then goes .05 s past it: a tap at 1 is checked
        // at 1.25 and 1.45.
        Game.Run(gone - tap - .15f);
        Assert.True(Open);
        Game.Run(.2f);
        Assert.False(Open);
    }
}
