namespace Game.Modes.Boards;

/// <summary>The animation of one layer of a wooden cover breaking.</summary>
[Unbuilt]
public sealed class WoodEffect : Node
{
    public void PlayEffect(Vector2 position, int value, Action? callback) => callback?.Invoke();
}
