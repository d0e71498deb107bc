namespace Game.Modes.Boards;

/// <summary>Flies collected markers from the board to their counters and announces their arrival.</summary>
[Unbuilt]
public sealed class BlockItemCollectPanel : Node
{
    public void ShowRotate(Node parent, Vector2 position) => EventBus.Call(EventDef.RotateAdded, -1);

    public void ShowStar(Node parent, Vector2 position) => EventBus.Call(EventDef.StarChanged);

    public void ShowFlower(Node parent, Vector2 position) => EventBus.Call(EventDef.PUZZLE_COLLECT_ITEM);

    public void ShowKey(Action? action, Node parent, Vector2 position) => action?.Invoke();
}
