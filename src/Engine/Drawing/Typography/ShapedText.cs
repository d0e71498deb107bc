using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>Letters of one direction, face and style. Its glyphs stand in the order in which they are seen.</summary>
sealed record TextRun(int Start, int End, int Level, FontFace Face, TextStyle Style, Glyph[] Glyphs);

/// <summary>What is seen of a line, without the spaces at its end. The letters stand on the baseline, counted from the top.</summary>
readonly record struct TextLine(int Start, int End, float Width, float Height, float Baseline);

/// <summary>A text with its faces chosen and its letters joined. Measured in font sizes, it can be set at any size and width.</summary>
sealed class ShapedText
{
    /// <summary>The height of a capital letter. Its middle stands in the middle of the line.</summary>
    public const float CapHeight = .7f;

    readonly string text;
    readonly List<TextRun> runs = [];
    readonly float[] advances;
    readonly bool keepsTrailingSpaces;

    public ShapedText(string value, float fontSize, string language, bool rightToLeft, bool rich, bool light)
    {
        value = value.Replace("\r", "").Replace("\t", "    ");
        var markup = new Markup(rich ? value : "", fontSize);
        text = rich ? markup.Text : value;
        keepsTrailingSpaces = !rich; // a caret may stand behind the last space
        advances = new float[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Shape(start, end, markup, language, rightToLeft, light);
        }
        foreach (var piece in runs)
        foreach (var glyph in piece.Glyphs)
            advances[glyph.Char] += glyph.Advance * piece.Style.Scale;
        foreach (var line in BreakLines(float.MaxValue))
            Width = Math.Max(Width, line.Width);
        for (int start = 0, end; start < text.Length; start = end)
        {
            for (end = start + 1; end < text.Length && !WritingSystem.CanBreakBetween(text[end - 1], text[end]); end++)
            { }
            LongestWord = Math.Max(LongestWord, WidthOf(start, TrimmedEnd(start, end)));
        }
    }

    /// <summary>Of the longest line, when only the text itself ends lines.</summary>
    public float Width { get; }
    public float LongestWord { get; }

    void Shape(int start, int end, Markup markup, string language, bool rightToLeft, bool light)
    {
        var paragraph = text.AsSpan(start, end - start);
        var levels = Bidi.Levels(paragraph, Bidi.IsRightToLeft(paragraph, rightToLeft));
        var faces = ChooseFaces(start, end, markup, language, light);
        for (int i = start, next; i < end; i = next)
        {
            var level = levels[i - start];
            var face = faces[i - start];
            var style = markup.StyleAt(i);
            for (
                next = i + 1;
                next < end
                    && levels[next - start] == level
                    && faces[next - start] == face
                    && markup.StyleAt(next) == style;
                next++
            ) { }
            runs.Add(new(i, next, level, face, style, face.Shape(text, i, next, level % 2 == 1, language)));
        }
    }

    FontFace[] ChooseFaces(int start, int end, Markup markup, string language, bool light)
    {
        var faces = new FontFace[end - start];
        for (int i = start, wordEnd; i < end; i = wordEnd)
        {
            wordEnd = Math.Min(end, WritingSystem.WordEnd(text, i));
            var thin = light && !markup.StyleAt(i).Bold;
            var whole = FontFaces.For(text.AsSpan(i, wordEnd - i), language, thin);
            for (int k = i, n; k < wordEnd; k += n)
            {
                Rune.DecodeFromUtf16(text.AsSpan(k), out var rune, out n);
                var stays = k > start && (WritingSystem.IsSpace(text[k]) || WritingSystem.IsInvisible(rune));
                faces
                    .AsSpan(k - start, n)
                    .Fill(stays ? faces[k - start - 1] : whole ?? FontFaces.For(rune, language, thin));
            }
        }
        return faces;
    }

