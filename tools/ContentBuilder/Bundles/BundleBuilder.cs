/*
 * Groups the files of all trees by their relative folder, reads the groups in parallel, writes one
 * bundle for each and then a manifest of which bundles need which others. Dependencies come from
 * the pictures that assets name; each must exist in some bundle, and no bundle may need itself,
 * directly or through others. The manifest is written last, so a missing picture or a cycle fails
 * the build after the bundles are on disk.
 */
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
        // The path is taken relative to its own tree, so Art/Audio in two trees gives the same
        // key, "art/audio.ab", and the files of both are merged.
        var folders =
            from tree in trees
            from file in Directory.GetFiles(tree, "*", SearchOption.AllDirectories)
            group file by NameOf(Path.GetRelativePath(tree, Path.GetDirectoryName(file)!));
        var bundles = folders.AsParallel().ToDictionary(static folder => folder.Key, ReadAssets);
        // Starts only when the dictionary is complete, so the threads that write only read from
        // it.
        bundles.Keys.AsParallel().ForAll(Write);
        WriteManifest(bundles, output);

        // Ordinal order makes the order of assets independent of how the file system lists the
        // files.
        List<Asset> ReadAssets(IEnumerable<string> files) =>
            [.. files.Order(StringComparer.Ordinal).SelectMany(reader.Read)];

        void Write(string name) =>
            BundleFile.Write(Path.Combine(output, name), bundles[name].Select(static a => (a.Name, a.Bytes)));
    }

    static void WriteManifest(Dictionary<string, List<Asset>> bundles, string output)
    {
        // Has an entry for each bundle, even an empty one, so that AllDependencies can look up
        // whatever it meets.
        var direct = bundles.Keys.ToDictionary(static name => name, name => DirectDependencies(name, bundles));
        var manifest = direct
            .Where(static d => d.Value.Count > 0)
            .ToDictionary(static d => d.Key, d => AllDependencies(d.Key, direct));
        // A bundle in its own list closes a cycle: if a needs b and b needs a, the list of a
        // becomes [b, a]. When there is none, FirstOrDefault gives a pair with a null key, which
        // the pattern rejects.
        if (manifest.FirstOrDefault(static m => m.Value.Contains(m.Key)) is { Key: { } cyclic })
            throw new ContentException(
                bundles[cyclic][0].File,
                "the whole folder",
                $"It needs {string.Join(", ", manifest[cyclic])}, which need it again"
            );
        BundleFile.Write(Path.Combine(output, MainBundle), [(Manifest, JsonSerializer.SerializeToUtf8Bytes(manifest))]);
    }

    static HashSet<string> DirectDependencies(string bundle, Dictionary<string, List<Asset>> bundles) =>
        [.. bundles[bundle].SelectMany(asset => asset.Pictures.Select(picture => BundleOf(picture, asset, bundles)))];

    static string BundleOf(string picture, Asset shownBy, Dictionary<string, List<Asset>> bundles)
    {
        // The last part of the path is the picture and the rest its folder: "NoAtlas/Trophy/Cup"
        // looks in "noatlas/trophy.ab" for "cup.png" or "cup.sprite".
        var bundle = NameOf(Path.GetDirectoryName(picture)!);
        var name = Path.GetFileName(picture).ToLowerInvariant();
        var assets = bundles.GetValueOrDefault(bundle, []);
        return assets.Exists(asset => asset.Name == name + ".png" || asset.Name == name + ".sprite")
            ? bundle
            : throw new ContentException(shownBy.File, 1, $"There is no picture '{picture}'");
    }

    static string NameOf(string folder) => folder.Replace('\\', '/').ToLowerInvariant() + Extension;

    /// <summary>Returns the bundle's direct and indirect dependencies.</summary>
    static string[] AllDependencies(string bundle, Dictionary<string, HashSet<string>> direct)
    {
        // The list grows while the loop walks it, until no new names turn up. Except reads the
        // whole list before it yields its first name, so AddRange can append to that same list,
        // and a name already there is not added again, which ends the loop even in a cycle.
        var needs = new List<string>(direct[bundle]);
        for (var i = 0; i < needs.Count; i++)
            needs.AddRange(direct[needs[i]].Except(needs));
        return [.. needs];
    }
}
