/*
 * Checks when the collect panel reports a reward: a key through its callback, a rotate item
 * through the RotateAdded event. The rotate item starts first but arrives last, so the list also
 * proves the order.
 */
namespace Tests.Modes.Boards;

public sealed class MarkerFlightTests : PlayedGame
{
    [Fact]
    public void Keys_and_rotate_items_are_announced_when_their_flights_end()
    {
        List<string> arrived = [];
        var flights = Classic.GetBoardPanel().CollectPanel;
        EventBus.Register(this, EventDef.RotateAdded, _ => arrived.Add("rotate item"));
        flights.ShowRotate(default);
        flights.ShowKey(() => arrived.Add("key"), default);

        game.Run(seconds: .9f);
        Assert.Empty(arrived);
        game.Run(seconds: .5f);
        Assert.Equal(["key"], arrived);
        game.Run(seconds: .2f);
        Assert.Equal(["key", "rotate item"], arrived);
        Assert.Empty(flights.Children);
    }
}
