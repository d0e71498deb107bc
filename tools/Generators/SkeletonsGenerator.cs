/*
 * Lists the files of a skeletons folder at build time and writes a class with one field for each.
 * The written class loads the files again at run time from content/skeletons beside the program,
 * and each field looks itself up there by name. Both folders must therefore hold the same names,
 * or the class fails to initialise.
 */
using System.Collections.Immutable;
using System.Text;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Generates a member of <c>Game.Skeletons</c> for each skeleton: <c>bee.json</c> becomes <c>Bee</c>.
/// </summary>
[Generator]
public sealed class SkeletonsGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Only the direct parent folder counts, whatever the extension: skeletons/bee.json is
        // taken, skeletons/old/bee.json is not.
        var names = context
            .AdditionalTextsProvider.Where(static file =>
                Path.GetFileName(Path.GetDirectoryName(file.Path)) == "skeletons"
            )
            .Select(static (file, _) => Path.GetFileNameWithoutExtension(file.Path))
            .CollectIfAny();
        context.RegisterSourceOutput(names, static (output, names) => output.AddSource("Skeletons.g.cs", Write(names)));
    }

    static string Write(ImmutableArray<string> names)
    {
        // All must stay above the members, because static fields are initialised in textual order
        // and each member reads it.
        var code = new StringBuilder(
            """
            using System.Collections.Frozen;
            using System.IO;
            using System.Linq;
            using Engine.Timing.Animation;

            namespace Game;

            public static class Skeletons
            {
                /// <summary>Looks up a name that comes from data; code uses the members.</summary>
                public static readonly FrozenDictionary<string, Skeleton> All = Directory
                    .GetFiles(Path.Combine(System.AppContext.BaseDirectory, "content", "skeletons"))
                    .ToFrozenDictionary(
                        static file => Path.GetFileNameWithoutExtension(file),
                        static file => new Skeleton(File.ReadAllBytes(file), static sprite => Sprites.All[sprite]));


            """
        );
        // Ordinal order keeps the output the same whatever order the files arrive in.
        foreach (var name in names.OrderBy(static n => n, StringComparer.Ordinal))
            code.Append($"    public static readonly Skeleton {SpritesGenerator.MemberOf(name)} = All[\"{name}\"];\n");
        return code.Append("}\n").ToString();
    }
}
