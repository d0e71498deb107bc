using System.Globalization;

namespace ContentBuilder.Sounds;

/// <summary>The key=value words of a recipe line; of two equal keys the later counts.</summary>
sealed class RecipeOptions
{
    readonly Dictionary<string, double> values = [];

    public RecipeOptions(IEnumerable<string> words)
    {
        foreach (var word in words)
        {
            var (key, value) = word.Split('=') is [var k, var v] ? (k, v) : (word, "");
            if (!double.TryParse(value, CultureInfo.InvariantCulture, out var number))
                throw new FormatException($"'{word}' gives no number");
            values[key] = number;
        }
    }

    public double Take(string key, double otherwise) => values.Remove(key, out var value) ? value : otherwise;

    /// <summary>A misspelt key would otherwise silently change nothing.</summary>
    public void RequireAllTaken()
    {
        if (values.Count > 0)
            throw new FormatException($"Unknown option {string.Join(", ", values.Keys)}");
    }
}
