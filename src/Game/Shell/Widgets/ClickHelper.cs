namespace Game.Shell.Widgets;

/// <summary>Calls an action when the pointer goes down outside its node.</summary>
public sealed class ClickHelper : Component
{
    Action? action;

    public void Init(Action action) => this.action = action;

    protected override void OnUpdate()
    {
        if (App.Pointer.WentDown && !Node.Rect.Contains(Node.ToLocal(App.Pointer.PressedAt)))
            action?.Invoke();
    }
}
