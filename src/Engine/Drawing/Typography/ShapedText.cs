using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>A stretch of text with one direction, font and style. Its glyphs are in visual order.</summary>
sealed record TextRun(int Start, int End, int Level, FontFace Face, TextStyle Style, Glyph[] Glyphs);

/// <summary>A line's range of characters and its size in ems. The baseline is measured from the top.</summary>
readonly record struct TextLine(int Start, int End, float Width, float Height, float Baseline);

/// <summary>
/// A text shaped into runs of glyphs. It is measured in ems, so it can be laid out at any size and width.
/// </summary>
sealed class ShapedText
{
    /// <summary>The height of a capital letter in ems; capitals are centred vertically in their line.</summary>
    public const float CapHeight = .7f;

    readonly string text;
    readonly string language;
    readonly List<TextRun> runs = [];
    readonly float[] advances;
    readonly bool keepsTrailingSpaces;

    public ShapedText(string value, float fontSize, string language, bool rightToLeft, bool rich, bool light)
    {
        value = value.Replace("\r", "").Replace("\t", "    ");
        var markup = new Markup(rich ? value : "", fontSize);
        text = rich ? markup.Text : value;
        this.language = language;
        keepsTrailingSpaces = !rich; // a caret may stand after the last space
        advances = new float[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Shape(start, end, markup, rightToLeft, light);
        }
        foreach (var run in runs)
        foreach (var glyph in run.Glyphs)
            advances[glyph.Char] += glyph.Advance * run.Style.Scale;
        foreach (var line in BreakLines(float.MaxValue))
            Width = Math.Max(Width, line.Width);
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = start + 1;
            while (end < text.Length && !CanBreakAt(end))
                end++;
            LongestWord = Math.Max(LongestWord, WidthOf(start, TrimmedEnd(start, end)));
        }
    }

    /// <summary>The width of the longest line without wrapping.</summary>
    public float Width { get; }
    public float LongestWord { get; }

    void Shape(int start, int end, Markup markup, bool rightToLeft, bool light)
    {
        var paragraph = text.AsSpan(start, end - start);
        var levels = Bidi.Levels(paragraph, Bidi.IsRightToLeft(paragraph, rightToLeft));
        var faces = ChooseFaces(start, end, markup, light);
        for (int i = start, next; i < end; i = next)
        {
            var level = levels[i - start];
            var face = faces[i - start];
            var style = markup.StyleAt(i);
            for (next = i + 1; next < end; next++)
                if (levels[next - start] != level || faces[next - start] != face || markup.StyleAt(next) != style)
                    break;
            runs.Add(new(i, next, level, face, style, face.Shape(text, i, next, level % 2 == 1, language)));
        }
    }

    FontFace[] ChooseFaces(int start, int end, Markup markup, bool light)
    {
        var faces = new FontFace[end - start];
        for (int i = start, wordEnd; i < end; i = wordEnd)
        {
            wordEnd = Math.Min(end, WritingSystem.WordEnd(text, i));
            var thin = light && !markup.StyleAt(i).Bold;
            var wordFace = FontFaces.For(text.AsSpan(i, wordEnd - i), language, thin);
            for (int k = i, n; k < wordEnd; k += n)
            {
                Rune.DecodeFromUtf16(text.AsSpan(k), out var rune, out n);
                var keepsFace = k > start && (WritingSystem.IsSpace(text[k]) || WritingSystem.IsInvisible(rune));
                var face = keepsFace ? faces[k - start - 1] : wordFace ?? FontFaces.For(rune, language, thin);
                faces.AsSpan(k - start, n).Fill(face);
            }
        }
        return faces;
    }

    /// <summary>
    /// Wraps the text, splitting any word wider than a line. Chinese and Japanese prefer to break at punctuation in the
    /// line's second half.
    /// </summary>
    public List<TextLine> BreakLines(float maxWidth)
    {
        var lines = new List<TextLine>();
        var start = 0;
        var end = 0; // the last place where this line could break
        var widthAtEnd = 0f;
        var width = 0f;
        var pause = 0; // the last break after punctuation in the second half of a line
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
            if (i > start && CanBreakAt(i))
            {
                end = i;
                widthAtEnd = width;
                if (WritingSystem.IsIdeographicPause(text[i - 1]) && width > maxWidth / 2)
                    pause = i;
            }
            while (width + advances[i] > maxWidth && i > start && advances[i] > 0 && !WritingSystem.IsSpace(text[i]))
            {
                if (end == start)
                {
                    end = i;
                    widthAtEnd = width;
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
                width -= widthAtEnd;
            }
            width += advances[i];
        }
        return lines;
    }

    /// <summary>
    /// Wraps into as many lines as <see cref="BreakLines"/>, but balances their widths so that no word is left alone.
    /// </summary>
    public List<TextLine> BreakLinesEvenly(float maxWidth)
    {
        var lines = BreakLines(maxWidth);
        if (lines.Count is 1 or > 4)
            return lines;
        if (lines.Count == 2 && BreakBetweenSentences(maxWidth) is { } sentences)
            return sentences;
        if (lines.TrueForAll(line => line.End > 0 && WritingSystem.IsIdeographicPause(text[line.End - 1])))
            return lines;
        var narrow = Math.Max(maxWidth / 2, LongestWord);
        var wide = maxWidth;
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

    /// <summary>Breaks at the end of a sentence if both parts fit on a line each.</summary>
    List<TextLine>? BreakBetweenSentences(float maxWidth)
    {
        const float Shortest = .35f; // as a share of the longer line
        if (text.Contains('\n'))
            return null;
        for (var i = 1; i < text.Length; i++)
        {
            var end = TrimmedEnd(0, i);
            if (end == 0 || !WritingSystem.EndsSentence(text, end) || !CanBreakAt(i))
                continue;
            var first = MeasureLine(0, end);
            var second = MeasureLine(i, TrimmedEnd(i, text.Length));
            var narrow = Math.Min(first.Width, second.Width);
            var wide = Math.Max(first.Width, second.Width);
            if (wide <= maxWidth && narrow >= wide * Shortest)
                return [first, second];
        }
        return null;
    }

    bool CanBreakAt(int index) => WritingSystem.CanBreakBetween(text[index - 1], text[index], language);

    TextLine MeasureLine(int start, int end)
    {
        var height = 0f;
        var baseline = 0f;
        foreach (var run in runs)
            if (run.End > start && run.Start < end)
            {
                height = Math.Max(height, run.Face.LineHeight * run.Style.Scale);
                baseline = Math.Max(baseline, (run.Face.LineHeight + CapHeight) / 2 * run.Style.Scale);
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

    /// <summary>A line's runs from left to right.</summary>
    public List<TextRun> RunsOf(TextLine line)
    {
        var ordered = runs.FindAll(p => p.End > line.Start && p.Start < line.End);
        for (var level = 2; level > 0; level--)
        for (int i = 0, next; i < ordered.Count; i = next + 1)
        {
            for (next = i; next < ordered.Count && ordered[next].Level >= level; next++) { }
            ordered.Reverse(i, next - i);
        }
        return ordered;
    }
}
