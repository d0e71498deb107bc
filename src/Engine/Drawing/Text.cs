using Engine.Drawing.Typography;

namespace Engine.Drawing;

/// <summary>Start and end follow the language; a text in Arabic starts at the right.</summary>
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

/// <summary>The place of one or more characters that are written as one, in the numbers of their node. Tags do not count.</summary>
public readonly record struct Letter(int Index, int Length, Vector2 Center, float Width, bool Leftwards)
{
    /// <summary>The edge between two of its characters, from 0 before the first.</summary>
    internal Vector2 Edge(int characters) =>
        Center + new Vector2((Leftwards ? -1 : 1) * Width * ((float)Math.Min(characters, Length) / Length - .5f), 0);
}

public readonly record struct LetterPose(Vector2 Center, float Degrees);

/// <summary>
/// Shaped when it changes, not when it is drawn. It ends its lines at the node's width; a node without a width is a point to which
/// the text is aligned.
/// </summary>
public class Text : Graphic, IColored
{
    /// <summary>How far a text shrinks before it takes another line.</summary>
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

    /// <summary>Lies 5 % of the letters' size below them.</summary>
    public SKColor Shadow { get; set; }

    /// <summary>Runs across the text in place of the one colour.</summary>
    public Gradient? Gradient { get; init; }

    /// <summary>The lighter of the two weights, for captions and running text.</summary>
    public bool Light { get; init; }
    public bool Wrap { get; init; } = true;

    /// <summary>
    /// The smallest letters that a text too long for its node may shrink to; 0 keeps their size. It shrinks to 75 % before it takes
    /// another line, and further when it is too high. A word that is longer than a line gets smaller letters still.
    /// </summary>
    public float MinFontSize { get; init; }

    /// <summary>Turned off for what players write, so that it stays as they wrote it.</summary>
    public bool Rich { get; init; } = true;

    /// <summary>Sets every character on a ring or a curve: given the middle of each, it says where that goes.</summary>
    public Func<Vector2, LetterPose>? Bend
    {
        get => bend;
        set => SetAndInvalidate(ref bend, value);
    }

    /// <summary>Of the longest line when nothing but the text itself ends lines.</summary>
    public float PreferredWidth => Shaped.Width * fontSize;

    /// <summary>As wide as a text must be that keeps its words whole.</summary>
    public float LongestWord => Shaped.LongestWord * fontSize;

    /// <summary>At the width that the node has.</summary>
    public float PreferredHeight => Arrange(Rect.Size with { Y = 0 }).Height;

    /// <summary>What the letters take up where they stand.</summary>
    public Vector2 Extent => Block.Extent;
    public int LineCount => Block.LineCount;

    /// <summary>Line by line, from left to right.</summary>
    public IReadOnlyList<Letter> Letters => Block.Letters;

    /// <summary>Where a caret stands in front of that character, and behind the last one.</summary>
    public Vector2 CaretPosition(int index) => Block.CaretPosition(index);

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

    ShapedText Shaped => shaped ??= new(value, fontSize, App.Terms.Language, App.Terms.RightToLeft, Rich, Light);

    TextBlock Block
    {
        get
        {
            var passage = Shaped;
            var rect = Rect;
            if (block != null && blockRect == rect)
                return block;
            block?.Dispose();
            blockRect = rect;
            var (size, lines, _) = Arrange(rect.Size);
            return block = new(
                passage,
                lines,
                size,
                rect,
                new(
                    AlignShare,
                    verticalAlign switch
                    {
                        VerticalAlign.Top => 0,
                        VerticalAlign.Middle => .5f,
                        _ => 1,
                    }
                ),
                Gradient,
                bend
            );
        }
    }

    /// <summary>How much of a line lies before the point to which it is aligned.</summary>
    float AlignShare =>
        align switch
        {
            TextAlign.Left => 0,
            TextAlign.Right => 1,
            TextAlign.Center => .5f,
            _ => align == TextAlign.End ^ App.Terms.RightToLeft ? 1 : 0,
        };

    /// <summary>The letters' size and the lines that fit into the room; a side of 0 is endless.</summary>
    (float FontSize, List<TextLine> Lines, float Height) Arrange(Vector2 room)
    {
        const float Rounding = .5f;
        var size = fontSize;
        var line = room.X / Shaped.Width;
        var word = room.X / Shaped.LongestWord;
        if (MinFontSize > 0 && room.X > 0 && line < size)
        {
            var smallest = Math.Min(size, Math.Max(MinFontSize, Wrap ? size * ShrinkBeforeWrap : 0));
            size = Wrap && line < smallest ? Math.Min(smallest, word) : Math.Max(smallest, line);
        }
        while (true)
        {
            var width = Wrap && room.X > 0 ? (room.X + Rounding) / size : float.MaxValue;
            var lines = align == TextAlign.Center ? Shaped.BreakLinesEvenly(width) : Shaped.BreakLines(width);
            var height = TextBlock.Height(lines) * size;
            if (
                MinFontSize <= 0
                || size <= MinFontSize
                || room.Y <= 0
                || height <= room.Y + Rounding
                || lines.Count == 1
            )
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
