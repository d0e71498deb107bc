namespace Engine.Look;

/// <summary>A node that is drawn in a <see cref="SurfaceStyle"/>.</summary>
public class Surface(SurfaceStyle style) : Graphic
{
    public SurfaceStyle Style { get; set; } = style;

    protected internal override void Draw(Painter on, SKRect r) => Style.Draw(on, r);
}
