namespace Game.Shell.Widgets;

/// <summary>Calls an action when its node's size has changed.</summary>
public sealed class UIRectChangedExtend : Component
{
    Action? action;
    Vector2 size;

    /// <summary>Replaces the previous action.</summary>
    public void AddRectTransformAction(Action action) => this.action = action;

    protected override void OnWake() => size = Node.Rect.Size;

    protected override void OnLateUpdate()
    {
        if (size == Node.Rect.Size)
            return;
        size = Node.Rect.Size;
        action?.Invoke();
    }
}
