namespace Game.Shell.Kit;

/// <summary>
/// Fades a dialog's panel out as another dialog fades in over it, and back as that one leaves. Panels of one width would
/// else peep out from under one another.
/// </summary>
sealed class HideWhenCovered(Node panel) : Component
{
    float lastAlpha = 1;

    protected override void OnLateUpdate()
    {
        var alpha = 1f;
        var screens = Node.Parent!.Children;
        for (var i = screens.Count - 1; screens[i] != Node; i--)
            if (screens[i] is Dialog { Active: true } front && front.Get<Layer>() is { Enabled: true })
                alpha *= 1 - front.Alpha;
        // Some dialogs fade their panel themselves.
        if (alpha != lastAlpha)
            panel.Alpha = lastAlpha = alpha;
    }
}
