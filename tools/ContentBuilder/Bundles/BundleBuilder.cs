using System.Text.Json;

namespace ContentBuilder.Bundles;

/// <summary>
/// Packs each folder into a bundle of the same name: the files in <c>NoAtlas/Trophy</c> become
/// <c>noatlas/trophy.ab</c>. The main bundle holds the manifest of their dependencies.
/// </summary>
static class BundleBuilder
{
    const string MainBundle = "gameresources";
    const string Manifest = "assetbundlemanifest.json";
    const string Extension = ".ab";

    /// <summary>A folder that is in several trees becomes one bundle.</summary>
    public static void Build(string sprites, string output, params string[] trees)
    {
        var reader = new AssetReader(sprites);
        var bundles = trees
            .SelectMany(
                static tree => Directory.GetFiles(tree, "*", SearchOption.AllDirectories),
                static (tree, file) => (tree, file)
            )
            .GroupBy(
                static f => NameOf(Path.GetRelativePath(f.tree, Path.GetDirectoryName(f.file)!)),
                static f => f.file
            )
            .AsParallel()
            .ToDictionary(
                static folder => folder.Key,
                folder => folder.Order(StringComparer.Ordinal).SelectMany(reader.Read).ToList()
            );
        bundles
            .AsParallel()
            .ForAll(bundle =>
                BundleFile.Write(Path.Combine(output, bundle.Key), bundle.Value.Select(static a => (a.Name, a.Bytes)))
            );

        var direct = bundles.ToDictionary(
            static b => b.Key,
            b =>
                b.Value.SelectMany(asset => asset.Pictures.Select(picture => BundleOf(picture, asset, bundles)))
                    .ToHashSet()
        );
        var manifest = direct
            .Where(static d => d.Value.Count > 0)
            .ToDictionary(static d => d.Key, d => AllDependencies(d.Key, direct));
        if (manifest.FirstOrDefault(static m => m.Value.Contains(m.Key)) is { Key: { } circle })
            throw new ContentException(
                bundles[circle][0].File,
                "the whole folder",
                $"It needs {string.Join(", ", manifest[circle])}, which need it again"
            );
        BundleFile.Write(Path.Combine(output, MainBundle), [(Manifest, JsonSerializer.SerializeToUtf8Bytes(manifest))]);
    }

    static string BundleOf(string picture, Asset shownBy, Dictionary<string, List<Asset>> bundles)
    {
        var bundle = NameOf(Path.GetDirectoryName(picture)!);
        var name = Path.GetFileName(picture).ToLowerInvariant();
        return
            bundles
                .GetValueOrDefault(bundle)
                ?.Exists(asset => asset.Name == name + ".png" || asset.Name == name + ".sprite") == true
            ? bundle
            : throw new ContentException(shownBy.File, 1, $"There is no picture '{picture}'");
    }

    static string NameOf(string folder) => folder.Replace('\\', '/').ToLowerInvariant() + Extension;

    /// <summary>Returns the bundle's direct and indirect dependencies.</summary>
    static string[] AllDependencies(string bundle, Dictionary<string, HashSet<string>> direct)
    {
        var needs = new List<string>(direct[bundle]);
        for (var i = 0; i < needs.Count; i++)
            needs.AddRange(direct[needs[i]].Except(needs));
        return [.. needs];
    }
}
