namespace Engine.Drawing;

/// <summary>Skia with the inherited alpha and one paint for all, so that drawing allocates nothing.</summary>
public sealed class Painter
{
    public static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true };
    readonly BoxShadows shadows = new();

    public SKCanvas Canvas { get; private set; } = null!;
    public float Alpha { get; internal set; }

    /// <summary>Pixels for each unit of the canvas.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>How much colour is gone from all that is drawn now.</summary>
    internal float Grey { get; set; }

    /// <summary>No graphics card helps.</summary>
    internal bool Software { get; private set; }
    internal SKColorFilter? Filter
    {
        set => paint.ColorFilter = value;
    }

    internal void Begin(SKCanvas canvas, float scale)
    {
        Canvas = canvas;
        Software = canvas.Context == null;
        Scale = scale;
    }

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
        Canvas.DrawRoundRect(
            new(0, 0, 1, 1),
            radius / r.Width,
            radius / r.Height,
            Paint(SKColors.White, colors.UnitShader)
        );
        Canvas.Restore();
    }

    /// <summary>The soft shadow of a rounded box that lies there.</summary>
    public void Shadow(SKRect r, float radius, float blur, SKColor color) => shadows.Draw(this, r, radius, blur, color);

    /// <summary>Draws aside until the canvas is restored: slow, and only for what is rare. Shadows around the box are taken along.</summary>
    internal void SaveLayer(SKRect r)
    {
        const float Margin = 64;
        r.Inflate(Margin, Margin);
        Canvas.SaveLayer(r, null);
    }

    public void Sprite(Sprite sprite, SKRect r) => Region(sprite.Sheet, sprite.Source, r);

    /// <summary>Pieces that lie side by side must not have smooth edges, or what is behind them shines through.</summary>
    internal void Region(SpriteSheet sheet, SKRect source, SKRect r, float alpha = 1, bool antialias = true)
    {
        var density = sheet.DensityFor(Scale);
        var paint = Paint(SKColors.White.WithAlpha((byte)(255 * alpha + .5f)));
        paint.IsAntialias = antialias;
        Canvas.DrawImage(sheet.ImageAt(density), SpriteSheet.InPixels(source, density), r, Sampling, paint);
        paint.IsAntialias = true;
    }
}
