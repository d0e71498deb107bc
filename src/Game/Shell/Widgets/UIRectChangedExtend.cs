namespace Game.Shell.Widgets;

/// <summary>Tells when its node has another size than in the frame before.</summary>
public sealed class UIRectChangedExtend : Component
{
    Action? action;
    Vector2 size;

    /// <summary>Takes the place of the action before.</summary>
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
