using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The localised texts of the player's language. Missing translations fall back to English.</summary>
public sealed class Terms
{
    static readonly string[] rightToLeft = ["ar", "he", "fa", "ur"];

    readonly Dictionary<string, string> texts;
    readonly Dictionary<string, string> english;
    readonly Dictionary<string, IReadOnlyList<string>> added = [];
    readonly string folder;
    int? column;

    sealed record Listed(
        [property: JsonPropertyName("code")] string Code,
        [property: JsonPropertyName("name")] string Name
    );

    public Terms(string folder, string language)
    {
        this.folder = folder;
        Language = File.Exists(PathOf(folder, language)) ? language : "en";
        english = Read(folder, "en");
        texts = Language == "en" ? english : Read(folder, Language);
    }

    /// <summary>The language in use: the requested one, or "en" if it has no table.</summary>
    public string Language { get; }

    /// <summary>The English name of the language in use.</summary>
    public string LanguageName => ReadLanguages().Find(listed => listed.Code == Language)?.Name ?? Language;
    public bool RightToLeft => rightToLeft.Contains(Language);

    /// <summary>The text for a key. An unknown key is returned as it is, so that it gets noticed on screen.</summary>
    public string this[string key] =>
        texts.GetValueOrDefault(key) ?? english.GetValueOrDefault(key) ?? AddedText(key) ?? key;

    public bool Has(string key) => english.ContainsKey(key) || added.ContainsKey(key);

    /// <summary>
    /// Adds a term of downloaded content, with its texts in the order of the list of languages, English first. It
    /// cannot replace one of the app's own.
    /// </summary>
    public void Add(string key, IReadOnlyList<string> translations) => added[key] = translations;

    /// <summary>The same terms, added ones included, in another language.</summary>
    public Terms In(string language)
    {
        var terms = new Terms(folder, language);
        foreach (var (key, translations) in added)
            terms.Add(key, translations);
        return terms;
    }

    string? AddedText(string key)
    {
        if (!added.TryGetValue(key, out var translations))
            return null;
        column ??= ReadLanguages().FindIndex(listed => listed.Code == Language);
        return translations.ElementAtOrDefault(column.Value) is { Length: > 0 } text
            ? text
            : translations.ElementAtOrDefault(0);
    }

    List<Listed> ReadLanguages() => ContentFile.ReadJson<List<Listed>>(PathOf(folder, "languages"));

    static string PathOf(string folder, string language) => Path.Combine(folder, Path.GetFileName(language) + ".json");

    static Dictionary<string, string> Read(string folder, string language) =>
        File.Exists(PathOf(folder, language))
            ? ContentFile.ReadJson<Dictionary<string, string>>(PathOf(folder, language))
            : [];
}
