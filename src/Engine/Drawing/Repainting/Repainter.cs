namespace Engine.Drawing.Repainting;

/// <summary>
/// Keeps one picture of a stage up to date by drawing only what changed. Changes are found by comparing what the
/// graphics paint, so no graphic has to report them.
/// </summary>
public sealed class Repainter(Stage stage, bool software = true)
{
    readonly DamageTracker tracker = new();
    readonly Damage damage = new();
    Scratch? scratch;
    bool pictureLost;

    /// <summary>Makes the next damage the whole picture.</summary>
    public void Invalidate() => pictureLost = true;

    /// <summary>
    /// What changed since the previous call; nothing while a new page's backdrop is not ready. The result is valid until
    /// the next call.
    /// </summary>
    public Damage FindDamage()
    {
        var size = stage.Viewport.PixelSize;
        pictureLost |= size != damage.Size;
        damage.Reset(size);
        stage.Painter.BeginTracking(tracker, stage.Viewport, software);
        stage.Paint();
        tracker.EndFrame(damage);
        var isHeldBack = stage.Painter.Backdrops.AreLate;
        if (isHeldBack)
            damage.Reset(size);
        else if (pictureLost)
            damage.Add(SKRect.Create(size));
        pictureLost = isHeldBack;
        return damage;
    }

    /// <summary>Draws the latest damage into a canvas that still holds the previous picture.</summary>
    /// <remarks>
    /// Skia antialiases and samples a clipped shape a little differently from a whole one. So the shapes that touch the
    /// damage are drawn whole on a scratch picture, and only the damage is copied from there.
    /// </remarks>
    public void Repair(SKCanvas picture)
    {
        if (scratch?.Size != damage.Size)
        {
            scratch?.Dispose();
            scratch = new(damage.Size);
        }
        if (!stage.IsOpaque)
            scratch.Canvas.Clear(SKColors.Black);
        stage.Painter.Begin(scratch.Canvas, stage.Viewport, damage);
        stage.Paint();
        picture.Save();
        picture.ClipRegion(damage.Region);
        picture.DrawImage(scratch.Image, 0, 0, default(SKSamplingOptions));
        picture.Restore();
    }

    /// <summary>A canvas and an image over the same pixels, so that reading them copies nothing.</summary>
    sealed class Scratch : IDisposable
    {
        readonly SKBitmap pixels;

        public Scratch(SKSizeI size)
        {
            pixels = new(size.Width, size.Height, SKColorType.Bgra8888, SKAlphaType.Opaque);
            Canvas = new(pixels);
            Image = SKImage.FromPixels(pixels.Info, pixels.GetPixels());
        }

        public SKSizeI Size => pixels.Info.Size;
        public SKCanvas Canvas { get; }
        public SKImage Image { get; }

        public void Dispose()
        {
            Image.Dispose();
            Canvas.Dispose();
            pixels.Dispose();
        }
    }
}
