using System.Collections.Concurrent;

namespace Engine.Drawing.Effects;

/// <summary>
/// Draws soft shadows of rounded boxes. Blurring is slow, so each radius, blur and colour is blurred once, as a
/// sheet that loads like any other, and then drawn as a nine-slice.
/// </summary>
static class BoxShadows
{
    static readonly ConcurrentDictionary<(int Radius, int Blur, SKColor Color), SpriteSheet> sheets = [];

    public static void Draw(Painter on, SKRect box, float radius, float blur, SKColor color)
    {
        var sheet = sheets.GetOrAdd(((int)radius, (int)blur, color.WithAlpha(255)), SheetOf);
        if (on.DensityOf(sheet) is not { } density)
            return;
        var image = sheet.ImageAt(density);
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

    static SpriteSheet SheetOf((int Radius, int Blur, SKColor Color) key) =>
        new(() => Bake(key)) { StaysLoaded = true };

    static SKImage Bake((int Radius, int Blur, SKColor Color) key)
    {
        var side = 2 * (key.Radius + 2 * key.Blur) + 1;
        // Baked in full colour: an alpha-only image takes ten times as long to draw.
        using var surface = SKSurface.Create(new SKImageInfo(side, side));
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Blur / 2f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = key.Color,
            MaskFilter = filter,
        };
        var box = SKRect.Create(side, side);
        box.Inflate(-key.Blur, -key.Blur);
        surface.Canvas.DrawRoundRect(box, key.Radius, key.Radius, paint);
        return surface.Snapshot();
    }
}
