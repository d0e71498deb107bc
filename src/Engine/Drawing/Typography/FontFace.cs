using HarfBuzzSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine.Drawing.Typography;

/// <summary>One typeface, with its glyph coverage and its shaper.</summary>
public sealed class FontFace(SKTypeface typeface, float lineHeight)
{
    public const float DefaultLineHeight = 1.25f;

    readonly SKFont coverage = new(typeface);
    readonly Lazy<Font> shaper = new(() =>
    {
        // The system's default typeface can be an empty one, without a file.
        using var stream = typeface.OpenStream(out var index);
        var font = new Font(new HarfBuzzSharp.Face(stream?.ToHarfBuzzBlob() ?? Blob.Empty, index));
        font.SetScale(Units, Units);
        font.SetFunctionsOpenType();
        return font;
    });

    /// <summary>The shaper's units per em.</summary>
    const int Units = 1 << 12;

    /// <summary>The distance between baselines, in ems.</summary>
    public float LineHeight => lineHeight;

    public bool HasGlyphs(ReadOnlySpan<char> word)
    {
        foreach (var rune in word.EnumerateRunes())
            if (!WritingSystem.IsInvisible(rune) && !coverage.ContainsGlyph(rune.Value))
                return false;
        return true;
    }

    /// <summary>The caller disposes the font.</summary>
    public SKFont CreateFont(float size) =>
        new(typeface, size)
        {
            Subpixel = true,
            LinearMetrics = true,
            Hinting = SKFontHinting.None,
        };

    internal Glyph[] Shape(string text, int start, int end, bool rightToLeft, string language)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text, start, end - start);
        buffer.GuessSegmentProperties();
        buffer.Direction = rightToLeft ? Direction.RightToLeft : Direction.LeftToRight;
        buffer.Language = new Language(language);
        shaper.Value.Shape(buffer);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var glyphs = new Glyph[infos.Length];
        for (var i = 0; i < glyphs.Length; i++)
            glyphs[i] = new(
                (ushort)infos[i].Codepoint,
                (int)infos[i].Cluster,
                places[i].XAdvance / (float)Units,
                places[i].XOffset / (float)Units,
                -places[i].YOffset / (float)Units
            );
        return glyphs;
    }
}

/// <summary>A shaped glyph, measured in ems. Char is the text index where its cluster starts.</summary>
readonly record struct Glyph(ushort Id, int Char, float Advance, float X, float Y);
