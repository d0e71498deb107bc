namespace Engine.Scene;

/// <summary>
/// Converts between canvas units (y up from the centre) and pixels (y down from the top left corner). Matrices and
/// rectangles are flipped here instead of flipping the Skia canvas, so images and text stay upright. <c>Scale</c> is
/// pixels per canvas unit.
/// </summary>
public readonly record struct Viewport(float Scale, Vector2 PixelCenter)
{
    /// <summary>The largest scale at which the whole canvas fits, centred, into that many pixels.</summary>
    public static Viewport Fit(Vector2 canvas, float width, float height) =>
        new(Math.Min(width / canvas.X, height / canvas.Y), new(width / 2, height / 2));

    /// <summary>The size of the window in canvas units.</summary>
    public Vector2 VisibleSize => PixelCenter * 2 / Scale;

    public SKSizeI PixelSize => new((int)MathF.Ceiling(PixelCenter.X * 2), (int)MathF.Ceiling(PixelCenter.Y * 2));

    public Vector2 ToCanvas(Vector2 pixel) => (pixel - PixelCenter) / Scale * new Vector2(1, -1);

    public Vector2 ToPixel(Vector2 point) => point * new Vector2(1, -1) * Scale + PixelCenter;

    // csharpier-ignore
    public SKMatrix ToSkia(in Matrix3x2 m) =>
        new(
            Scale * m.M11, -Scale * m.M21, Scale * m.M31 + PixelCenter.X,
            -Scale * m.M12, Scale * m.M22, -Scale * m.M32 + PixelCenter.Y,
            0, 0, 1
        );

    /// <summary>
    /// The transform that puts an image's <paramref name="middle"/> at <paramref name="center"/>, scaled and rotated.
    /// </summary>
    public static SKRotationScaleMatrix ToSkia(Vector2 center, float scale, float degrees, SKPoint middle) =>
        SKRotationScaleMatrix.CreateDegrees(scale, -degrees, center.X, -center.Y, middle.X, middle.Y);

    public static SKRect ToSkia(in Rect r) => new(r.Min.X, -r.Max.Y, r.Max.X, -r.Min.Y);

    public static SKPoint ToSkia(Vector2 p) => new(p.X, -p.Y);

    public static Vector2 FromSkia(SKPoint p) => new(p.X, -p.Y);
}