    /// <summary>
    /// A word that is too long for a whole line is cut. Where words have no spaces between them, a line rather ends with the punctuation
    /// in its second half than in the middle of a word.
    /// </summary>
    public List<TextLine> BreakLines(float room)
    {
        var lines = new List<TextLine>();
        var start = 0;
        var end = 0;
        var before = 0f;
        var width = 0f; // where the line begins and could end, and how wide it is there and here
        var pause = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            if (i == text.Length || text[i] == '\n')
            {
                lines.Add(MeasureLine(start, keepsTrailingSpaces ? i : TrimmedEnd(start, i)));
                start = i + 1;
                end = i + 1;
                width = 0;
                continue;
            }
            if (i > start && WritingSystem.CanBreakBetween(text[i - 1], text[i]))
            {
                end = i;
                before = width;
                if (WritingSystem.IsIdeographicPause(text[i - 1]) && width > room / 2)
                    pause = i;
            }
            while (width + advances[i] > room && i > start && advances[i] > 0 && !WritingSystem.IsSpace(text[i]))
            {
                if (end == start)
                {
                    end = i;
                    before = width;
                }
                else if (pause > start && WritingSystem.IsIdeographic(text[end - 1]))
                {
                    lines.Add(MeasureLine(start, pause));
                    i = pause;
                    start = pause;
                    end = pause;
                    width = 0;
                    break;
                }
                lines.Add(MeasureLine(start, TrimmedEnd(start, end)));
                start = end;
                width = width - before;
            }
            width += advances[i];
        }
        return lines;
    }

    /// <summary>As many lines, but of one length as nearly as can be: under a title no word should stand alone.</summary>
    public List<TextLine> BreakLinesEvenly(float room)
    {
        var lines = BreakLines(room);
        if (lines.Count is 1 or > 4)
            return lines;
        if (lines.Count == 2 && BreakBetweenSentences(room) is { } sentences)
            return sentences;
        if (lines.TrueForAll(line => line.End > 0 && WritingSystem.IsIdeographicPause(text[line.End - 1])))
            return lines;
        var narrow = Math.Max(room / 2, LongestWord);
        var wide = room;
        for (var tries = 0; tries < 6; tries++)
        {
            var middle = (narrow + wide) / 2;
            var evener = BreakLines(middle);
            if (evener.Count == lines.Count)
            {
                wide = middle;
                lines = evener;
            }
            else
                narrow = middle;
        }
        return lines;
    }

    /// <summary>Two sentences that find room on a line each.</summary>
    List<TextLine>? BreakBetweenSentences(float room)
    {
        const float Shortest = .35f; // beside the other
        if (text.Contains('\n'))
            return null;
        for (var i = 1; i < text.Length; i++)
        {
            var end = TrimmedEnd(0, i);
            if (
                end == 0
                || !WritingSystem.EndsSentence(text[end - 1])
                || !WritingSystem.CanBreakBetween(text[i - 1], text[i])
            )
                continue;
            var first = MeasureLine(0, end);
            var second = MeasureLine(i, TrimmedEnd(i, text.Length));
            var narrow = Math.Min(first.Width, second.Width);
            var wide = Math.Max(first.Width, second.Width);
            if (wide <= room && narrow >= wide * Shortest)
                return [first, second];
        }
        return null;
    }

    TextLine MeasureLine(int start, int end)
    {
        var height = 0f;
        var baseline = 0f;
        foreach (var piece in runs)
            if (piece.End > start && piece.Start < end)
            {
                height = Math.Max(height, piece.Face.LineHeight * piece.Style.Scale);
                baseline = Math.Max(baseline, (piece.Face.LineHeight + CapHeight) / 2 * piece.Style.Scale);
            }
        if (height == 0)
        {
            height = FontFace.DefaultLineHeight;
            baseline = (FontFace.DefaultLineHeight + CapHeight) / 2;
        }
        return new(start, end, WidthOf(start, end), height, baseline);
    }

    float WidthOf(int start, int end)
    {
        var width = 0f;
        foreach (var advance in advances.AsSpan(start, end - start))
            width += advance;
        return width;
    }

    int TrimmedEnd(int start, int end)
    {
        while (end > start && WritingSystem.IsSpace(text[end - 1]))
            end--;
        return end;
    }

    /// <summary>A line's pieces from left to right.</summary>
    public List<TextRun> RunsOf(TextLine line)
    {
        var seen = runs.FindAll(p => p.End > line.Start && p.Start < line.End);
        for (var level = 2; level > 0; level--)
        for (int i = 0, next; i < seen.Count; i = next + 1)
        {
            for (next = i; next < seen.Count && seen[next].Level >= level; next++) { }
            seen.Reverse(i, next - i);
        }
        return seen;
    }
}
