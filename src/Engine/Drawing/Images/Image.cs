namespace Engine.Drawing.Images;

/// <summary>What a sprite does in a box of another size.</summary>
public enum ImageKind
{
    Simple,
    Sliced,
    Tiled,
}

/// <summary>A half or a quarter of the picture makes the whole. The inverse kinds turn the copy instead of reflecting it.</summary>
public enum Mirror
{
    None,
    Horizontal,
    Vertical,
    Quarter,
    HorizontalInverse,
    VerticalInverse,
}

/// <summary>Where a picture begins that shows only in part.</summary>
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

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float FillAmount { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

    /// <summary>Every colour of the picture is multiplied by this.</summary>
    public SKColor Color
    {
        get => color;
        set => Filter = FilterFor(color = value, tint);
    }

    /// <summary>The picture's shape in this one colour.</summary>
    public SKColor? Tint
    {
        get => tint;
        set => Filter = FilterFor(color, tint = value);
    }

    static SKColorFilter? FilterFor(SKColor color, SKColor? tint) =>
        tint is { } one ? SKColorFilter.CreateBlendMode(one, SKBlendMode.SrcIn)
        : color == SKColors.White ? null
        : SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);

    /// <summary>As large as it was drawn.</summary>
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
        if (Kind == ImageKind.Simple && Mirror == Mirror.None)
            on.Sprite(Sprite, r);
        else
            MeshFor(Sprite, r).Draw(on);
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
