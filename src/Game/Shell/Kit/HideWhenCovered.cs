namespace Game.Shell.Kit;

/// <summary>
/// Fades a screen's panels out as a dialog fades in over them, and back as it leaves. They would else peep out from
/// under it with their texts cut in half. Add it to the screen's view.
/// </summary>
public sealed class HideWhenCovered(Node panels) : Component
{
    float lastAlpha = 1;

    protected override void OnLateUpdate()
    {
        var alpha = 1f;
        var screens = Node.Parent!.Children;
        for (var i = screens.Count - 1; screens[i] != Node; i--)
            if (
                screens[i] is Dialog { Active: true, ShowsPanel: true } front
                && front.Get<Layer>() is { Enabled: true }
            )
                alpha *= 1 - front.Alpha;
        // Some dialogs fade their panel themselves.
        if (alpha != lastAlpha)
            panels.Alpha = lastAlpha = alpha;
    }
}
