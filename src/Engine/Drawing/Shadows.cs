namespace Engine.Drawing;

/// <summary>
/// Soft shadows of rounded boxes. Blurring is slow, so each kind is blurred once and then stretched by its middle.
/// </summary>
public sealed class Shadows
{
    readonly Dictionary<(int radius, int blur), SKImage> baked = [];

    public void Draw(Painter on, SKRect box, float radius, float blur, SKColor color)
    {
        var image = Baked((int)radius, (int)blur);
        var (reach, middle) = ((int)blur, image.Width / 2);
        box.Inflate(reach, reach);
        on.Canvas.DrawImageNinePatch(image, new(middle, middle, middle + 1, middle + 1), box, SKFilterMode.Linear, on.Paint(color));
    }

    SKImage Baked(int radius, int blur)
    {
        if (baked.TryGetValue((radius, blur), out var image)) return image;
        var side = 2 * (radius + 2 * blur) + 1;
        using var surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Alpha8, SKAlphaType.Premul));
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2f);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, MaskFilter = filter };
        var box = SKRect.Create(side, side);
        box.Inflate(-blur, -blur);
        surface.Canvas.DrawRoundRect(box, radius, radius, paint);
        return baked[(radius, blur)] = surface.Snapshot();
    }
}
