namespace Engine.Drawing.Effects;

/// <summary>
/// One soft shadow for several rounded boxes, blurred once when first drawn. The boxes are in the node's Skia
/// coordinates (y down).
/// </summary>
public sealed class GroupShadow(SKRect[] boxes, float radius, float blur) : Graphic
{
    const float Resolution = .5f; // a blurred image needs no detail

    SKImage? baked;
    SKColor bakedColor;
    SKRect bounds;

    public SKColor Color { get; set; } = SKColors.Black;

    protected internal override bool HitTest(Vector2 place) => false;

    protected internal override void Draw(Painter on, SKRect r)
    {
        // Baked in full colour: an alpha-only image takes many times as long to draw.
        if (baked == null || bakedColor != Color.WithAlpha(255))
        {
            baked?.Dispose();
            bakedColor = Color.WithAlpha(255);
            baked = Bake();
        }
        on.Canvas.DrawImage(baked, bounds, Painter.Sampling, on.Paint(Color));
    }

    protected internal override void OnDestroy() => baked?.Dispose();

    SKImage Bake()
    {
        bounds = boxes[0];
        foreach (var box in boxes)
            bounds.Union(box);
        bounds.Inflate(blur, blur);
        var width = (int)(bounds.Width * Resolution);
        var height = (int)(bounds.Height * Resolution);
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Scale(Resolution);
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        using var filter = SKImageFilter.CreateBlur(blur / 2, blur / 2);
        using var layer = new SKPaint { ImageFilter = filter };
        using var paint = new SKPaint { IsAntialias = true, Color = bakedColor };
        surface.Canvas.SaveLayer(layer);
        foreach (var box in boxes)
            surface.Canvas.DrawRoundRect(box, radius, radius, paint);
        surface.Canvas.Restore();
        return surface.Snapshot();
    }
}
