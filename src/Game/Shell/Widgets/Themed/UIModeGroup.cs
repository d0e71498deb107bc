namespace Game.Shell.Widgets.Themed;

/// <summary>Dresses the parts of a screen for the way that is being played.</summary>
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
