namespace Engine.Scene;

/// <summary>A rectangle whose y grows upwards, as all of the game's numbers do.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public static readonly Rect Unbounded = new(new(-1e6f), new(2e6f));

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;

    /// <summary>What lies in both; the corners may come in any order.</summary>
    public Rect Intersect(Vector2 corner, Vector2 opposite)
    {
        var from = Vector2.Max(Min, Vector2.Min(corner, opposite));
        return new(from, Vector2.Max(Vector2.Zero, Vector2.Min(Max, Vector2.Max(corner, opposite)) - from));
    }

    public bool Contains(Vector2 p) => p.X >= Min.X && p.Y >= Min.Y && p.X <= Max.X && p.Y <= Max.Y;
}

/// <summary>Where a node is tied to its parent, from (0, 0) bottom left to (1, 1) top right. Ends that lie apart stretch it.</summary>
public readonly record struct Anchor(Vector2 Min, Vector2 Max)
{
    public static readonly Anchor Center = At(.5f, .5f);
    public static readonly Anchor Top = At(.5f, 1);
    public static readonly Anchor Bottom = At(.5f, 0);
    public static readonly Anchor Left = At(0, .5f);
    public static readonly Anchor Right = At(1, .5f);
    public static readonly Anchor TopLeft = At(0, 1);
    public static readonly Anchor TopRight = At(1, 1);
    public static readonly Anchor BottomLeft = At(0, 0);
    public static readonly Anchor BottomRight = At(1, 0);
    public static readonly Anchor FillWidth = new(new(0, .5f), new(1, .5f));
    public static readonly Anchor Fill = new(Vector2.Zero, Vector2.One);

    static Anchor At(float x, float y) => new(new(x, y), new(x, y));
}

/// <summary>
/// Between the canvas, y up from its centre, and the pixels, y down from their corner. This is the only place that knows of both:
/// every matrix is turned over here, and a graphic is handed its rectangle the way Skia wants it, so pictures and letters stay upright.
/// </summary>
public readonly record struct Viewport(float Scale, Vector2 PixelCenter)
{
    public static Viewport Fit(Vector2 canvas, float width, float height) =>
        new(Math.Min(width / canvas.X, height / canvas.Y), new(width / 2, height / 2));

    /// <summary>The whole of the window in canvas units.</summary>
    public Vector2 VisibleSize => PixelCenter * 2 / Scale;

    public Vector2 ToCanvas(Vector2 pixel) => (pixel - PixelCenter) / Scale * new Vector2(1, -1);

    public Vector2 ToPixel(Vector2 point) => point * new Vector2(1, -1) * Scale + PixelCenter;

    public SKMatrix ToSkia(in Matrix3x2 m) =>
        new(
            Scale * m.M11,
            -Scale * m.M21,
            Scale * m.M31 + PixelCenter.X,
            -Scale * m.M12,
            Scale * m.M22,
            -Scale * m.M32 + PixelCenter.Y,
            0,
            0,
            1
        );

    /// <summary>Turns and places a picture by the point that is its middle.</summary>
    public static SKRotationScaleMatrix ToSkia(Vector2 center, float scale, float degrees, SKPoint middle) =>
        SKRotationScaleMatrix.CreateDegrees(scale, -degrees, center.X, -center.Y, middle.X, middle.Y);

    public static SKRect ToSkia(in Rect r) => new(r.Min.X, -r.Max.Y, r.Max.X, -r.Min.Y);

    public static SKPoint ToSkia(Vector2 p) => new(p.X, -p.Y);

    public static Vector2 FromSkia(SKPoint p) => new(p.X, -p.Y);
}
