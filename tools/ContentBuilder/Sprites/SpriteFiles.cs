namespace ContentBuilder.Sprites;

/// <summary>The authored sprites. A sprite is named by its file alone, whichever folder it lies in.</summary>
static class SpriteFiles
{
    public static IEnumerable<string> In(string folder) =>
        Directory.GetFiles(folder, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    public static HashSet<string> Names(string folder) =>
        [.. In(folder).Select(static file => Path.GetFileNameWithoutExtension(file))];
}
