using Engine.Drawing.Typography;

namespace Engine.Drawing;

/// <summary>Start and End follow the language's direction: in Arabic, Start is on the right.</summary>
public enum TextAlign
{
    Start,
    Center,
    End,
    Left,
    Right,
}

public enum VerticalAlign
{
    Top,
    Middle,
    Bottom,
}

/// <summary>Where a bent letter's centre goes, and its anticlockwise rotation.</summary>
public readonly record struct LetterPose(Vector2 Center, float Degrees);

/// <summary>
/// A text, shaped when it changes rather than when it is drawn. It wraps at the node's width; without a width, it is
/// aligned to the node's position.
/// </summary>
public class Text : Graphic, IColored
{
    /// <summary>The share of its font size to which a text shrinks before it wraps.</summary>
    const float ShrinkBeforeWrap = .75f;

    string value;
    float fontSize;
    TextAlign align = TextAlign.Center;
    VerticalAlign verticalAlign = VerticalAlign.Middle;
    Func<Vector2, LetterPose>? bend;

    ShapedText? shaped;
    TextBlock? block;
    Rect blockRect;

    public Text(string value, float fontSize = 44)
    {
        this.value = value;
        this.fontSize = fontSize;
        BlocksPointer = false;
    }

    public string Value
    {
        get => value;
        set => SetAndInvalidate(ref this.value, value);
    }
    public float FontSize
    {
        get => fontSize;
        set => SetAndInvalidate(ref fontSize, value);
    }
    public TextAlign Align
    {
        get => align;
        set => SetAndInvalidate(ref align, value);
    }
    public VerticalAlign VerticalAlign
    {
        get => verticalAlign;
        set => SetAndInvalidate(ref verticalAlign, value);
    }

    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>The colour of a hard shadow, offset downwards by 5 % of the font size.</summary>
    public SKColor Shadow { get; set; }

    /// <summary>A horizontal gradient that replaces <see cref="Color"/>, except inside colour tags.</summary>
    public Gradient? Gradient { get; init; }

    /// <summary>Uses the lighter of the two weights, for captions and body text.</summary>
    public bool Light { get; init; }
    public bool Wrap { get; init; } = true;

    /// <summary>
    /// The font size to which a text may shrink to fit its node; 0 turns shrinking off. It shrinks to 75 % before it
    /// wraps, and further if it is too tall. A word wider than the node can push it below this size.
    /// </summary>
    public float MinFontSize { get; init; }

    /// <summary>Takes more lines while its height has room for them, and only then shrinks.</summary>
    public bool WrapsFirst { get; init; }

    /// <summary>Keeps the text's direction in right-to-left languages too, as code and logs need.</summary>
    public bool LeftToRight { get; init; }
    internal bool RightToLeft => !LeftToRight && App.Terms.RightToLeft;

    /// <summary>Whether markup tags are parsed. Turn it off for text that players write.</summary>
    public bool Rich { get; init; } = true;

    /// <summary>Lays the text on a curve by mapping each letter's centre to its new pose.</summary>
    public Func<Vector2, LetterPose>? Bend
    {
        get => bend;
        set => SetAndInvalidate(ref bend, value);
    }

    /// <summary>The width of the longest line without wrapping or shrinking.</summary>
    public float PreferredWidth => Shaped.Width * fontSize;

    /// <summary>The least width at which no word is broken.</summary>
    public float LongestWord => Shaped.LongestWord * fontSize;

    /// <summary>The height needed at the node's current width.</summary>
    public float PreferredHeight => Arrange(Rect.Size with { Y = 0 }).Height;

    /// <summary>The size of the text as laid out, after wrapping and shrinking.</summary>
    public Vector2 Extent => Block.Extent;
    public int LineCount => Block.LineCount;

    /// <summary>The font size as laid out, after shrinking.</summary>
    public float FittedFontSize => Block.FontSize;

    /// <summary>The laid-out letters, line by line and from left to right.</summary>
    public IReadOnlyList<Letter> Letters => Block.Letters;

    /// <summary>The local position of a caret before the character at the index, or after the last.</summary>
    public Vector2 CaretPosition(int index) => Block.CaretPosition(index);

    internal IReadOnlyList<LineBox> Lines => Block.Lines;

    internal int LineAt(int index) => Block.LineAt(index);

    void SetAndInvalidate<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        shaped = null;
        block?.Dispose();
        block = null;
        Parent?.ChildChanged();
    }

    ShapedText Shaped => shaped ??= new(value, fontSize, App.Terms.Language, RightToLeft, Rich, Light);

    TextBlock Block
    {
        get
        {
            var text = Shaped;
            var rect = Rect;
            if (block != null && blockRect == rect)
                return block;
            block?.Dispose();
            blockRect = rect;
            var (size, lines, _) = Arrange(rect.Size);
            return block = new(text, lines, size, rect, new(HorizontalShare, VerticalShare), Gradient, bend);
        }
    }

    /// <summary>The horizontal alignment, from 0 (left) to 1 (right).</summary>
    float HorizontalShare =>
        align switch
        {
            TextAlign.Left => 0,
            TextAlign.Right => 1,
            TextAlign.Center => .5f,
            _ => align == TextAlign.End ^ RightToLeft ? 1 : 0,
        };

    float VerticalShare =>
        verticalAlign switch
        {
            VerticalAlign.Top => 0,
            VerticalAlign.Middle => .5f,
            _ => 1,
        };

    /// <summary>Chooses the font size and lines that fit the space; a side of 0 is unlimited.</summary>
    (float FontSize, List<TextLine> Lines, float Height) Arrange(Vector2 space)
    {
        const float Rounding = .5f;
        var size = fontSize;
        var sizeForLine = space.X / Shaped.Width;
        var sizeForWord = space.X / Shaped.LongestWord;
        if (MinFontSize > 0 && !WrapsFirst && space.X > 0 && sizeForLine < size)
        {
            var smallest = Math.Min(size, Math.Max(MinFontSize, Wrap ? size * ShrinkBeforeWrap : 0));
            size = Wrap && sizeForLine < smallest ? Math.Min(smallest, sizeForWord) : Math.Max(smallest, sizeForLine);
        }
        while (true)
        {
            var width = Wrap && space.X > 0 ? (space.X + Rounding) / size : float.MaxValue;
            var lines = align == TextAlign.Center ? Shaped.BreakLinesEvenly(width) : Shaped.BreakLines(width);
            var height = TextBlock.Height(lines) * size;
            var fits = space.Y <= 0 || height <= space.Y + Rounding || lines.Count == 1;
            if (fits || MinFontSize <= 0 || size <= MinFontSize)
                return (size, lines, height);
            size = Math.Max(MinFontSize, size * .95f);
        }
    }

    internal override bool Shrinks => MinFontSize > 0;

    protected internal override Vector2 Measure(float width) =>
        new(width > 0 ? width : PreferredWidth, Arrange(new(width, 0)).Height);

    protected internal override void Draw(Painter on, SKRect r)
    {
        var block = Block;
        if (Shadow.Alpha > 0)
            block.DrawShadow(on, .05f * fontSize, Shadow);
        block.Draw(on, Color);
    }
}
