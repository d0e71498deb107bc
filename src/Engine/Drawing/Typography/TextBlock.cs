/*
 * Places the glyphs of a ShapedText line by line inside a rectangle and keeps them as text blobs
 * for drawing. The constructor does the whole layout: AddRun places each run, records its letters
 * and feeds the blob builder, which FlushBlob empties whenever the colour changes. The letters and
 * line boxes recorded on the way then serve LineAt and CaretPosition. Draw and DrawShadow only
 * replay the blobs, until Dispose frees them.
 */
namespace Engine.Drawing.Typography;

/// <summary>Shaped text laid out in lines and ready to draw, in the node's local coordinates.</summary>
sealed class TextBlock : IDisposable
{
    /// <summary>
    /// One blob for each stretch of runs with the same colour; a null colour leaves the choice to
    /// Draw.
    /// </summary>
    readonly List<(SKTextBlob Letters, SKColor? Color)> blobs = [];
    /// <summary>
    /// In visual order, line after line; each LineBox holds the range of its own letters.
    /// </summary>
    readonly List<Letter> letters = [];
    readonly List<LineBox> boxes = [];
    readonly SKTextBlobBuilder builder = new();
    readonly SKShader? gradient;
    /// <summary>
    /// The colour of the runs waiting in the builder, which FlushBlob stores with their blob.
    /// </summary>
    SKColor? color;

    /// <summary>Lays out the lines; <paramref name="align"/> runs from (0, 0) at the top left to (1, 1).</summary>
    public TextBlock(
        ShapedText text,
        List<TextLine> lines,
        float fontSize,
        Rect rect,
        Vector2 align,
        Gradient? gradient,
        Func<Vector2, LetterPose>? bend
    )
    {
        var r = Viewport.ToSkia(rect);
        // Needs at least one line, as Max throws on an empty list.
        var widest = lines.Max(l => l.Width) * fontSize;
        FontSize = fontSize;
        LineCount = lines.Count;
        Extent = new(widest, Height(lines) * fontSize);
        var y = r.Top + (r.Height - Extent.Y) * align.Y;
        SKPoint Pen(TextLine line) =>
            new(r.Left + (r.Width - line.Width * fontSize) * align.X, y + line.Baseline * fontSize);
        foreach (var line in lines)
        {
            var pen = Pen(line);
            // Taken before the runs move the pen, so it marks the line's start even if the line
            // has no letters.
            var origin = Viewport.FromSkia(Middle(pen, fontSize));
            var firstLetter = letters.Count;
            foreach (var run in text.RunsOf(line))
                pen.X += AddRun(run, line, fontSize, pen, bend);
            boxes.Add(new(line.Start, line.End, firstLetter, letters.Count, origin, line.Height * fontSize));
            y += line.Height * fontSize;
        }
        // The last colour's runs are still in the builder and would be lost with it.
        FlushBlob();
        builder.Dispose();
        // The gradient's rectangle has the left edge and width of the widest line, not those of
        // the whole rectangle.
        this.gradient = gradient?.ShaderFor(SKRect.Create(r.Left + (r.Width - widest) * align.X, y, widest, 1));
    }

    public float FontSize { get; }
    public int LineCount { get; }
    public Vector2 Extent { get; }
    public IReadOnlyList<Letter> Letters => letters;
    public IReadOnlyList<LineBox> Lines => boxes;

    /// <summary>The lines' total height in ems.</summary>
    public static float Height(List<TextLine> lines)
    {
        var height = 0f;
        foreach (var line in lines)
            height += line.Height;
        return height;
    }

