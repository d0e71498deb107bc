namespace Engine.Drawing;

/// <summary>One soft shadow below several boxes that belong together. It is blurred once.</summary>
public sealed class Silhouette(SKRect[] boxes, float radius, float blur) : Graphic
{
    const float Detail = .5f;                                                // a shadow has no edges to keep

    SKImage? baked;
    SKRect reach;

    public SKColor Color { get; set; } = SKColors.Black;

    protected internal override bool Covers(Vector2 place) => false;

    protected internal override void Draw(Painter on, SKRect r) => on.Canvas.DrawImage(baked ??= Bake(), reach, Painter.Sharp, on.Paint(Color));

    protected internal override void OnDestroy() => baked?.Dispose();

    SKImage Bake()
    {
        reach = boxes[0];
        foreach (var box in boxes) reach.Union(box);
        reach.Inflate(blur, blur);
        using var surface = SKSurface.Create(new SKImageInfo((int)(reach.Width * Detail), (int)(reach.Height * Detail), SKColorType.Alpha8, SKAlphaType.Premul));
        surface.Canvas.Scale(Detail);
        surface.Canvas.Translate(-reach.Left, -reach.Top);
        using var filter = SKImageFilter.CreateBlur(blur / 2, blur / 2);
        using var layer = new SKPaint { ImageFilter = filter };
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        surface.Canvas.SaveLayer(layer);
        foreach (var box in boxes) surface.Canvas.DrawRoundRect(box, radius, radius, paint);
        surface.Canvas.Restore();
        return surface.Snapshot();
    }
}
