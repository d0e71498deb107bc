namespace Engine.Drawing.Effects;

/// <summary>One soft shadow below several boxes that belong together. It is blurred once.</summary>
public sealed class GroupShadow(SKRect[] boxes, float radius, float blur) : Graphic
{
    const float Resolution = .5f; // a shadow has no edges to keep

    SKImage? baked;
    SKRect bounds;

    public SKColor Color { get; set; } = SKColors.Black;

    protected internal override bool HitTest(Vector2 place) => false;

    protected internal override void Draw(Painter on, SKRect r) =>
        on.Canvas.DrawImage(baked ??= Bake(), bounds, Painter.Sampling, on.Paint(Color));

    protected internal override void OnDestroy() => baked?.Dispose();

    SKImage Bake()
    {
        bounds = boxes[0];
        foreach (var box in boxes)
            bounds.Union(box);
        bounds.Inflate(blur, blur);
        using var surface = SKSurface.Create(
            new SKImageInfo(
                (int)(bounds.Width * Resolution),
                (int)(bounds.Height * Resolution),
                SKColorType.Alpha8,
                SKAlphaType.Premul
            )
        );
        surface.Canvas.Scale(Resolution);
        surface.Canvas.Translate(-bounds.Left, -bounds.Top);
        using var filter = SKImageFilter.CreateBlur(blur / 2, blur / 2);
        using var layer = new SKPaint { ImageFilter = filter };
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Canvas.SaveLayer(layer);
        foreach (var box in boxes)
            surface.Canvas.DrawRoundRect(box, radius, radius, paint);
        surface.Canvas.Restore();
        return surface.Snapshot();
    }
}
