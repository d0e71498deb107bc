namespace Engine.Look;

/// <summary>
/// One rounded rectangle of a <see cref="SurfaceStyle"/>. <c>OffsetY</c> moves it down; several colours make a gradient
/// from top to bottom.
/// </summary>
public sealed record SurfaceLayer(float Inset, float OffsetY, params SKColor[] Colors)
{
    /// <summary>An edge stays in place while the layers above it are pressed down.</summary>
    public bool IsEdge { get; init; }
    public Gradient? Gradient { get; } = Colors.Length > 1 ? Gradient.Vertical(Colors) : null;
}

/// <summary>Draws a rounded surface as a shadow and a stack of layers, back to front.</summary>
public sealed class SurfaceStyle(float? radius, params SurfaceLayer[] layers)
{
    public DropShadow? Shadow { get; init; }

    /// <summary>How far all layers but the edge are moved down.</summary>
    public float PressDepth { get; set; }

    public void Draw(Painter on, SKRect r)
    {
        var corner = radius ?? r.Height * .36f; // a button's corners follow its height
        if (Shadow is { } shadow)
        {
            var shadowRect = r;
            shadowRect.Offset(0, shadow.OffsetY);
            on.Shadow(shadowRect, corner, shadow.Blur, Theme.Shadow.Faded(shadow.Alpha));
        }
        foreach (var layer in layers)
        {
            var box = r;
            box.Inflate(-layer.Inset, -layer.Inset);
            var offsetY = layer.OffsetY + (layer.IsEdge ? 0 : PressDepth);
            on.Canvas.Translate(0, offsetY);
            if (layer.Gradient != null)
                on.Box(box, Math.Max(0, corner - layer.Inset), layer.Gradient);
            else
                on.Box(box, Math.Max(0, corner - layer.Inset), layer.Colors[0]);
            on.Canvas.Translate(0, -offsetY);
        }
    }
}
