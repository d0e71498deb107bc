namespace Game.Shell.Kit;

/// <summary>One rounded layer of a ware: drawn inside the box by so much, moved down by so much, coloured from top to bottom.</summary>
public sealed record SurfaceLayer(float Inset, float OffsetY, params SKColor[] Colors)
{
    /// <summary>A side stays where it is while the face above it is pressed down.</summary>
    public bool IsEdge { get; init; }
    public Gradient? Gradient { get; } = Colors.Length > 1 ? Gradient.Vertical(Colors) : null;
}

/// <summary>How a soft shadow falls.</summary>
public sealed record DropShadow(float OffsetY, float Blur, float Alpha)
{
    public static readonly DropShadow IconButton = new(10, 20, .25f);
    public static readonly DropShadow Button = new(16, 32, .31f);
    public static readonly DropShadow Panel = new(28, 64, .44f);
    public static readonly DropShadow Lifted = new(36, 32, .53f);
}

/// <summary>How a thing of porcelain is made: a soft shadow, a side, a face, a glaze, each a coat.</summary>
public sealed class SurfaceStyle(float? radius, params SurfaceLayer[] coats)
{
    public DropShadow? Shadow { get; init; }

    /// <summary>How far the face is pressed into the side.</summary>
    public float PressDepth { get; set; }

    public void Draw(Painter on, SKRect r)
    {
        var corner = radius ?? r.Height * .36f; // a button's corners follow its height
        if (Shadow is { } drop)
        {
            var under = r;
            under.Offset(0, drop.OffsetY);
            on.Shadow(under, corner, drop.Blur, Theme.Shadow.Faded(drop.Alpha));
        }
        foreach (var coat in coats)
        {
            var box = r;
            box.Inflate(-coat.Inset, -coat.Inset);
            var down = coat.OffsetY + (coat.IsEdge ? 0 : PressDepth);
            on.Canvas.Translate(0, down);
            if (coat.Gradient != null)
                on.Box(box, Math.Max(0, corner - coat.Inset), coat.Gradient);
            else
                on.Box(box, Math.Max(0, corner - coat.Inset), coat.Colors[0]);
            on.Canvas.Translate(0, -down);
        }
    }
}

/// <summary>A thing made of porcelain.</summary>
public class Surface(SurfaceStyle finish) : Graphic
{
    public SurfaceStyle Style { get; set; } = finish;

    protected override void Draw(Painter on, SKRect r) => Style.Draw(on, r);
}
