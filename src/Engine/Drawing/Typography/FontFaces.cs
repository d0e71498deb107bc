using System.Collections.Concurrent;
using System.Text;

namespace Engine.Drawing.Typography;

/// <summary>
/// Finds the face for a word. Latin and numbers look the same everywhere; after them the interface's own language comes first,
/// or Chinese would be written with Japanese shapes.
/// </summary>
public static class FontFaces
{
    // What stands above and below the letters needs room between the lines, here in font sizes.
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
    static readonly ConcurrentDictionary<(string Language, Rune), FontFace> systemFallbacks = [];

    /// <summary>One that has the whole word, or nothing.</summary>
    public static FontFace? For(ReadOnlySpan<char> word, string language, bool light)
    {
        foreach (
            var file in searchOrders.GetOrAdd((language, light), static key => SearchOrder(key.Language, key.Light))
        )
            if (loaded.GetOrAdd(file, Load) is { } face && face.HasGlyphs(word))
                return face;
        return null;
    }

    /// <summary>The system's fonts help out with a letter that ours lack.</summary>
    public static FontFace For(Rune rune, string language, bool light)
    {
        Span<char> letter = stackalloc char[2];
        return For(letter[..rune.EncodeToUtf16(letter)], language, light)
            ?? systemFallbacks.GetOrAdd(
                (language, rune),
                static key =>
                    new(
                        SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [key.Language], key.Item2.Value)
                            ?? SKTypeface.Default,
                        FontFace.DefaultLineHeight
                    )
            );
    }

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
