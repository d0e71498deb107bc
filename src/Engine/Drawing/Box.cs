namespace Engine.Drawing;

/// <summary>A rounded rectangle filled with a colour or a gradient.</summary>
public class Box(SKColor color, float radius = 0) : Graphic, IColored
{
    const float LargeSide = 200;

    public SKColor Color { get; set; } = color;
    public float Radius { get; set; } = radius;

    /// <summary>When set, it is drawn instead of <see cref="Color"/>.</summary>
    public Gradient? Gradient { get; set; }

    protected internal override bool IsOpaque => Gradient == null && Color.Alpha == 255 && Radius == 0;

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Radius > 0 || Math.Min(r.Width, r.Height) < LargeSide || !on.Canvas.IsUpright)
        {
            Fill(on, r);
            return;
        }
        // A scrim or a shade needs no soft edges, and without them only its damaged part has to be drawn.
        on.Canvas.SaveClippedToDamage();
        on.Antialias = false;
        Fill(on, r);
        on.Antialias = true;
        on.Canvas.Restore();
    }

    void Fill(Painter on, SKRect r)
    {
        if (Gradient != null)
            on.Box(r, Radius, Gradient);
        else
            on.Box(r, Radius, Color);
    }
}
