namespace Engine.Drawing.Images;

/// <summary>
/// An opaque picture that fills its parent. It always shows its whole height; in a wider space it goes on, mirrored, to
/// both sides.
/// </summary>
public sealed class Backdrop : Graphic
{
    static readonly SKSamplingOptions pixelForPixel = new(SKFilterMode.Nearest);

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
        var scaled = on.Backdrops.Get(Sprite, new(width, height), on.WaitsForPictures);
        on.Canvas.SaveClippedToDamage();
        on.Antialias = false;
        on.Canvas.DrawImage(scaled, r, pixelForPixel, on.Paint(SKColors.White));
        on.Antialias = true;
        on.Canvas.Restore();
    }
}
