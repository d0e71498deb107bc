using Engine.Drawing.Letters;

namespace Engine.Drawing;

/// <summary>Start and end follow the language; a text in Arabic starts at the right.</summary>
public enum TextAlign { Start, Center, End, Left, Right }
public enum TextRise { Top, Middle, Bottom }

/// <summary>The place of one or more characters that are written as one, in the numbers of their node. Tags do not count.</summary>
public readonly record struct Letter(int Index, int Length, Vector2 Center, float Width, bool Leftwards)
{
    /// <summary>The edge between two of its characters, from 0 before the first.</summary>
    internal Vector2 Edge(int characters) => Center + new Vector2((Leftwards ? -1 : 1) * Width * ((float)Math.Min(characters, Length) / Length - .5f), 0);
}
public readonly record struct Placed(Vector2 Center, float Degrees);

/// <summary>
/// Shaped when it changes, not when it is drawn. It ends its lines at the node's width; a node without a width is a point to which
/// the text is aligned.
/// </summary>
public class Text : Graphic, IColored
{
    /// <summary>How far a text shrinks before it takes another line.</summary>
    const float OnOneLine = .75f;

    string value;
    float fontSize;
    TextAlign align = TextAlign.Center;
    TextRise rise = TextRise.Middle;
    Func<Vector2, Placed>? bend;

    Passage? passage;
    TextBlock? block;
    Rect room;

    public Text(string value, float fontSize = 44) {
this.value = value;
this.fontSize = fontSize;
Solid = false;
}

    public string Value { get => value; set => Change(ref this.value, value); }
    public float FontSize { get => fontSize; set => Change(ref fontSize, value); }
    public TextAlign Align { get => align; set => Change(ref align, value); }
    public TextRise Rise { get => rise; set => Change(ref rise, value); }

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
    public float Fit { get; init; }
    /// <summary>Turned off for what players write, so that it stays as they wrote it.</summary>
    public bool Rich { get; init; } = true;

    /// <summary>Sets every character on a ring or a curve: given the middle of each, it says where that goes.</summary>
    public Func<Vector2, Placed>? Bend { get => bend; set => Change(ref bend, value); }

    /// <summary>Of the longest line when nothing but the text itself ends lines.</summary>
    public float PreferredWidth => Passage.Width * fontSize;
    /// <summary>As wide as a text must be that keeps its words whole.</summary>
    public float LongestWord => Passage.LongestWord * fontSize;
    /// <summary>At the width that the node has.</summary>
    public float PreferredHeight => Arrange(Rect.Size with { Y = 0 }).Height;
    /// <summary>What the letters take up where they stand.</summary>
    public Vector2 Extent => Block.Extent;
    public int LineCount => Block.LineCount;
    /// <summary>Line by line, from left to right.</summary>
    public IReadOnlyList<Letter> Letters => Block.Letters;
    /// <summary>Where a caret stands in front of that character, and behind the last one.</summary>
    public Vector2 PlaceOf(int index) => Block.PlaceOf(index);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        passage = null;
        block?.Dispose();
        block = null;
        Parent?.ChildChanged();
    }

    Passage Passage => passage ??= new(value, fontSize, App.Terms.Language, App.Terms.RightToLeft, Rich, Light);

    TextBlock Block
    {
        get
        {
            var passage = Passage;
var rect = Rect;
            if (block != null && room == rect) return block;
            block?.Dispose();
            room = rect;
            var (size, lines, _) = Arrange(rect.Size);
            return block = new(passage, lines, size, rect, new(Before, rise switch { TextRise.Top => 0, TextRise.Middle => .5f, _ => 1 }), Gradient, bend);
        }
    }

    /// <summary>How much of a line lies before the point to which it is aligned.</summary>
    float Before => align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => 1,
        TextAlign.Center => .5f,
        _ => align == TextAlign.End ^ App.Terms.RightToLeft ? 1 : 0,
    };

    /// <summary>The letters' size and the lines that fit into the room; a side of 0 is endless.</summary>
    (float FontSize, List<Line> Lines, float Height) Arrange(Vector2 room)
    {
        const float Rounding = .5f;
        var size = fontSize;
var line = room.X / Passage.Width;
var word = room.X / Passage.LongestWord;
        if (Fit > 0 && room.X > 0 && line < size)
        {
            var smallest = Math.Min(size, Math.Max(Fit, Wrap ? size * OnOneLine : 0));
            size = Wrap && line < smallest ? Math.Min(smallest, word) : Math.Max(smallest, line);
        }
        while (true)
        {
            var width = Wrap && room.X > 0 ? (room.X + Rounding) / size : float.MaxValue;
            var lines = align == TextAlign.Center ? Passage.BreakEvenly(width) : Passage.Break(width);
            var height = TextBlock.Height(lines) * size;
            if (Fit <= 0 || size <= Fit || room.Y <= 0 || height <= room.Y + Rounding || lines.Count == 1) return (size, lines, height);
            size = Math.Max(Fit, size * .95f);
        }
    }

    internal override bool GivesWay => Fit > 0;

    protected internal override Vector2 Measure(float width) => new(width > 0 ? width : PreferredWidth, Arrange(new(width, 0)).Height);

    protected internal override void Draw(Painter on, SKRect r)
    {
        var block = Block;
        if (Shadow.Alpha > 0) block.DrawShadow(on, .05f * fontSize, Shadow);
        block.Draw(on, Color);
    }
}
