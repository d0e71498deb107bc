namespace Engine.Drawing;

/// <summary>What a sprite does in a box of another size.</summary>
public enum ImageKind { Simple, Sliced, Tiled }

/// <summary>A half or a quarter of the picture makes the whole. The inverse kinds turn the copy instead of reflecting it.</summary>
public enum Mirror { None, Horizontal, Vertical, Quarter, HorizontalInverse, VerticalInverse }

/// <summary>Where a picture begins that shows only in part.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, AntiClockwise }

/// <summary>A sprite stretched over its node.</summary>
public class Image(Sprite? sprite) : Graphic, IColored
{
    readonly Wedge wedge = new();
    SKColor color = SKColors.White;
    SKColor? tint;
    Quads? quads;
    (Sprite?, SKRect, Mirror, ImageKind) made;

    public Sprite? Sprite { get; set; } = sprite;
    public ImageKind Kind { get; set; }
    public Mirror Mirror { get; set; }

    /// <summary>How much of it shows, from 0 to 1.</summary>
    public float Amount { get; set; } = 1;
    public FillFrom From { get; set; }

    /// <summary>Every colour of the picture is multiplied by this.</summary>
    public SKColor Color { get => color; set => Filter = Colors(color = value, tint); }
    /// <summary>The picture's shape in this one colour.</summary>
    public SKColor? Tint { get => tint; set => Filter = Colors(color, tint = value); }

    static SKColorFilter? Colors(SKColor color, SKColor? tint) =>
        tint is { } one ? SKColorFilter.CreateBlendMode(one, SKBlendMode.SrcIn) : color == SKColors.White ? null : SKColorFilter.CreateBlendMode(color, SKBlendMode.Modulate);

    /// <summary>As large as it was drawn.</summary>
    public Vector2 NaturalSize => (Sprite?.Size ?? default) * Mirror switch
    {
        Mirror.Horizontal => new(2, 1),
        Mirror.Vertical => new(1, 2),
        Mirror.Quarter => new(2, 2),
        _ => Vector2.One,
    };

    protected internal override Vector2 Measure(float width) => Size == Vector2.Zero ? NaturalSize : Size;

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Sprite == null || Amount <= 0) return;
        if (Amount < 1)
        {
            on.Canvas.Save();
            wedge.Clip(on.Canvas, r, From, Amount);
        }
        if (Kind == ImageKind.Simple && Mirror == Mirror.None) on.Sprite(Sprite, r);
        else Pieces(Sprite, r).Draw(on);
        if (Amount < 1) on.Canvas.Restore();
    }

    Quads Pieces(Sprite sprite, SKRect r)
    {
        if (quads != null && made == (sprite, r, Mirror, Kind)) return quads;
        made = (sprite, r, Mirror, Kind);
        quads?.Dispose();
        return quads = Tailor.Cut(sprite, r, Kind, Mirror);
    }
}
