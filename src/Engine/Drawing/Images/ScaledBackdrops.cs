namespace Engine.Drawing.Images;

/// <summary>
/// The backdrops that were drawn last, scaled to their size in pixels. They are scaled once, because every change in
/// front of one draws a part of it again. Their full-size pictures are not kept.
/// </summary>
sealed class ScaledBackdrops
{
    // A small window keeps every page's backdrop, a large one the last two.
    const int PixelBudget = 3_000_000;
    const int AlwaysKept = 2;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    sealed record Scaled(Sprite Sprite, SKSizeI Size, SKImage Image);

    // The one drawn last is at the end.
    readonly List<Scaled> kept = [];
    Task<Scaled>? scaling;

    /// <summary>Unless it waits, the backdrop drawn before stands in while another thread scales this one.</summary>
    public SKImage Get(Sprite sprite, SKSizeI size, bool waits)
    {
        if (Take(sprite, size) is { } known)
            kept.Add(known);
        else if (waits || kept.Count == 0)
            Keep(Scale(sprite, size));
        else
            scaling ??= ScaleInBackground(sprite, size);
        return kept[^1].Image;
    }

    /// <summary>Called between two frames, so that the picture does not change in the middle of one.</summary>
    public void TakeFinished()
    {
        if (scaling is not { IsCompleted: true } finished)
            return;
        scaling = null;
        if (finished.IsCompletedSuccessfully)
            Keep(finished.Result);
        else
            Clear(); // without a stand-in the next frame scales for itself, and logs what goes wrong
    }

    Scaled? Take(Sprite sprite, SKSizeI size)
    {
        foreach (var scaled in kept)
            if (scaled.Sprite == sprite && scaled.Size == size)
            {
                kept.Remove(scaled);
                return scaled;
            }
        return null;
    }

    void Keep(Scaled scaled)
    {
        kept.Add(scaled);
        while (kept.Count > AlwaysKept && kept.Sum(static each => each.Size.Width * each.Size.Height) > PixelBudget)
        {
            kept[0].Image.Dispose();
            kept.RemoveAt(0);
        }
    }

    void Clear()
    {
        foreach (var scaled in kept)
            scaled.Image.Dispose();
        kept.Clear();
    }

    static Task<Scaled> ScaleInBackground(Sprite sprite, SKSizeI size) => Task.Run(() => Scale(sprite, size));

    static Scaled Scale(Sprite sprite, SKSizeI size)
    {
        using var surface = SKSurface.Create(
            new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque)
        );
        var density = sprite.Sheet.DensityFor(size.Height / sprite.Size.Y);
        sprite.Sheet.UseOnce(density, sheet => Fill(surface.Canvas, size, sheet, sprite.SourceInPixels(density)));
        return new(sprite, size, surface.Snapshot());
    }

    // Copy by copy, because a shader that mirrors takes several frames to fill the window.
    static void Fill(SKCanvas canvas, SKSizeI size, SKImage sheet, SKRect source)
    {
        var picture = sheet.Subset(SKRectI.Round(source));
        using var copy = picture == sheet ? null : picture; // a sprite that fills its sheet is the sheet itself
        var scale = (float)size.Height / picture.Height;
        var copyWidth = picture.Width * scale;
        var copiesToASide = (int)MathF.Ceiling((size.Width / copyWidth - 1) / 2);
        canvas.Clear(SKColors.Black);
        for (var i = -copiesToASide; i <= copiesToASide; i++)
        {
            var scaleX = i % 2 == 0 ? scale : -scale;
            canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scaleX, scale, size.Width / 2f + i * copyWidth, 0));
            canvas.DrawImage(picture, -picture.Width / 2f, 0, smooth);
        }
    }
}
