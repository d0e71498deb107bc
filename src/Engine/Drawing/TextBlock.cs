using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Drawing;

/// <summary>The faces tried in order for each character; the system's fonts come last.</summary>
public sealed class FontChain(params SKTypeface[] faces)
{
    readonly SKFont[] fonts = [.. faces.Select(f => new SKFont(f))];
    readonly Dictionary<int, SKTypeface> byRune = [];
    readonly Dictionary<SKTypeface, SKShaper> shapers = [];

    public static FontChain FromFolder(string folder) =>
        new([.. Preferred.Select(n => Path.Combine(folder, n + ".ttf")).Where(File.Exists).Select(f => SKTypeface.FromFile(f))]);

    static readonly string[] Preferred = ["Nunito_800ExtraBold", "BalooBhaijaan2_700Bold", "Jua_400Regular", "Mali_700Bold", "MPLUSRounded1c_800ExtraBold"];

    /// <summary>The first face that has the whole word, so that no word is set in two.</summary>
    public SKTypeface? FaceFor(ReadOnlySpan<char> word)
    {
        foreach (var f in fonts)
            if (f.ContainsGlyphs(word)) return f.Typeface;
        return null;
    }

    public SKTypeface FaceFor(Rune rune)
    {
        if (byRune.TryGetValue(rune.Value, out var face)) return face;
        face = fonts.FirstOrDefault(f => f.ContainsGlyph(rune.Value))?.Typeface
            ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [CultureInfo.CurrentUICulture.Name], rune.Value)
            ?? faces.FirstOrDefault() ?? SKTypeface.Default;
        return byRune[rune.Value] = face;
    }

    public SKShaper ShaperFor(SKTypeface face) =>
        shapers.TryGetValue(face, out var s) ? s : shapers[face] = new SKShaper(face);
}

public enum TextAlign { Start, Center, End }

/// <summary>Text shaped, wrapped and ordered once, then drawn as often as wanted.</summary>
public sealed class TextBlock
{
    readonly List<(SKTextBlob blob, float x, float y)> runs = [];
    public float Width { get; private set; }
    public float Height { get; private set; }

    public TextBlock(string text, FontChain fonts, float size, float maxWidth = float.MaxValue,
        TextAlign align = TextAlign.Start, bool rightToLeft = false, float lineHeight = 1.25f)
    {
        var y = size;
        foreach (var paragraph in text.Split('\n'))
        {
            var items = Itemise(paragraph, fonts, rightToLeft);
            foreach (var (start, end) in Wrap(paragraph, items, fonts, size, maxWidth))
            {
                var pieces = Reorder(items, start, end).Select(i => Shape(paragraph, i, fonts, size)).ToList();
                var width = pieces.Sum(p => p.width);
                var slack = maxWidth == float.MaxValue ? 0 : maxWidth - width;
                var x = align == TextAlign.Center ? slack / 2 : align == TextAlign.End == rightToLeft ? 0 : slack;
                foreach (var p in pieces)
                {
                    if (p.blob != null) runs.Add((p.blob, x, y));
                    x += p.width;
                }
                Width = Math.Max(Width, width);
                y += size * lineHeight;
            }
        }
        Height = y - size;
    }

    public void Draw(SKCanvas canvas, float x, float y, SKPaint paint)
    {
        foreach (var r in runs) canvas.DrawText(r.blob, x + r.x, y + r.y, paint);
    }

    readonly record struct Item(int Start, int End, int Level, SKTypeface Face);

