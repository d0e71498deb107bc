namespace Engine.Drawing.Images;

/// <summary>
/// The backdrops that were drawn last, scaled to their size in pixels. They are scaled once, because every change in
/// front of one draws a part of it again.
/// </summary>
sealed class ScaledBackdrops
{
    const int Kept = 2;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    sealed record Scaled(Sprite Sprite, SKSizeI Size, SKImage Image);

    // The one drawn last is at the end.
    readonly List<Scaled> kept = [];
    Task<Scaled>? scaling;

    /// <summary>Unless it waits, the backdrop drawn before stands in while another thread scales this one.</summary>
    public SKImage Get(Sprite sprite, SKSizeI size, bool waits)
    {
        if (Take(sprite, size) is { } known)
            Keep(known);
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
        if (kept.Count <= Kept)
            return;
        kept[0].Image.Dispose();
        kept.RemoveAt(0);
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
        var (width, height) = (size.Width, size.Height);
        var density = sprite.Sheet.DensityFor(height / sprite.Size.Y);
        var sheet = sprite.Sheet.ImageAt(density);
        var picture = sheet.Subset(SKRectI.Round(sprite.SourceInPixels(density)));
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
        return new(sprite, size, surface.Snapshot());
    }
}
