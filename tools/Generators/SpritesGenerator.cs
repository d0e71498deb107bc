/*
 * Writes a class with one field for each .svg file, plus a family field for each set of numbered
 * names. Write first turns badly formed names into build errors and drops them, so that the later
 * steps can rely on the pattern. MemberOf makes the identifiers, for skeletons as well.
 */
using System.Collections.Immutable;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>
/// Generates a member of <c>Game.Sprites</c> for each picture: <c>icon-close.svg</c> becomes <c>IconClose</c>. Numbered
/// pictures can also be indexed: <c>TileClassic[3]</c>.
/// </summary>
[Generator]
public sealed class SpritesGenerator : IIncrementalGenerator
{
    /// <summary>
    /// The greedy first group leaves only the last number to the second: tile-classic-3 splits into
    /// tile-classic and 3.
    /// </summary>
    static readonly Regex numbered = new(@"^(.+)-(\d+)$");
    /// <summary>
    /// Accepts icon-close but not Icon, 3d or a--b, so a name that passes starts with a letter and
    /// has no empty word.
    /// </summary>
    static readonly Regex wellNamed = new(@"^[a-z][a-z0-9]*(-[a-z0-9]+)*$");

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var names = context
            .AdditionalTextsProvider.Where(static file => Path.GetExtension(file.Path) == ".svg")
            .Select(static (file, _) => Path.GetFileNameWithoutExtension(file.Path))
            .CollectIfAny();
        context.RegisterSourceOutput(names, static (output, names) => output.AddSource("Sprites.g.cs", Write(names)));
    }

    static string Write(ImmutableArray<string> names)
    {
        var code = new StringBuilder(
            """
            using Engine.Drawing;

            namespace Game;

            public static class Sprites
            {
                /// <summary>Looks up a name that comes from data; code uses the members.</summary>
                public static readonly Atlas All =
                    new(System.IO.Path.Combine(System.AppContext.BaseDirectory, "content", "sprites"));


            """
        );
        // Each directive needs its own line; it makes the build fail with the file's name in the
        // message.
        foreach (var odd in names.Where(static n => !wellNamed.IsMatch(n)))
            code.Append(
                $"#error content/sprites/{odd}.svg: use only lower-case letters, digits and hyphens in its name\n"
            );
        names = names.RemoveAll(static n => !wellNamed.IsMatch(n));
        foreach (var name in names.OrderBy(static n => n, StringComparer.Ordinal))
            code.Append($"    public static readonly Sprite {MemberOf(name)} = All[\"{name}\"];\n");
        var families = names
            .Select(static n => numbered.Match(n))
            .Where(static m => m.Success)
            .GroupBy(static m => m.Groups[1].Value, static m => int.Parse(m.Groups[2].Value));
        // Families come after the single sprites, since their initialisers read those fields.
        foreach (var family in families)
        {
            // Sorting by number puts 10 after 9. Numbers 1, 2 and 10 of tile-classic give new(1,
            // TileClassic1, TileClassic2, TileClassic10), the lowest number coming first.
            var members = string.Join(", ", family.OrderBy(static n => n).Select(n => MemberOf($"{family.Key}-{n}")));
            code.Append(
                $"    public static readonly SpriteFamily {MemberOf(family.Key)} = new({family.Min()}, {members});\n"
            );
        }
        return code.Append("}\n").ToString();
    }

    /// <summary>
    /// Needs a character in each word between hyphens, as it reads word[0].
    /// </summary>
    internal static string MemberOf(string name) =>
        string.Concat(name.Split('-').Select(static word => char.ToUpperInvariant(word[0]) + word.Substring(1)));
}
