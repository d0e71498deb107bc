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
        var scaled = on.Backdrops.Get(Sprite, height, on.WaitsForPictures);

        // The copies lie on whole pixels, or their seams would show.
        var copyWidth = Math.Max(1, scaled.Width * height / scaled.Height);
        var middleLeft = (width - copyWidth) / 2;
        var copiesToASide = (int)MathF.Ceiling((width - copyWidth) / 2f / copyWidth);
        on.Canvas.SaveClippedToDamage();
        on.Canvas.ClipRect(r);
        on.Canvas.Translate(r.Left, r.Top);
        on.Canvas.Scale(r.Width / width, r.Height / height);
        on.Antialias = false;
        for (var i = -copiesToASide; i <= copiesToASide; i++)
            DrawCopy(on, scaled, SKRect.Create(middleLeft + i * copyWidth, 0, copyWidth, height), mirrored: i % 2 != 0);
        on.Antialias = true;
        on.Canvas.Restore();
    }

    // Copy by copy, because a shader that mirrors takes several frames to fill the window.
    static void DrawCopy(Painter on, SKImage picture, SKRect place, bool mirrored)
    {
        on.Canvas.Save();
        if (mirrored)
        {
            on.Canvas.Translate(place.Left + place.Right, 0);
            on.Canvas.Scale(-1, 1);
        }
        on.Canvas.DrawImage(picture, place, pixelForPixel, on.Paint(SKColors.White));
        on.Canvas.Restore();
    }
}
