/*
 * Accepts drag, new-game, fill and board notifications and does nothing with them, since every
 * method body is empty.
 */
using Game.Props;
using Game.Modes;
using Game.Modes.Boards;

namespace Game.Analytics;

[Unbuilt]
public static class NewbieTargetStatistics
{
    public static void Init() { }
    public static void OnDraggableUp() { }
    public static void OnNewGame() { }
    public static void OnDraggableDown() { }
    public static void OnFill(FillEvent fill) { }
    public static void Watch(BoardPanel panel) { }
}
