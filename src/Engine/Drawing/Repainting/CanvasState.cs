namespace Engine.Drawing.Repainting;

/// <summary>
/// What <see cref="Canvas.Save"/> saves: the transform, the clip's bounds in pixels, and all clips and layers.
/// </summary>
readonly record struct CanvasState(Matrix3x2 Transform, SKRect Clip, Fingerprint ClipsAndLayers)
{
    /// <summary>Antialiasing and the snapping of letters reach this many pixels beyond a shape.</summary>
    const float Fringe = 2;

    /// <summary>The pixels that a shape within these local bounds can touch; empty if it is clipped away.</summary>
    public SKRect PixelsOf(SKRect bounds)
    {
        var m = Transform;
        var center = Vector2.Transform(new(bounds.MidX, bounds.MidY), m);
        var across = Vector2.Abs(new Vector2(m.M11, m.M12) * bounds.Width);
        var down = Vector2.Abs(new Vector2(m.M21, m.M22) * bounds.Height);
        var reach = (across + down) / 2 + new Vector2(Fringe);
        var min = Vector2.Max(center - reach, new(Clip.Left, Clip.Top));
        var max = Vector2.Min(center + reach, new(Clip.Right, Clip.Bottom));
        return min.X < max.X && min.Y < max.Y ? new(min.X, min.Y, max.X, max.Y) : default;
    }

    public Fingerprint FingerprintOf(Fingerprint shape) => shape.With(Transform).With(ClipsAndLayers);

    public CanvasState After(Matrix3x2 transform) => this with { Transform = transform * Transform };

    public CanvasState Clipped(Fingerprint shape, SKRect bounds, SKClipOperation operation) =>
        new(
            Transform,
            operation == SKClipOperation.Intersect ? PixelsOf(bounds) : Clip,
            FingerprintOf(shape.With((int)operation))
        );
}
