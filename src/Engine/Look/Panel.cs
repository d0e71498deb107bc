/*
 * Lays out children in a padded column and paints a raised surface behind them.
 */
namespace Engine.Look;

/// <summary>A rounded, raised column that grows with its content.</summary>
public class Panel : Column
{
    readonly SurfaceStyle style;

    public Panel(float radius = 64, float gap = Theme.Gap, float padding = Theme.GapLarge)
        : base(gap, new(padding))
    {
        style = Style(radius);
        BlocksPointer = true;
    }

    /// <summary>
    /// Each call builds a new style, so its PressDepth is not shared. The edge, drawn first, shows
    /// as a 12-unit rim below the face.
    /// </summary>
    public static SurfaceStyle Style(float radius) =>
        new(
            radius,
            new SurfaceLayer(0, 12, Theme.PorcelainEdge) { IsEdge = true },
            new SurfaceLayer(0, 0, new(0xfffffdf8), new(0xfffbf1e0))
        )
        {
            Shadow = DropShadow.Panel,
        };

    protected internal override void Draw(Painter on, SKRect r) => style.Draw(on, r);
}
