namespace Engine.Drawing.Images;

/// <summary>How a sprite fills a rectangle of another size: stretched, nine-sliced or repeated.</summary>
public enum ImageKind
{
    Simple,
    Sliced,
    Tiled,
}

/// <summary>
/// Builds the image from a sprite of its half or quarter. The inverse kinds rotate the copy instead of reflecting it.
/// </summary>
public enum Mirror
{
    None,
    Horizontal,
    Vertical,
    Quarter,
    HorizontalInverse,
    VerticalInverse,
}

/// <summary>Where a partly filled image starts. The radial fills start at twelve o'clock.</summary>
public enum FillFrom
{
    Left,
    Right,
    Bottom,
    Top,
    Clockwise,
    AntiClockwise,
}

/// <summary>A sprite stretched over its node.</summary>
public class Image(Sprite? sprite) : Graphic, IColored
{
    readonly FillClip fillClip = new();
    SKColor color = SKColors.White;
    SKColor? tint;
    QuadMesh? mesh;
    (Sprite?, SKRect, Mirror, ImageKind) meshKey;

    public Sprite? Sprite { get; set; } = sprite;
    public ImageKind Kind { get; set; }
    public Mirror Mirror { get; set; }

    /// <summary>Switch it off for a sprite with a transparent margin: that is then not drawn, which is much faster.</summary>
    public bool Antialias { get; init; } = true;

    /// <summary>How much of the image is visible, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    /// <summary>Multiplies the sprite's colours; ignored while <see cref="Tint"/> is set.</summary>
    public SKColor Color
    {
        get => color;
        set => Filter = FilterFor(color = value, tint);
    }

    /// <summary>Replaces the sprite's colours with this one, keeping its alpha.</summary>
    public SKColor? Tint
    {
        get => tint;
        set => Filter = FilterFor(color, tint = value);
    }

    static SKColorFilter? FilterFor(SKColor color, SKColor? tint) =>
        tint is { } one ? SKColorFilter.CreateBlendMode(one, SKBlendMode.SrcIn)
        : color == SKColors.White ? null
        : SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);

    /// <summary>The sprite's size including mirrored copies; layouts use it while the node has no size.</summary>
    public Vector2 NaturalSize =>
        (Sprite?.Size ?? default)
        * Mirror switch
        {
            Mirror.Horizontal => new(2, 1),
            Mirror.Vertical => new(1, 2),
            Mirror.Quarter => new(2, 2),
            _ => Vector2.One,
        };

    protected internal override Vector2 Measure(float width) => Size == Vector2.Zero ? NaturalSize : Size;

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Sprite == null || FillAmount <= 0)
            return;
        if (FillAmount < 1)
        {
            on.Canvas.Save();
            fillClip.Apply(on.Canvas, r, FillFrom, FillAmount);
        }
        if (Kind != ImageKind.Simple || Mirror != Mirror.None)
            MeshFor(Sprite, r).Draw(on);
        else if (Antialias)
            on.Sprite(Sprite, r);
        else
            on.TrimmedSprite(Sprite, r);
        if (FillAmount < 1)
            on.Canvas.Restore();
    }

    QuadMesh MeshFor(Sprite sprite, SKRect r)
    {
        if (mesh != null && meshKey == (sprite, r, Mirror, Kind))
            return mesh;
        meshKey = (sprite, r, Mirror, Kind);
        mesh?.Dispose();
        return mesh = NineSlice.Build(sprite, r, Kind, Mirror);
    }
}
