using System.Text.Json;

namespace Engine;

/// <summary>The texts of the language that the game is played in; what it lacks is read in English.</summary>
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

    public string Language { get; }
    public bool RightToLeft => rightToLeft.Contains(Language);

    /// <summary>A key that no table has shows itself, so that nobody can overlook it.</summary>
    public string this[string key] => texts.GetValueOrDefault(key) ?? english.GetValueOrDefault(key) ?? key;

    public bool Has(string key) => english.ContainsKey(key);

    static string PathOf(string folder, string language) => Path.Combine(folder, Path.GetFileName(language) + ".json");

    static Dictionary<string, string> Read(string folder, string language) =>
        File.Exists(PathOf(folder, language))
            ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(PathOf(folder, language)))!
            : [];
}
