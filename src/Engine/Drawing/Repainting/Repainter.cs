namespace Engine.Drawing.Repainting;

/// <summary>
/// Keeps one picture of a stage up to date by drawing only what changed. Changes are found by comparing what the
/// graphics paint, so no graphic has to report them.
/// </summary>
public sealed class Repainter(Stage stage, bool software = true)
{
    readonly DamageTracker tracker = new();
    readonly Damage damage = new();
    readonly SKRegion clip = new();
    bool pictureLost;

    /// <summary>Makes the next damage the whole picture.</summary>
    public void Invalidate() => pictureLost = true;

    /// <summary>What changed since the previous call. The result is valid until the next one.</summary>
    public Damage FindDamage()
    {
        var size = stage.Viewport.PixelSize;
        pictureLost |= size != damage.Size;
        damage.Reset(size);
        stage.Painter.BeginTracking(tracker, stage.Viewport, software);
        stage.Paint();
        tracker.EndFrame(damage);
        if (pictureLost)
            damage.Add(SKRect.Create(size));
        pictureLost = false;
        return damage;
    }

    /// <summary>Draws the latest damage into a canvas that still holds the previous picture.</summary>
    public void Repair(SKCanvas picture)
    {
        // Skia cuts curves at the clip's bounds, which shifts their edges. Two far corners keep the bounds as they are.
        damage.Add(SKRect.Create(0, 0, 1, 1));
        damage.Add(SKRect.Create(damage.Size.Width - 1, damage.Size.Height - 1, 1, 1));
        clip.SetRects(damage.Rects);
        picture.Save();
        picture.ClipRegion(clip);
        if (!stage.IsOpaque)
            picture.Clear(SKColors.Black);
        stage.Painter.Begin(picture, stage.Viewport, damage);
        stage.Paint();
        picture.Restore();
    }
}
