using System.Collections.Concurrent;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>
/// Chooses the font for a word. The Latin font is tried first, so that digits look alike in all languages; then the
/// current language's, or Chinese would be drawn with Japanese glyphs.
/// </summary>
public static class FontFaces
{
    // Line heights are in ems; scripts with marks above and below their letters need more.
    static readonly (string Language, string File, float LineHeight)[] languageFonts =
    [
        ("ar", "BalooBhaijaan2_700Bold", 1.4f),
        ("hi", "Baloo2_700Bold", 1.4f),
        ("th", "Mali_700Bold", 1.6f),
        ("ko", "Jua_400Regular", 1.35f),
        ("ja", "MPLUSRounded1c_700Bold", 1.35f),
        ("zh-Hans", "NotoSansSC_700Bold", 1.35f),
        ("zh-Hant", "NotoSansTC_700Bold", 1.35f),
    ];

    static readonly ConcurrentDictionary<string, FontFace?> loaded = [];
    static readonly ConcurrentDictionary<(string Language, bool Light), string[]> searchOrders = [];
    static readonly ConcurrentDictionary<(string Language, Rune Rune), FontFace> systemFallbacks = [];

    /// <summary>Loads the shaper and the Latin fonts, which every language needs.</summary>
    public static void Preload()
    {
        const string Sample = "1";
        foreach (var light in (ReadOnlySpan<bool>)[true, false])
            For(Sample, "en", light)?.Shape(Sample, 0, Sample.Length, rightToLeft: false, "en");
    }

    /// <summary>The first bundled font that covers the whole word, if any.</summary>
    public static FontFace? For(ReadOnlySpan<char> word, string language, bool light)
    {
        var files = searchOrders.GetOrAdd((language, light), static key => SearchOrder(key.Language, key.Light));
        foreach (var file in files)
            if (loaded.GetOrAdd(file, Load) is { } face && face.HasGlyphs(word))
                return face;
        return null;
    }

    /// <summary>Falls back to a system font when no bundled one has the character.</summary>
    public static FontFace For(Rune rune, string language, bool light)
    {
        Span<char> letter = stackalloc char[2];
        return For(letter[..rune.EncodeToUtf16(letter)], language, light)
            ?? systemFallbacks.GetOrAdd((language, rune), static key => SystemFace(key.Rune, key.Language));
    }

    // A character that no font has shows as the first bundled font's box, the same on every machine.
    static FontFace SystemFace(Rune rune, string language) =>
        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [language], rune.Value) is { } typeface
            ? new(typeface, FontFace.DefaultLineHeight)
            : For("", language, light: false) ?? new(SKTypeface.Default, FontFace.DefaultLineHeight);

    static string[] SearchOrder(string language, bool light) =>
        [
            light ? "Nunito_700Bold" : "Nunito_800ExtraBold",
            .. languageFonts
                .Where(s => s.Language == language)
                .Concat(languageFonts.Where(s => s.Language != language))
                .Select(s => s.File),
        ];

    static FontFace? Load(string file)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", file + ".ttf");
        var lineHeight = Array.Find(languageFonts, s => s.File == file).LineHeight;
        return File.Exists(path)
            ? new(SKTypeface.FromFile(path), lineHeight > 0 ? lineHeight : FontFace.DefaultLineHeight)
            : null;
    }
}
