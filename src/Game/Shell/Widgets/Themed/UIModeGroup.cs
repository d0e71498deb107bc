namespace Game.Shell.Widgets.Themed;

/// <summary>Refreshes a screen's widgets for the current game mode.</summary>
public sealed class UIModeGroup(params UIModeWidget[] widgets) : Component
{
    public IReadOnlyList<UIModeWidget> Widgets => widgets;

    public void Show()
    {
        foreach (var widget in widgets)
            if (widget is { Enabled: true, Node.Active: true })
                widget.ReFreshUI(ShellHost.Current.CurrentMode);
    }
}
