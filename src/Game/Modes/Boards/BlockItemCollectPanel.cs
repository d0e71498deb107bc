namespace Game.Modes.Boards;

/// <summary>Markers on their way from the board to the counters, which are told when they arrive.</summary>
[Unbuilt]
public sealed class BlockItemCollectPanel : Node
{
    public void ShowRotate(Node parent, Vector2 position) => EventBus.Call(EventDef.RotateAdded, -1);

    public void ShowStar(Node parent, Vector2 position) => EventBus.Call(EventDef.StarChanged);

    public void ShowFlower(Node parent, Vector2 position) => EventBus.Call(EventDef.PUZZLE_COLLECT_ITEM);

    public void ShowKey(Action? action, Node parent, Vector2 position) => action?.Invoke();
}

/// <summary>A slat of a wooden cover breaks.</summary>
[Unbuilt]
public sealed class WoodEffect : Node
{
    public void PlayEffect(Vector2 position, int value, Action? callback) => callback?.Invoke();
}
