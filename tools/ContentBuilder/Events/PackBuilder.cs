/*
 * Turns each event folder into a zip of bundles with a manifest inside, and a small JSON file with
 * the event's type and version. BuildPack checks the type and levels first, then packs the files
 * of the subfolders, adds the translated terms and hashes the finished zip for the version. Events
 * are built in parallel and share one AssetReader and one EventLevels, which hold only data loaded
 * at construction.
 */
using System.Security.Cryptography;
using System.Text.Json;
using ContentBuilder.Bundles;

namespace ContentBuilder.Events;

/// <summary>
/// Makes each folder of <c>content/events</c> a pack: NAME.zip, and NAME.json for its entry in the server's manifest.
/// A folder under <c>Texture</c> becomes one bundle, any other file a bundle by itself. No event's id is inside, so
/// one archive serves every run of the event.
/// </summary>
sealed class PackBuilder(string spritesFolder, string textsFolder, string tablesFolder)
{
    const string Description = "event.json";
    const string Texts = "texts.json";

    readonly AssetReader reader = new(spritesFolder);
    readonly EventLevels levels = new(tablesFolder);

    sealed record Language(string Code);

    sealed record Event(string Type);

    /// <summary>
    /// The faults of several events can arrive together in one AggregateException, which
    /// ContentPipeline takes apart.
    /// </summary>
    public void Build(string source, string output) =>
        Directory.GetDirectories(source).AsParallel().ForAll(folder => BuildPack(folder, output));

    void BuildPack(string folder, string output)
    {
        // JsonFile reads with the Web options, so "type" in the file fills Type.
        var type = JsonFile.Read<Event>(Path.Combine(folder, Description)).Type;
        if (type is not ("Climbing" or "Plating"))
            throw new ContentException(Path.Combine(folder, Description), 1, "The type is Climbing or Plating");
        levels.Check(Path.Combine(folder, "Config"), isClimb: type == "Climbing");
        var bundles = Bundles(folder);
        // Files gives the size of each bundle in bytes and does not list the manifest itself. Deps
        // stays empty, because the Pictures of the assets are not looked up here.
        var manifest = new
        {
            Files = bundles.ToDictionary(static bundle => bundle.Name, static bundle => bundle.Bytes.Length),
            Deps = new { },
            Terms = Terms(Path.Combine(folder, Texts)),
        };

        var pack = Path.Combine(output, Path.GetFileName(folder));
        BundleFile.Write(
            pack + ".zip",
            [.. bundles, ("ResManifest.json", JsonSerializer.SerializeToUtf8Bytes(manifest))]
        );
        // The game only asks whether two versions are equal, so a hash serves and nobody has to count.
        var version = BitConverter.ToInt32(SHA256.HashData(File.ReadAllBytes(pack + ".zip"))) & int.MaxValue;
        // Comes last, because the version is taken from the finished zip. The mask above clears
        // the sign bit, so the version is never negative.
        File.WriteAllText(pack + ".json", JsonSerializer.Serialize(new { Type = type, Version = version }));
    }

    /// <summary>
    /// Only subfolders are searched, which keeps event.json and texts.json out of the bundles.
    /// Sorting before grouping fixes the order of the bundles and of the files in them, on which
    /// the hash depends.
    /// </summary>
    List<(string Name, byte[] Bytes)> Bundles(string folder) =>
        [
            .. Directory
                .GetDirectories(folder)
                .SelectMany(static part => Directory.GetFiles(part, "*", SearchOption.AllDirectories))
                .Order(StringComparer.Ordinal)
                .GroupBy(file => BundleOf(Path.GetRelativePath(folder, file).Replace('\\', '/').ToLowerInvariant()))
                .Select(files => (files.Key, Pack(files))),
        ];

    /// <summary>
    /// "texture/main/icon.png" goes into "texture/main.ab", and "config/levels/a1.level" into
    /// "config/levels/a1.ab". Outside of texture, files that differ only in their extension share a
    /// bundle.
    /// </summary>
    static string BundleOf(string file) =>
        file[..file.LastIndexOf(file.StartsWith("texture/", StringComparison.Ordinal) ? '/' : '.')] + ".ab";

    byte[] Pack(IEnumerable<string> files)
    {
        // The result is dropped: this only makes a table with broken JSON fail the build with its
        // line. The bytes are packed as authored.
        foreach (var table in files.Where(static file => Path.GetExtension(file) == ".json"))
            JsonFile.Read<JsonElement>(table);
        // AsOrdered keeps the assets in the order of the files although they are read in parallel.
        var assets = files.AsParallel().AsOrdered().SelectMany(AssetsOf);
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, assets.Select(static asset => (asset.Name, asset.Bytes)));
        return bundle.ToArray();
    }

    /// <summary>
    /// A map is stored as JSON under the name of its file. Reading it here also checks maps that no
    /// level table names.
    /// </summary>
    IEnumerable<Asset> AssetsOf(string file) =>
        Path.GetExtension(file) == LevelPicture.Extension
            ?
            [
                new(
                    file,
                    Path.GetFileNameWithoutExtension(file).ToLowerInvariant() + ".json",
                    levels.Read(file).ToJson()
                ),
            ]
            : reader.Read(file);

    /// <summary>The file gives each term's texts by language code; the pack lists them in the app's order.</summary>
    List<object> Terms(string file)
    {
        // The position in Languages is what links a text to its language, so each term needs a
        // text for each code in the list. A code that the list lacks is ignored. The items are
        // typed as object, for which the serializer goes by the runtime type and so writes the
        // anonymous members.
        var languages = JsonFile.Read<Language[]>(Path.Combine(textsFolder, "languages.json"));
        return
        [
            .. JsonFile
                .Read<Dictionary<string, Dictionary<string, string>>>(file)
                .Select(term => new
                {
                    Term = term.Key,
                    TermType = 0,
                    Description = "",
                    Languages = Array.ConvertAll(
                        languages,
                        language =>
                            term.Value.GetValueOrDefault(language.Code)
                            ?? throw new ContentException(file, term.Key, $"The text in '{language.Code}' is missing")
                    ),
                    Flags = new int[languages.Length],
                }),
        ];
    }
}
