namespace Engine.Drawing.Images;

/// <summary>
/// The backdrops that were drawn last, scaled to their height in pixels. They are scaled once, because every change in
/// front of one draws a part of it again. Their full-size pictures are not kept.
/// </summary>
sealed class ScaledBackdrops
{
    // Enough for every page's backdrop in a window 1080 pixels high; a larger one keeps the last two.
    const int PixelBudget = 3_300_000;
    const int AlwaysKept = 2;

    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    sealed record Scaled(Sprite Sprite, SKImage Image);

    // The one drawn last is at the end.
    readonly List<Scaled> kept = [];
    Task<Scaled>? scaling;

    /// <summary>Whether another picture stands in, so that this frame must not be shown.</summary>
    public bool AreLate { get; private set; }

    /// <summary>Unless it waits, the backdrop drawn before stands in while another thread scales this one.</summary>
    public SKImage Get(Sprite sprite, int height, bool waits)
    {
        if (Take(sprite, height) is { } known)
            kept.Add(known);
        else if (waits || kept.Count == 0)
            Keep(Scale(sprite, height));
        else
        {
            scaling ??= ScaleInBackground(sprite, height);
            AreLate |= kept[^1].Sprite != sprite; // after a resize it is the same one in the old size
        }
        return kept[^1].Image;
    }

    /// <summary>Called between two frames, so that the picture does not change in the middle of one.</summary>
    public void TakeFinished()
    {
        AreLate = false;
        if (scaling is not { IsCompleted: true } finished)
            return;
        scaling = null;
        if (finished.IsCompletedSuccessfully)
            Keep(finished.Result);
        else
            Clear(); // without a stand-in the next frame scales for itself, and logs what goes wrong
    }

    Scaled? Take(Sprite sprite, int height)
    {
        foreach (var scaled in kept)
            if (scaled.Sprite == sprite && scaled.Image.Height == height)
            {
                kept.Remove(scaled);
                return scaled;
            }
        return null;
    }

    void Keep(Scaled scaled)
    {
        kept.Add(scaled);
        while (kept.Count > AlwaysKept && kept.Sum(static each => each.Image.Width * each.Image.Height) > PixelBudget)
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

    static Task<Scaled> ScaleInBackground(Sprite sprite, int height) => Task.Run(() => Scale(sprite, height));

    static Scaled Scale(Sprite sprite, int height)
    {
        var width = Math.Max(1, (int)MathF.Round(height * sprite.Size.X / sprite.Size.Y));
        using var surface = SKSurface.Create(
            new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque)
        );
        var density = sprite.Sheet.DensityFor(height / sprite.Size.Y);
        var source = sprite.SourceInPixels(density);
        surface.Canvas.Clear(SKColors.Black);
        sprite.Sheet.UseOnce(
            density,
            sheet => surface.Canvas.DrawImage(sheet, source, SKRect.Create(width, height), smooth)
        );
        return new(sprite, surface.Snapshot());
    }
}
