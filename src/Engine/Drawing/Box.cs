namespace Engine.Drawing;

/// <summary>A rounded box.</summary>
public class Box(SKColor color, float radius = 0) : Graphic, IColored
{
    public SKColor Color { get; set; } = color;
    public float Radius { get; set; } = radius;

    /// <summary>In place of the one colour.</summary>
    public Gradient? Gradient { get; set; }

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Gradient != null)
            on.Box(r, Radius, Gradient);
        else
            on.Box(r, Radius, Color);
    }
}

/// <summary>Catches the pointer and shows nothing.</summary>
public class HotArea : Graphic
{
    protected internal override void Draw(Painter on, SKRect r) { }
}
