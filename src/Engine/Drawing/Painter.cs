using Engine.Drawing.Repainting;

namespace Engine.Drawing;

/// <summary>
/// What graphics draw with: the canvas, the inherited alpha and one reused paint, so that drawing allocates
/// nothing. Coordinates are Skia's (y down), in canvas units.
/// </summary>
public sealed class Painter
{
    public static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly SKPaint paint = new() { IsAntialias = true };

    internal event Action<SpriteSheet>? SheetDrawn;

    /// <summary>Valid only during a draw call. Restore whatever you save or transform.</summary>
    public Canvas Canvas { get; } = new();

    /// <summary>The alpha inherited by the current graphic; <see cref="Paint"/> already applies it.</summary>
    public float Alpha { get; internal set; }

    /// <summary>Pixels per canvas unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The inherited desaturation, from 0 to 1.</summary>
    internal float Grey { get; set; }

    /// <summary>True when drawing without a GPU.</summary>
    internal bool Software { get; private set; }
    internal bool WaitsForPictures { get; set; } = true;
    internal ScaledBackdrops Backdrops { get; } = new();
    internal SKColorFilter? Filter
    {
        set => paint.ColorFilter = value;
    }

    internal bool Antialias
    {
        set => paint.IsAntialias = value;
    }

    /// <summary>Draws into the target; with damage, only the calls that touch it.</summary>
    internal void Begin(SKCanvas target, Viewport viewport, Damage? damage = null)
    {
        Canvas.Begin(viewport.PixelSize, target, damage, tracker: null);
        Software = target.Context == null;
        Scale = viewport.Scale;
    }

    /// <summary>Draws nothing, and tells the tracker of every call.</summary>
    internal void BeginTracking(DamageTracker tracker, Viewport viewport, bool software)
    {
        Canvas.Begin(viewport.PixelSize, target: null, damage: null, tracker);
        Software = software;
        Scale = viewport.Scale;
        Backdrops.TakeFinished();
    }

    /// <summary>The density to draw a sheet in; null while it is being decoded, and its sprites are left out.</summary>
    internal int? DensityOf(SpriteSheet sheet)
    {
        SheetDrawn?.Invoke(sheet);
        return WaitsForPictures ? sheet.DensityFor(Scale) : sheet.LoadedDensityFor(Scale);
    }

    /// <summary>
    /// The shared paint in this colour, valid until the next call. Do not keep or dispose it, and undo any other change
    /// made to it.
    /// </summary>
    public SKPaint Paint(SKColor color, SKShader? shader = null)
    {
        paint.Color = color.WithAlpha((byte)(color.Alpha * Alpha + .5f));
        paint.Shader = shader;
        return paint;
    }

    public void Box(SKRect r, float radius, SKColor color) => Canvas.DrawRoundRect(r, radius, radius, Paint(color));

    /// <summary>Draws a rounded box with the gradient stretched over it.</summary>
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

    /// <summary>
    /// Draws the shadow of a rounded box, reaching <paramref name="blur"/> units beyond it. Every distinct radius, blur
    /// and RGB colour is cached for good, so animate only the rectangle and the alpha.
    /// </summary>
    public void Shadow(SKRect r, float radius, float blur, SKColor color) =>
        BoxShadows.Draw(this, r, radius, blur, color);

    /// <summary>
    /// Draws into an offscreen layer until the canvas is restored, which is slow. A margin leaves room for shadows.
    /// </summary>
    internal void SaveLayer(SKRect r)
    {
        const float Margin = 64;
        r.Inflate(Margin, Margin);
        Canvas.SaveLayer(r);
    }

    public void Sprite(Sprite sprite, SKRect r) => Region(sprite.Sheet, sprite.Source, r);

    /// <summary>Draws only the visible part of a sprite whose margin is transparent, which needs no antialiasing.</summary>
    internal void TrimmedSprite(Sprite sprite, SKRect r)
    {
        if (DensityOf(sprite.Sheet) is not { } density)
            return;
        var visible = sprite.Sheet.Trimmed(sprite.Source, density);
        var (scaleX, scaleY) = (r.Width / sprite.Source.Width, r.Height / sprite.Source.Height);
        var place = SKRect.Create(
            r.Left + (visible.Left - sprite.Source.Left) * scaleX,
            r.Top + (visible.Top - sprite.Source.Top) * scaleY,
            visible.Width * scaleX,
            visible.Height * scaleY
        );
        Region(sprite.Sheet, visible, place, antialias: false);
    }

    /// <summary>Draws part of a sheet. Adjoining regions must not be antialiased, or their seams show.</summary>
    internal void Region(SpriteSheet sheet, SKRect source, SKRect r, float alpha = 1, bool antialias = true)
    {
        if (DensityOf(sheet) is not { } density)
            return;
        var paint = Paint(SKColors.White.WithAlpha((byte)(255 * alpha + .5f)));
        paint.IsAntialias = antialias;
        Canvas.DrawImage(sheet.ImageAt(density), SpriteSheet.InPixels(source, density), r, Sampling, paint);
        paint.IsAntialias = true;
    }
}
