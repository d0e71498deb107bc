namespace Engine.Drawing.Images;

/// <summary>
/// An opaque picture that fills its parent. It always shows its whole height; in a wider space it goes on, mirrored, to
/// both sides.
/// </summary>
public sealed class Backdrop : Graphic
{
    static readonly SKSamplingOptions pixelForPixel = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    // Scaled once, because every change in front of it draws a part of it again.
    SKImage? scaled;
    Sprite? scaledSprite;

    public Backdrop(Sprite sprite)
    {
        Sprite = sprite;
        Anchor = Anchor.Fill;
    }

    public Sprite Sprite { get; set; }

    protected internal override bool IsOpaque => true;

    protected internal override void Draw(Painter on, SKRect r)
    {
        var width = Math.Max(1, (int)MathF.Round(r.Width * on.Scale));
        var height = Math.Max(1, (int)MathF.Round(r.Height * on.Scale));
        if (scaled == null || (scaledSprite, scaled.Width, scaled.Height) != (Sprite, width, height))
        {
            scaled?.Dispose();
            scaled = Bake(width, height);
            scaledSprite = Sprite;
        }
        on.Canvas.SaveClippedToDamage();
        on.Antialias = false;
        on.Canvas.DrawImage(scaled, r, pixelForPixel, on.Paint(SKColors.White));
        on.Antialias = true;
        on.Canvas.Restore();
    }

    SKImage Bake(int width, int height)
    {
        var density = Sprite.Sheet.DensityFor(height / Sprite.Size.Y);
        var sheet = Sprite.Sheet.ImageAt(density);
        var picture = sheet.Subset(SKRectI.Round(Sprite.SourceInPixels(density)));
        using var copy = picture == sheet ? null : picture; // a sprite that fills its sheet is the sheet itself
        using var surface = SKSurface.Create(
            new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque)
        );
        surface.Canvas.Clear(SKColors.Black);

        // Copy by copy, because a shader that mirrors takes several frames to fill the window.
        var scale = (float)height / picture.Height;
        var copyWidth = picture.Width * scale;
        var copiesToASide = (int)MathF.Ceiling((width / copyWidth - 1) / 2);
        for (var i = -copiesToASide; i <= copiesToASide; i++)
        {
            var scaleX = i % 2 == 0 ? scale : -scale;
            surface.Canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scaleX, scale, width / 2f + i * copyWidth, 0));
            surface.Canvas.DrawImage(picture, -picture.Width / 2f, 0, smooth);
        }
        return surface.Snapshot();
    }

    protected internal override void OnDisable()
    {
        scaled?.Dispose();
        scaled = null;
    }
}
