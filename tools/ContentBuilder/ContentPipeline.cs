/*
 * Defines which inputs feed which content builder, and runs the steps under a lock on the output
 * folder. Run first runs the independent steps in parallel, collecting the errors of all of them,
 * and goes on to the bundles only if there were none. Each BuildStep compares a hash of its inputs
 * with its stamp, so whatever a builder reads has to be listed as an input, or a change to it goes
 * unnoticed.
 */
using ContentBuilder.Bundles;
using ContentBuilder.Events;
using ContentBuilder.Skeletons;
using ContentBuilder.Sounds;
using ContentBuilder.Sprites;
using ContentBuilder.Tables;
using ContentBuilder.Texts;

namespace ContentBuilder;

/// <summary>Runs the build steps in parallel, and then packs the bundles from their output.</summary>
sealed class ContentPipeline(string root, string output)
{
    /// <summary>
    /// The builders' own source is hashed along with the content, so that a change to the code
    /// rebuilds what it makes.
    /// </summary>
    const string Code = "tools/ContentBuilder/";
    const string SpriteFolder = "content/sprites";
    const string EnglishTexts = "content/texts/en.json";

    /// <summary>
    /// Shared by the two steps that write bundles, events and gameresources.
    /// </summary>
    static readonly string[] BundleCode = [Code + "Bundles", Code + "Sprites", "src/Engine/Storage/BundleFile.cs"];

    /// <summary>
    /// These steps run at the same time, so none may read what another writes: tables, for example,
    /// takes the English texts from the source and not from the output of the texts step. In the
    /// lambda of events, output is that step's own folder and hides the parameter of the class.
    /// </summary>
    BuildStep[] Steps =>
        [
            new(
                "parts/Art/Audio",
                ["content/sounds", Code + "Sounds", "src/Engine/Sounds/Sound.cs", "src/Engine/Sounds/WavWriter.cs"],
                SoundBuilder.Build
            ),
            new(
                "events",
                [
                    "content/events",
                    "content/tables/block_entity.json",
                    "content/texts/languages.json",
                    Code + "Events",
                    .. BundleCode,
                ],
                (source, output) =>
                    new PackBuilder(
                        Path.Combine(root, SpriteFolder),
                        Path.Combine(root, "content/texts"),
                        Path.Combine(root, "content/tables")
                    ).Build(source, output)
            ),
            new(
                "skeletons",
                ["content/skeletons", SpriteFolder, Code + "Skeletons", "src/Engine/Timing"],
                (source, folder) => SkeletonBuilder.Build(source, Path.Combine(root, SpriteFolder), folder)
            ),
            new("sprites", [SpriteFolder, Code + "Sprites", "src/Engine/Drawing/Atlas.cs"], AtlasBuilder.Build),
            new(
                "tables",
                ["content/tables", EnglishTexts, Code + "Tables", "src/Game/Foundation/Config"],
                (source, folder) => TableBuilder.Build(source, Path.Combine(root, EnglishTexts), folder)
            ),
            new("texts", ["content/texts", Code + "Texts"], TextBuilder.Build),
        ];

    /// <summary>Runs the steps whose inputs have changed, and returns the errors found in the content.</summary>
    public List<Exception> Run()
    {
        // The lock file lies in this folder, so the folder has to exist first. The lock is held
        // until the method returns, and so covers the bundles as well.
        Directory.CreateDirectory(output);
        // Two builds at once, say for debug and release, share the output.
        using var buildLock = BuildLock.Acquire(Path.Combine(output, "lock"));
        // Run returns errors instead of throwing them, so one failed step neither stops the others
        // nor hides their errors.
        var errors = Steps.AsParallel().SelectMany(Run).ToList();
        return errors.Count > 0 ? errors : Run(BundleStep());
    }

    BuildStep BundleStep()
    {
        // Stamps stand in for the output of the parts steps. A stamp holds the hash of the step's
        // inputs, so new sounds change "parts.Art.Audio.stamp" and with it the hash of this step.
        // The stamps lie beside the parts folder and not in it, so they are not packed. They exist
        // by now, since this step is reached only after the others succeeded.
        var parts = Steps.Where(static step => step.Name.StartsWith("parts/")).Select(step => step.StampPath(output));
        return new(
            "gameresources",
            ["content/bundles", SpriteFolder, .. BundleCode, .. parts],
            (source, folder) =>
                BundleBuilder.Build(Path.Combine(root, SpriteFolder), folder, source, Path.Combine(output, "parts"))
        );
    }

    /// <summary>
    /// Parallel builders throw an AggregateException, possibly nested, which is flattened into
    /// single errors; the others throw a ContentException directly. Another kind of exception
    /// thrown by itself is not caught here.
    /// </summary>
    List<Exception> Run(BuildStep step)
    {
        try
        {
            step.RunIfChanged(root, output);
            return [];
        }
        catch (AggregateException several)
        {
            return [.. several.Flatten().InnerExceptions];
        }
        catch (ContentException one)
        {
            return [one];
        }
    }
}
