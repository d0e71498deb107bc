namespace Engine.Drawing;

/// <summary>Skia with the inherited alpha and one paint for all, so that drawing allocates nothing.</summary>
public sealed class Painter
{
    public static readonly SKSamplingOptions Sharp = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Shadows shadows = new();

    public SKCanvas Canvas { get; internal set; } = null!;
    public float Alpha { get; internal set; }
    /// <summary>Pixels for each unit of the canvas.</summary>
    public float Scale { get; internal set; } = 1;
    /// <summary>How much colour is gone from all that is drawn now.</summary>
    internal float Grey { get; set; }
    internal SKColorFilter? Filter { set => paint.ColorFilter = value; }

    /// <summary>Good until the next call.</summary>
    public SKPaint Paint(SKColor color, SKShader? shader = null)
    {
        paint.Color = color.WithAlpha((byte)(color.Alpha * Alpha + .5f));
        paint.Shader = shader;
        return paint;
    }

    public void Box(SKRect r, float radius, SKColor color) => Canvas.DrawRoundRect(r, radius, radius, Paint(color));

    /// <summary>The colours run from its one end to the other.</summary>
    public void Box(SKRect r, float radius, Gradient colors)
    {
        Canvas.Save();
        Canvas.Translate(r.Left, r.Top);
        Canvas.Scale(r.Width, r.Height);
        Canvas.DrawRoundRect(new(0, 0, 1, 1), radius / r.Width, radius / r.Height, Paint(SKColors.White, colors.Unit));
        Canvas.Restore();
    }

    /// <summary>The soft shadow of a rounded box that lies there.</summary>
    public void Shadow(SKRect r, float radius, float blur, SKColor color) => shadows.Draw(this, r, radius, blur, color);

    public void Sprite(Sprite sprite, SKRect r)
    {
        var density = sprite.Sheet.DensityFor(Scale);
        Canvas.DrawImage(sprite.Sheet.At(density), sprite.At(density), r, Sharp, Paint(SKColors.White));
    }
}
