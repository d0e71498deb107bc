/*
 * Maps each authored file, by its extension, to one or more named assets with their bytes, and
 * rejects content that could not be used in a bundle. Read picks the reader; aliases are checked
 * against the sprite names loaded at construction, and templates also report the pictures they
 * show. BundleBuilder turns those pictures into dependencies between bundles. Mistakes surface as
 * ContentException with the file and line.
 */
using System.Text;
using System.Text.Json;
using ContentBuilder.Sprites;

namespace ContentBuilder.Bundles;

/// <summary>Turns an authored file into the assets that stand for it in a bundle.</summary>
sealed class AssetReader(string spritesFolder)
{
    /// <summary>
    /// Filled once and only looked up afterwards, because the builders call Read from several
    /// threads.
    /// </summary>
    readonly HashSet<string> sprites = SpriteFiles.Names(spritesFolder);

    /// <summary>
    /// The match is case-sensitive, so a file ending in ".PNG" is refused.
    /// </summary>
    public IEnumerable<Asset> Read(string file) =>
        Path.GetExtension(file) switch
        {
            ".sprites" => ReadSpriteAliases(file),
            ".svg" => ReadSvg(file),
            ".template" => [ReadTemplate(file)],
            ".json" or ".txt" or ".bytes" or ".png" or ".wav" => [new(file, NameOf(file), File.ReadAllBytes(file))],
            var other => throw new ContentException(file, 1, $"A bundle takes no '{other}' files"),
        };

    static string NameOf(string file, string suffix = "") =>
        (suffix == "" ? Path.GetFileName(file) : Path.GetFileNameWithoutExtension(file) + suffix).ToLowerInvariant();

    /// <summary>Each line of the file gives an alias to a sprite of the game's own atlas.</summary>
    IEnumerable<Asset> ReadSpriteAliases(string file)
    {
        foreach (var (i, line) in File.ReadLines(file).Index())
        {
            // A blank line splits into no parts, so it is an error too.
            if (line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [var name, var sprite])
                throw new ContentException(file, i + 1, "A line has a name and a sprite");
            if (!sprites.Contains(sprite))
                throw new ContentException(file, i + 1, $"There is no sprite '{sprite}'");
            // Only the alias is lowered. The sprite keeps its case, as it was matched exactly
            // against the names above.
            yield return new(file, name.ToLowerInvariant() + ".sprite", Encoding.UTF8.GetBytes(sprite));
        }
    }

    static IEnumerable<Asset> ReadSvg(string file)
    {
        var svg = SvgImage.Read(file);
        // One drawing gives two assets, rendered at scale 1 and at scale 2.
        return [new(file, NameOf(file, ".png"), svg.ToPng(1)), new(file, NameOf(file, "@2.png"), svg.ToPng(2))];
    }

    static Asset ReadTemplate(string file)
    {
        var bytes = File.ReadAllBytes(file);
        try
        {
            // Parsed only to check it and to find its pictures; the asset keeps the bytes as they
            // were authored.
            var template = JsonSerializer.Deserialize<JsonElement>(bytes);
            if (!template.TryGetProperty("builder", out _))
                throw new ContentException(file, 1, "A template names its \"builder\"");
            // A string counts as a picture when it has a slash: "noatlas/trophy/cup" does, "Title"
            // does not.
            var pictures = template.TryGetProperty("values", out var values)
                ? StringsIn(values).Where(static text => text.Contains('/'))
                : [];
            return new(file, NameOf(file), bytes, [.. pictures]);
        }
        catch (JsonException e)
        {
            throw new ContentException(file, e);
        }
    }

    /// <summary>
    /// Goes down through objects and arrays to any depth. Member names are not returned, and
    /// numbers, booleans and nulls give nothing.
    /// </summary>
    static IEnumerable<string> StringsIn(JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.String => [value.GetString()!],
            JsonValueKind.Object => value.EnumerateObject().SelectMany(static member => StringsIn(member.Value)),
            JsonValueKind.Array => value.EnumerateArray().SelectMany(StringsIn),
            _ => [],
        };
}
