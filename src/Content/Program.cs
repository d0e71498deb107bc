/*
 * Brings the output folder up to date from the project root and reports through its exit code: 0
 * when all went well, 1 for wrong arguments or content errors. The kinds in the first list run in
 * parallel, each skipping itself if its inputs hash to the stamp it left last time. The bundle
 * step runs after them because it reads the stamps and the parts folder that they write. A lock on
 * the output is held from before the first step until the process ends.
 */
using Content;
using Content.Bundles;
using Content.Skeletons;
using Content.Sounds;
using Content.Sprites;
using Content.Tables;
using Content.Texts;

if (args is not [var root, var output])
{
    Console.Error.WriteLine("Usage: Content PROJECT-ROOT OUTPUT");
    return 1;
}

BuildStep[] kinds =
[
    new(
        "parts/Art/Audio",
        ["content/sounds", "src/Content/Sounds", "src/Engine/Sounds/Sound.cs", "src/Engine/Sounds/WavWriter.cs"],
        SoundBuilder.Build
    ),
    new(
        "skeletons",
        ["content/skeletons", "content/sprites", "src/Content/Skeletons", "src/Engine/Timing"],
        (source, folder) => SkeletonBuilder.Build(source, Path.Combine(root, "content/sprites"), folder)
    ),
    new("sprites", ["content/sprites", "src/Content/Sprites", "src/Engine/Drawing/Atlas.cs"], AtlasBuilder.Build),
    new(
        "tables",
        ["content/tables", "content/texts/en.json", "src/Content/Tables", "src/Game/Foundation/Config"],
        (source, folder) => TableBuilder.Build(source, Path.Combine(root, "content/texts/en.json"), folder)
    ),
    new("texts", ["content/texts", "src/Content/Texts"], TextBuilder.Build),
];
// The stamps serve as inputs of the bundle step, so a part that was made from changed inputs also
// changes the bundle's hash. The stamp of parts/Art/Audio is parts.Art.Audio.stamp.
var parts = kinds.Where(static kind => kind.Name.StartsWith("parts/")).Select(kind => kind.StampPath(output));
BuildStep bundles = new(
    "gameresources",
    [
        "content/bundles",
        "content/sprites",
        "src/Content/Bundles",
        "src/Content/Sprites",
        "src/Engine/Storage/BundleFile.cs",
        .. parts,
    ],
    (source, folder) =>
        BundleBuilder.Build(Path.Combine(root, "content/sprites"), folder, source, Path.Combine(output, "parts"))
);

// The lock file lies in this folder, so the folder has to exist first.
Directory.CreateDirectory(output);

// Two builds at once, say for debug and release, share the output.
using var busy = BuildLock.Acquire(Path.Combine(output, "busy"));
var errors = kinds.AsParallel().SelectMany(Refresh).ToList();
// A step that fails has already deleted its stamp, which the bundle step would need for its hash,
// so bundles wait for a run without errors.
if (errors.Count == 0)
    errors = Refresh(bundles);
foreach (var error in errors)
    Console.WriteLine(error);
return errors.Count == 0 ? 0 : 1;

List<Exception> Refresh(BuildStep kind)
{
    try
    {
        kind.RunIfChanged(root, output);
        return [];
    }
    catch (AggregateException several)
    {
        // Parallel steps wrap their errors, possibly in several layers; flattening gives one
        // printed line for each.
        return [.. several.Flatten().InnerExceptions];
    }
    catch (ContentException one)
    {
        return [one];
    }
}
