using System.Collections.Concurrent;
using System.Text;

namespace Engine.Drawing.Letters;

/// <summary>
/// Finds the face for a word. Latin and numbers look the same everywhere; after them the interface's own language comes first,
/// or Chinese would be written with Japanese shapes.
/// </summary>
public static class Faces
{
    // What stands above and below the letters needs room between the lines, here in font sizes.
    static readonly (string Language, string File, float LineHeight)[] scripts =
    [
        ("ar", "BalooBhaijaan2_700Bold", 1.4f),
        ("hi", "Baloo2_700Bold", 1.4f),
        ("th", "Mali_700Bold", 1.6f),
        ("ko", "Jua_400Regular", 1.35f),
        ("ja", "MPLUSRounded1c_700Bold", 1.35f),
        ("zh-Hans", "NotoSansSC_700Bold", 1.35f),
        ("zh-Hant", "NotoSansTC_700Bold", 1.35f),
    ];

    static readonly ConcurrentDictionary<string, Face?> files = [];
    static readonly ConcurrentDictionary<(string Language, bool Light), string[]> orders = [];
    static readonly ConcurrentDictionary<(string Language, Rune), Face> strangers = [];

    /// <summary>One that has the whole word, or nothing.</summary>
    public static Face? For(ReadOnlySpan<char> word, string language, bool light)
    {
        foreach (var file in orders.GetOrAdd((language, light), static key => Order(key.Language, key.Light)))
            if (files.GetOrAdd(file, Load) is { } face && face.Has(word)) return face;
        return null;
    }

    /// <summary>The system's fonts help out with a letter that ours lack.</summary>
    public static Face For(Rune rune, string language, bool light)
    {
        Span<char> letter = stackalloc char[2];
        return For(letter[..rune.EncodeToUtf16(letter)], language, light) ?? strangers.GetOrAdd((language, rune), static key =>
            new(SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [key.Language], key.Item2.Value) ?? SKTypeface.Default, Face.UsualLineHeight));
    }

    static string[] Order(string language, bool light) =>
    [
        light ? "Nunito_700Bold" : "Nunito_800ExtraBold",
        .. scripts.Where(s => s.Language == language).Concat(scripts.Where(s => s.Language != language)).Select(s => s.File),
    ];

    static Face? Load(string file)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "fonts", file + ".ttf");
        var lineHeight = Array.Find(scripts, s => s.File == file).LineHeight;
        return File.Exists(path) ? new(SKTypeface.FromFile(path), lineHeight > 0 ? lineHeight : Face.UsualLineHeight) : null;
    }
}
