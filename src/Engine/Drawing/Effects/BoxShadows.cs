namespace Engine.Drawing.Effects;

/// <summary>
/// Soft shadows of rounded boxes. Blurring is slow, so each kind is blurred once and then stretched by its middle.
/// </summary>
sealed class BoxShadows
{
    readonly Dictionary<(int Radius, int Blur, SKColor Color), SKImage> baked = [];

    public void Draw(Painter on, SKRect box, float radius, float blur, SKColor color)
    {
        var image = Baked(((int)radius, (int)blur, color.WithAlpha(255)));
        var reach = (int)blur;
        var middle = image.Width / 2;
        box.Inflate(reach, reach);
        on.Canvas.DrawImageNinePatch(
            image,
            new(middle, middle, middle + 1, middle + 1),
            box,
            on.Software ? SKFilterMode.Nearest : SKFilterMode.Linear,
            on.Paint(SKColors.White.WithAlpha(color.Alpha))
        );
    }

    SKImage Baked((int Radius, int Blur, SKColor Color) kind)
    {
        if (baked.TryGetValue(kind, out var image))
            return image;
        var side = 2 * (kind.Radius + 2 * kind.Blur) + 1;
        using var surface = SKSurface.Create(new SKImageInfo(side, side)); // in full colour: a mere mask takes ten times as long to draw
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, kind.Blur / 2f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = kind.Color,
            MaskFilter = filter,
        };
        var box = SKRect.Create(side, side);
        box.Inflate(-kind.Blur, -kind.Blur);
        surface.Canvas.DrawRoundRect(box, kind.Radius, kind.Radius, paint);
        return baked[kind] = surface.Snapshot();
    }
}