    /// <summary>
    /// Returns the width by which the caller must advance, because the pen is passed by value.
    /// </summary>
    float AddRun(TextRun run, TextLine line, float fontSize, SKPoint pen, Func<Vector2, LetterPose>? bend)
    {
        // The waiting runs must be flushed while the field still holds their colour.
        if (color != run.Style.Color)
            FlushBlob();
        color = run.Style.Color;
        fontSize *= run.Style.Scale;
        // Runs are shaped before wrapping, so one run can spread over several lines.
        var glyphs = Array.FindAll(run.Glyphs, g => g.Char >= line.Start && g.Char < line.End);
        var ids = new ushort[glyphs.Length];
        var positions = new SKPoint[glyphs.Length];
        var from = pen.X;
        var bent = new SKRotationScaleMatrix[bend == null ? 0 : glyphs.Length];
        for (int i = 0, next; i < glyphs.Length; i = next)
        {
            var start = pen.X;
            // Glyphs with the same Char form one cluster, such as a letter with its mark, and
            // become a single Letter.
            for (next = i; next < glyphs.Length && glyphs[next].Char == glyphs[i].Char; next++)
            {
                ids[next] = glyphs[next].Id;
                positions[next] = pen + new SKPoint(glyphs[next].X * fontSize, glyphs[next].Y * fontSize);
                pen.X += glyphs[next].Advance * fontSize;
            }
            var middle = Middle(new((start + pen.X) / 2, pen.Y), fontSize);
            var rightToLeft = run.Level % 2 == 1;
            // A letter reaches up to the next cluster in the text, which stands to its left in a
            // right-to-left run. A ligature at 4 followed by a cluster at 7 covers 3 characters;
            // the run's last cluster ends with the run or the line.
            var neighbour = rightToLeft ? i - 1 : next;
            var end =
                neighbour >= 0 && neighbour < glyphs.Length ? glyphs[neighbour].Char : Math.Min(run.End, line.End);
            letters.Add(
                new(glyphs[i].Char, end - glyphs[i].Char, Viewport.FromSkia(middle), pen.X - start, rightToLeft)
            );
            // The cluster's glyphs share one pose and turn about the letter's middle, so a mark
            // stays in place over its letter.
            if (bend?.Invoke(letters[^1].Center) is { } to)
                for (var k = i; k < next; k++)
                    bent[k] = Viewport.ToSkia(to.Center, 1, to.Degrees, middle - positions[k]);
        }
        using var font = run.Face.CreateFont(fontSize);
        if (bend == null)
            builder.AddPositionedRun(ids, font, positions);
        else
            builder.AddRotationScaleRun(ids, font, bent);
        return pen.X - from;
    }

    /// <summary>
    /// Half a capital's height above the baseline: 14 for a font size of 40.
    /// </summary>
    static SKPoint Middle(SKPoint pen, float fontSize) => new(pen.X, pen.Y - ShapedText.CapHeight / 2 * fontSize);

    /// <summary>The line of a caret at the index. Where a line wraps, the caret is at the start of the next.</summary>
    public int LineAt(int index)
    {
        var line = boxes.Count - 1;
        while (line > 0 && boxes[line].Start > index)
            line--;
        return line;
    }

    public Vector2 CaretPosition(int index)
    {
        var line = boxes[LineAt(index)];
        // A line without letters, such as an empty one, has only its origin to offer.
        if (line.FirstLetter == line.EndLetter)
            return line.Origin;
        var first = letters[line.FirstLetter];
        // Visual order can differ from text order, so the whole line is searched for the closest
        // letter that starts before the index.
        var before = -1;
        for (var i = line.FirstLetter; i < line.EndLetter; i++)
        {
            if (letters[i].Index < first.Index)
                first = letters[i];
            if (letters[i].Index < index && (before < 0 || letters[i].Index > letters[before].Index))
                before = i;
        }
        // With no letter before it, the caret stands at the start of the line's first letter in
        // text order. Otherwise it goes as many characters into the letter as the index lies past
        // its start: 2 for index 6 in a ligature at 4.
        return before < 0 ? first.Edge(0) : letters[before].Edge(index - letters[before].Index);
    }

    void FlushBlob()
    {
        // Build gives null when no run was added, as happens when the very first run has a colour.
        if (builder.Build() is { } blob)
            blobs.Add((blob, color));
    }

    /// <summary>Draws the text lower by the offset and in one colour, ignoring colour tags.</summary>
    public void DrawShadow(Painter on, float offset, SKColor shadow)
    {
        foreach (var (letters, _) in blobs)
            on.Canvas.DrawText(letters, 0, offset, on.Paint(shadow));
    }

    public void Draw(Painter on, SKColor color)
    {
        // A colour tag overrides both the given colour and the gradient.
        foreach (var (letters, own) in blobs)
            on.Canvas.DrawText(letters, 0, 0, on.Paint(own ?? color, own == null ? gradient : null));
    }

    public void Dispose()
    {
        // The builder is not freed here, since the constructor has already disposed it.
        foreach (var (letters, _) in blobs)
            letters.Dispose();
        gradient?.Dispose();
    }
}
