namespace Engine;

/// <summary>The localised texts of the player's language. Missing translations fall back to English.</summary>
public sealed class Terms
{
    static readonly string[] rightToLeft = ["ar", "he", "fa", "ur"];

    readonly Dictionary<string, string> texts;
    readonly Dictionary<string, string> english;

    public Terms(string folder, string language)
    {
        Language = File.Exists(PathOf(folder, language)) ? language : "en";
        english = Read(folder, "en");
        texts = Language == "en" ? english : Read(folder, Language);
    }

    /// <summary>The language in use: the requested one, or "en" if it has no table.</summary>
    public string Language { get; }
    public bool RightToLeft => rightToLeft.Contains(Language);

    /// <summary>The text for a key. An unknown key is returned as it is, so that it gets noticed on screen.</summary>
    public string this[string key] => texts.GetValueOrDefault(key) ?? english.GetValueOrDefault(key) ?? key;

    public bool Has(string key) => english.ContainsKey(key);

    static string PathOf(string folder, string language) => Path.Combine(folder, Path.GetFileName(language) + ".json");

    static Dictionary<string, string> Read(string folder, string language) =>
        File.Exists(PathOf(folder, language))
            ? ContentFile.ReadJson<Dictionary<string, string>>(PathOf(folder, language))
            : [];
}
