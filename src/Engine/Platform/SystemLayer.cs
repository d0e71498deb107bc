namespace Engine.Platform;

/// <summary>
/// What the phone itself runs and shows, in front of the whole game. Its components keep updating while the game is
/// paused or minimised. Tweens and routines belong to the game and stand with it, so use <c>OnUpdate</c> and real time.
/// </summary>
public sealed class SystemLayer : Node
{
    readonly List<SystemPanel> panels = [];

    internal SystemLayer()
    {
        Anchor = Anchor.Fill;
        Add(new Layer { Order = int.MaxValue });
    }

    internal UpdateLoop UpdateLoop { get; } = new();

    /// <summary>The open panel that was opened last, if any.</summary>
    public SystemPanel? FrontPanel => panels.Count > 0 ? panels[^1] : null;

    /// <summary>Draws the player's attention to the window until it has the focus. The window sets this.</summary>
    public Action FlashWindow { get; set; } = static () => { };

    internal void Opened(SystemPanel panel)
    {
        panels.Add(panel);
        App.SyncPause();
        App.Pointer.Cancel(); // after the pause, so that a dragged piece can return to its slot first
    }

    internal void Closed(SystemPanel panel)
    {
        panels.Remove(panel);
        App.SyncPause();
    }
}
