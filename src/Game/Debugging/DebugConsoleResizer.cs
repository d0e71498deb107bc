/*
 * Turns a drag on the handle into a window size. OnDrag sends the wanted size to
 * DebugConsoleSettingsHandler; OnWindowResize, which listens to the settings' event, clamps the
 * stored size and applies it to the target. OnUpdate calls it as well when the root's size has
 * changed.
 */
using Game.Debugging.Settings;
using Game.Debugging.Widgets;

namespace Game.Debugging;

/// <summary>The handle in the window's bottom right corner. It also keeps the window within its limits.</summary>
public sealed class DebugConsoleResizer : Graphic, IDrag
{
    const float AxisLockPixels = 10;
    const float Dot = 6;

    readonly Node target;
    DebugConsoleSettings settings = null!;
    /// <summary>
    /// The size when the drag began. OnDrag adds the whole distance since the press to it, not the
    /// step since the last call.
    /// </summary>
    Vector2 startSize;
    Vector2 screenSize;

    public DebugConsoleResizer(Node target)
    {
        this.target = target;
        Anchor = Anchor.BottomRight;
        Pivot = new(1, 0);
    }

    public void OnBeginDrag(Pointer pointer) => startSize = target.Size;

    public void OnDrag(Pointer pointer)
    {
        var scale = App.Stage.Viewport.Scale;
        var pixels = (pointer.Position - pointer.PressedAt) * scale;
        // Beyond 10 pixels in all, an axis that moved less than 10 is held: a drag of (50, 4)
        // changes only the width.
        if (pixels.Length() > AxisLockPixels)
            pixels = new(UnlessTiny(pixels.X), UnlessTiny(pixels.Y));
        // Dragging down lowers y but must make the window taller, hence the minus.
        DebugConsoleSettingsHandler.UpdateWindowSize(startSize + new Vector2(pixels.X, -pixels.Y) / scale);
    }

    public void OnWindowResize()
    {
        screenSize = App.Root.Size;
        // The limits are cut to the screen too: with a minimum width of 600 on a screen of 500,
        // the window becomes 500 wide.
        settings.windowSize = Vector2.Clamp(
            settings.windowSize,
            Vector2.Min(settings.windowMinSize, screenSize),
            Vector2.Min(settings.windowMaxSize, screenSize)
        );
        target.Position = new(settings.windowOffset.X, -settings.windowOffset.Y);
        target.Size = settings.windowSize;
    }

    static float UnlessTiny(float pixels) => Math.Abs(pixels) < AxisLockPixels ? 0 : pixels;

    protected override void OnWake()
    {
        // DebugConsoleManager.Init must have run before the handle wakes, or there are no settings
        // to subscribe to.
        settings = DebugConsoleManager.GetSettings()!;
        settings.OnWindowResize += OnWindowResize;
        OnWindowResize();
    }

    protected override void OnUpdate()
    {
        if (screenSize != App.Root.Size)
            OnWindowResize();
    }

    protected override void Draw(Painter on, SKRect r)
    {
        // Rows of 3, 2 and 1 dots, counted from the bottom, form a triangle in the corner.
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3 - row; column++)
        {
            var dot = SKRect.Create(r.Right - (column + 1) * 2 * Dot, r.Bottom - (row + 1) * 2 * Dot, Dot, Dot);
            on.Box(dot, Dot / 2, ConsoleTheme.Faint);
        }
    }
}
