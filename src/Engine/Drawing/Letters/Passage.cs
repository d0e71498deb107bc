using System.Text;

namespace Engine.Drawing.Letters;

/// <summary>Letters of one direction, face and style. Its glyphs stand in the order in which they are seen.</summary>
sealed record Piece(int Start, int End, int Level, Face Face, Style Style, Glyph[] Glyphs);

/// <summary>What is seen of a line, without the spaces at its end. The letters stand on the baseline, counted from the top.</summary>
readonly record struct Line(int Start, int End, float Width, float Height, float Baseline);

/// <summary>A text with its faces chosen and its letters joined. Measured in font sizes, it can be set at any size and width.</summary>
sealed class Passage
{
    /// <summary>The height of a capital letter. Its middle stands in the middle of the line.</summary>
    public const float Capital = .7f;

    readonly string text;
    readonly List<Piece> pieces = [];
    readonly float[] advances;
    readonly bool whole;

    public Passage(string value, float fontSize, string language, bool rightToLeft, bool rich, bool light)
    {
        value = value.Replace("\r", "").Replace("\t", "    ");
        var markup = new Markup(rich ? value : "", fontSize);
        text = rich ? markup.Text : value;
        whole = !rich;                                                       // a caret may stand behind the last space
        advances = new float[text.Length];
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = text.IndexOf('\n', start) is >= 0 and var found ? found : text.Length;
            Shape(start, end, markup, language, rightToLeft, light);
        }
        foreach (var piece in pieces)
            foreach (var glyph in piece.Glyphs) advances[glyph.Char] += glyph.Advance * piece.Style.Scale;
        foreach (var line in Break(float.MaxValue)) Width = Math.Max(Width, line.Width);
        for (int start = 0, end; start < text.Length; start = end)
        {
            for (end = start + 1; end < text.Length && !Script.Parts(text[end - 1], text[end]); end++) { }
            LongestWord = Math.Max(LongestWord, WidthOf(start, SeenEnd(start, end)));
        }
    }

    /// <summary>Of the longest line, when only the text itself ends lines.</summary>
    public float Width { get; }
    public float LongestWord { get; }

    void Shape(int start, int end, Markup markup, string language, bool rightToLeft, bool light)
    {
        var paragraph = text.AsSpan(start, end - start);
        var levels = Bidi.Levels(paragraph, Bidi.RunsLeftwards(paragraph, rightToLeft));
        var faces = ChooseFaces(start, end, markup, language, light);
        for (int i = start, next; i < end; i = next)
        {
            var level = levels[i - start];
var face = faces[i - start];
var style = markup.At(i);
            for (next = i + 1; next < end && levels[next - start] == level && faces[next - start] == face && markup.At(next) == style; next++) { }
            pieces.Add(new(i, next, level, face, style, face.Shape(text, i, next, level % 2 == 1, language)));
        }
    }

    Face[] ChooseFaces(int start, int end, Markup markup, string language, bool light)
    {
        var faces = new Face[end - start];
        for (int i = start, wordEnd; i < end; i = wordEnd)
        {
            wordEnd = Math.Min(end, Script.WordEnd(text, i));
            var thin = light && !markup.At(i).Bold;
            var whole = Faces.For(text.AsSpan(i, wordEnd - i), language, thin);
            for (int k = i, n; k < wordEnd; k += n)
            {
                Rune.DecodeFromUtf16(text.AsSpan(k), out var rune, out n);
                var stays = k > start && (Script.IsSpace(text[k]) || Script.IsInvisible(rune));
                faces.AsSpan(k - start, n).Fill(stays ? faces[k - start - 1] : whole ?? Faces.For(rune, language, thin));
            }
        }
        return faces;
    }

    /// <summary>
    /// A word that is too long for a whole line is cut. Where words have no spaces between them, a line rather ends with the punctuation
    /// in its second half than in the middle of a word.
    /// </summary>
    public List<Line> Break(float room)
    {
        var lines = new List<Line>();
        var start = 0;
var end = 0;
var before = 0f;
var width = 0f;                    // where the line begins and could end, and how wide it is there and here
        var pause = 0;
        for (var i = 0; i <= text.Length; i++)
        {
            if (i == text.Length || text[i] == '\n')
            {
                lines.Add(Seen(start, whole ? i : SeenEnd(start, i)));
                start = i + 1;
end = i + 1;
width = 0;
                continue;
            }
            if (i > start && Script.Parts(text[i - 1], text[i]))
            {
                end = i;
before = width;
                if (Script.Pauses(text[i - 1]) && width > room / 2) pause = i;
            }
            while (width + advances[i] > room && i > start && advances[i] > 0 && !Script.IsSpace(text[i]))
            {
                if (end == start) {
end = i;
before = width;
}
                else if (pause > start && Script.IsIdeographic(text[end - 1]))
                {
                    lines.Add(Seen(start, pause));
                    i = pause;
start = pause;
end = pause;
width = 0;
                    break;
                }
                lines.Add(Seen(start, SeenEnd(start, end)));
                start = end;
width = width - before;
            }
            width += advances[i];
        }
        return lines;
    }

    /// <summary>As many lines, but of one length as nearly as can be: under a title no word should stand alone.</summary>
    public List<Line> BreakEvenly(float room)
    {
        var lines = Break(room);
        if (lines.Count is 1 or > 4) return lines;
        if (lines.Count == 2 && BetweenSentences(room) is { } sentences) return sentences;
        if (lines.TrueForAll(line => line.End > 0 && Script.Pauses(text[line.End - 1]))) return lines;
        var narrow = Math.Max(room / 2, LongestWord);
var wide = room;
        for (var tries = 0; tries < 6; tries++)
        {
            var middle = (narrow + wide) / 2;
            var evener = Break(middle);
            if (evener.Count == lines.Count) {
wide = middle;
lines = evener;
}
            else narrow = middle;
        }
        return lines;
    }

    /// <summary>Two sentences that find room on a line each.</summary>
    List<Line>? BetweenSentences(float room)
    {
        const float Shortest = .35f;                                          // beside the other
        if (text.Contains('\n')) return null;
        for (var i = 1; i < text.Length; i++)
        {
            var end = SeenEnd(0, i);
            if (end == 0 || !Script.EndsSentence(text[end - 1]) || !Script.Parts(text[i - 1], text[i])) continue;
            var first = Seen(0, end);
var second = Seen(i, SeenEnd(i, text.Length));
            var narrow = Math.Min(first.Width, second.Width);
var wide = Math.Max(first.Width, second.Width);
            if (wide <= room && narrow >= wide * Shortest) return [first, second];
        }
        return null;
    }

    Line Seen(int start, int end)
    {
        var height = 0f;
var baseline = 0f;
        foreach (var piece in pieces)
            if (piece.End > start && piece.Start < end)
                {
height = Math.Max(height, piece.Face.LineHeight * piece.Style.Scale);
baseline = Math.Max(baseline, (piece.Face.LineHeight + Capital) / 2 * piece.Style.Scale);
}
        if (height == 0) {
height = Face.UsualLineHeight;
baseline = (Face.UsualLineHeight + Capital) / 2;
}
        return new(start, end, WidthOf(start, end), height, baseline);
    }

    float WidthOf(int start, int end)
    {
        var width = 0f;
        foreach (var advance in advances.AsSpan(start, end - start)) width += advance;
        return width;
    }

    int SeenEnd(int start, int end)
    {
        while (end > start && Script.IsSpace(text[end - 1])) end--;
        return end;
    }

    /// <summary>A line's pieces from left to right.</summary>
    public List<Piece> From(Line line)
    {
        var seen = pieces.FindAll(p => p.End > line.Start && p.Start < line.End);
        for (var level = 2; level > 0; level--)
            for (int i = 0, next; i < seen.Count; i = next + 1)
            {
                for (next = i; next < seen.Count && seen[next].Level >= level; next++) { }
                seen.Reverse(i, next - i);
            }
        return seen;
    }
}
