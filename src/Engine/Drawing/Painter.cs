namespace Engine.Drawing;

/// <summary>Skia with the inherited alpha and one paint for all, so that drawing allocates nothing.</summary>
public sealed class Painter
{
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Shadows shadows = new();

    public SKCanvas Canvas { get; internal set; } = null!;
    public float Alpha { get; internal set; }
    /// <summary>Pixels for each unit of the canvas.</summary>
    public float Scale { get; internal set; } = 1;
    internal SKColorFilter? Filter { set { if (value != paint.ColorFilter) paint.ColorFilter = value; } }

    public SKPaint Paint(SKColor color)
    {
        paint.Color = color.WithAlpha((byte)(color.Alpha * Alpha));
        return paint;
    }

    public void Box(SKRect r, float radius, SKColor color) => Canvas.DrawRoundRect(r, radius, radius, Paint(color));

    /// <summary>A rounded box whose colour comes from the shader.</summary>
    public void Box(SKRect r, float radius, SKShader shader)
    {
        var with = Paint(SKColors.White);
        with.Shader = shader;
        Canvas.DrawRoundRect(r, radius, radius, with);
        with.Shader = null;
    }

    /// <summary>The soft shadow of a rounded box that lies there.</summary>
    public void Shadow(SKRect r, float radius, float blur, SKColor color) => shadows.Draw(this, r, radius, blur, color);

    public void Sprite(Sprite sprite, SKRect r)
    {
        var density = sprite.Sheet.DensityFor(Scale);
        Canvas.DrawImage(sprite.Sheet.At(density), sprite.At(density), r, Sharp, Paint(SKColors.White));
    }

    public static readonly SKSamplingOptions Sharp = new(SKFilterMode.Linear, SKMipmapMode.Nearest);
    public static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix([.2f, .4f, .1f, 0, 0, .2f, .4f, .1f, 0, 0, .2f, .4f, .1f, 0, 0, 0, 0, 0, 1, 0]);
}
