namespace Game.Shell.Kit;

/// <summary>The view of a game's result, behind which only the board stays in sight.</summary>
public interface IResultView
{
    /// <summary>How far its scrim has faded in, from 0 to 1.</summary>
    float Shade { get; }
}

/// <summary>Fades a play page's scores, buttons or tray out as a result darkens the page, and back as it leaves.</summary>
public sealed class HideUnderResult : Component
{
    /// <summary>Makes a node as large as the page, which holds the parts and hides them.</summary>
    public static Node Group(params ReadOnlySpan<Node> parts)
    {
        var group = new Node { Anchor = Anchor.Fill }.With(new HideUnderResult());
        foreach (var part in parts)
            group.Add(part);
        return group;
    }

    protected override void OnLateUpdate()
    {
        var light = 1f;
        var screens = UIManager.Instance.GetLayer(UILayer.Dialog).Children;
        for (var i = 0; i < screens.Count; i++)
            if (screens[i] is IResultView result && screens[i].Get<Layer>() is { Enabled: true })
                light *= 1 - result.Shade;
        Node.Alpha = light * light * light; // ahead of the scrim, to be gone when the headline appears
    }
}