    // Runs of one direction and one face. Embeddings and overrides are left out: game text has none.
    static List<Item> Itemise(string s, FontChain fonts, bool rtl)
    {
        int baseLevel = rtl ? 1 : 0, strong = baseLevel;
        var levels = new int[s.Length];
        var faces = new SKTypeface[s.Length];
        SKTypeface? last = null, word = null;
        for (int i = 0, n; i < s.Length; i += n)
        {
            if (i == 0 || s[i - 1] == ' ') word = fonts.FaceFor(s.AsSpan(i, s.AsSpan(i).IndexOf(' ') is >= 0 and var end ? end : s.Length - i));
            var rune = Rune.GetRuneAt(s, i);
            n = rune.Utf16SequenceLength;
            var category = Rune.GetUnicodeCategory(rune);
            int level;
            if (IsRightToLeft(rune)) level = strong = 1;
            else if (Rune.IsLetter(rune)) level = strong = baseLevel == 1 ? 2 : 0;
            else if (category == UnicodeCategory.DecimalDigitNumber) level = strong == 1 ? 2 : strong;
            else level = -1;
            var joins = category is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format or UnicodeCategory.SpaceSeparator;
            last = joins && last != null ? last : word ?? fonts.FaceFor(rune);
            for (var k = 0; k < n; k++) (levels[i + k], faces[i + k]) = (level, last);
        }
        for (var i = 0; i < s.Length; i++)           // neutrals: as their neighbours when both agree, else the base
        {
            if (levels[i] >= 0) continue;
            var j = i;
            while (j < s.Length && levels[j] < 0) j++;
            int before = i > 0 ? levels[i - 1] : baseLevel, after = j < s.Length ? levels[j] : baseLevel;
            Array.Fill(levels, before == after ? before : baseLevel, i, j - i);
            i = j - 1;
        }
        var items = new List<Item>();
        for (int i = 0, j; i < s.Length; i = j)
        {
            for (j = i + 1; j < s.Length && levels[j] == levels[i] && faces[j] == faces[i]; j++) { }
            items.Add(new(i, j, levels[i], faces[i]));
        }
        return items;
    }

    static IEnumerable<Item> Reorder(List<Item> items, int start, int end)
    {
        var line = items.Where(i => i.End > start && i.Start < end)
            .Select(i => i with { Start = Math.Max(i.Start, start), End = Math.Min(i.End, end) }).ToList();
        for (var level = line.Count == 0 ? 0 : line.Max(i => i.Level); level > 0; level--)
            for (int i = 0, j; i < line.Count; i = j + 1)
            {
                for (j = i; j < line.Count && line[j].Level >= level; j++) { }
                if (j > i) line.Reverse(i, j - i);
            }
        return line;
    }

    static IEnumerable<(int start, int end)> Wrap(string s, List<Item> items, FontChain fonts, float size, float maxWidth)
    {
        if (s.Length == 0 || maxWidth == float.MaxValue) { yield return (0, s.Length); yield break; }
        int lineStart = 0, lineEnd = 0;
        float width = 0;
        for (int i = 0, next; i < s.Length; i = next)
        {
            for (next = i + 1; next < s.Length && !CanBreak(s[next - 1], s[next]); next++) { }
            var visible = s.AsSpan(i, next - i).TrimEnd().Length;
            var w = Measure(s, items, i, i + visible, fonts, size);
            if (width + w > maxWidth && i > lineStart)
            {
                yield return (lineStart, lineEnd);
                (lineStart, width) = (i, 0);
            }
            width += visible == next - i ? w : Measure(s, items, i, next, fonts, size);
            lineEnd = i + visible;
        }
        yield return (lineStart, lineEnd);
    }

    static float Measure(string s, List<Item> items, int start, int end, FontChain fonts, float size) =>
        Reorder(items, start, end).Sum(i => Shape(s, i, fonts, size).width);

    static bool CanBreak(char a, char b) =>
        a is ' ' or '\u200b' && b != ' ' ||
        (IsCjk(a) || IsCjk(b)) && !"、。，．！？」』）】ーっゃゅょッャュョ!?)".Contains(b) && !"「『（【(".Contains(a) && b != ' ';

    static bool IsCjk(char c) => c is >= '\u3000' and <= '\u9fff' or >= '\uff00' and <= '\uffef';
    static bool IsRightToLeft(Rune r) => r.Value is >= 0x590 and <= 0x8ff or >= 0xfb1d and <= 0xfdff or >= 0xfe70 and <= 0xfeff
        && !Rune.IsDigit(r);

    static (SKTextBlob? blob, float width) Shape(string s, Item item, FontChain fonts, float size)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(s.AsSpan(item.Start, item.End - item.Start));
        buffer.GuessSegmentProperties();
        buffer.Direction = item.Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        using var font = new SKFont(item.Face, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
        var shaped = fonts.ShaperFor(item.Face).Shape(buffer, font);
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun([.. shaped.Codepoints.Select(c => (ushort)c)], font, shaped.Points);
        return (builder.Build(), shaped.Width);
    }
}
