/*
 * Compares each language's JSON table with en.json and copies the tables only when all of them
 * agree. Build gathers the errors that Compare finds in every language and throws them together,
 * so one run shows all of them. Nothing is written before that point.
 */
using System.Text.RegularExpressions;

namespace ContentBuilder.Texts;

/// <summary>Checks that every language has the English table's terms and placeholders, and copies the tables.</summary>
static partial class TextBuilder
{
    [GeneratedRegex(@"\{[^}]*\}")]
    private static partial Regex Placeholder { get; }

    sealed record Language(string Code);

    public static void Build(string source, string output)
    {
        var languages = JsonFile.Read<Language[]>(Path.Combine(source, "languages.json")).Select(l => l.Code).ToList();
        var english = JsonFile.Read<Dictionary<string, string>>(Path.Combine(source, "en.json"));
        var errors = languages.SelectMany(code => Compare(Path.Combine(source, code + ".json"), english)).ToList();
        if (errors.Count > 0)
            throw new AggregateException(errors);
        // languages.json is copied along with the tables. File.Copy throws when the target exists,
        // so the output folder must not hold these files yet.
        foreach (var name in languages.Append("languages"))
            File.Copy(Path.Combine(source, name + ".json"), Path.Combine(output, name + ".json"));
    }

    static IEnumerable<ContentException> Compare(string file, Dictionary<string, string> english)
    {
        if (!File.Exists(file))
            return [new(file, 1, "languages.json names this language, but its table is missing")];
        var texts = JsonFile.Read<Dictionary<string, string>>(file);
        var lines = File.ReadAllLines(file);
        // FindIndex returns -1 when no line starts with the key, so the result counts from 1 and
        // is 0 for a key not found.
        int LineOf(string key) =>
            Array.FindIndex(lines, l => l.TrimStart().StartsWith($"\"{key}\"", StringComparison.Ordinal)) + 1;
        var errors = new List<ContentException>();
        // A missing term has no line of its own, so the error points to the last line of the file.
        foreach (var key in english.Keys.Except(texts.Keys))
            errors.Add(new(file, lines.Length, $"The term '{key}' is missing"));
        foreach (var key in texts.Keys.Except(english.Keys))
            errors.Add(new(file, LineOf(key), $"The term '{key}' is not in en.json"));
        foreach (var key in texts.Keys.Intersect(english.Keys))
        {
            var found = Placeholders(texts[key]);
            var expected = Placeholders(english[key]);
            if (found != expected)
                errors.Add(new(file, LineOf(key), $"'{key}' has the placeholders '{found}', en.json has '{expected}'"));
        }
        return errors;
    }

    /// <summary>
    /// Sorting and removing repeats lets a translation reorder or repeat placeholders: "{1} of {0},
    /// {1}" gives "{0} {1}".
    /// </summary>
    static string Placeholders(string text) =>
        string.Join(" ", Placeholder.Matches(text).Select(m => m.Value).Distinct().Order(StringComparer.Ordinal));
}
