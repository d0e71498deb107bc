/*
 * Picks the key and text pairs out of en.json with a regex and writes a property for each. The
 * English text only becomes the property's summary; the property itself looks its key up in the
 * running app's Terms on each read.
 */
using System.Security;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Generators;

/// <summary>
/// Generates a property of <c>Game.TextString</c> for each term of the English table, which returns the text in the
/// running game's language.
/// </summary>
[Generator]
public sealed class TextsGenerator : IIncrementalGenerator
{
    /// <summary>
    /// An escaped character is consumed as a pair, so \" does not end a string. Only string values
    /// match.
    /// </summary>
    static readonly Regex term = new(@"""((?:[^""\\]|\\.)*)""\s*:\s*""((?:[^""\\]|\\.)*)""");

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var english = context
            .AdditionalTextsProvider.Where(static file => Path.GetFileName(file.Path) == "en.json")
            .Select(static (file, stop) => file.GetText(stop)?.ToString() ?? "");
        context.RegisterSourceOutput(
            english,
            static (output, json) => output.AddSource("TextString.g.cs", Write(json))
        );
    }

    static string Write(string json)
    {
        var code = new StringBuilder(
            """
            namespace Game;

            /// <summary>The texts of the game in the language that it is played in.</summary>
            public static class TextString
            {

            """
        );
        foreach (Match match in term.Matches(json))
        {
            var key = match.Groups[1].Value;
            var text = Regex.Unescape(match.Groups[2].Value);
            // A line break would end the /// comment and spill text into the code, hence the
            // space.
            code.Append($"    /// <summary>{SecurityElement.Escape(text).Replace("\n", " ")}</summary>\n")
                .Append($"    public static string {NameOf(key)} => Engine.App.Current.Terms[\"{key}\"];\n");
        }
        return code.Append("}\n").ToString();
    }

    /// <summary>
    /// The key menu.play becomes menu_play, and the reserved word new becomes new_. Keys must stay
    /// distinct after this.
    /// </summary>
    static string NameOf(string key)
    {
        var name = new string([.. key.Select(c => char.IsLetterOrDigit(c) ? c : '_')]);
        return SyntaxFacts.GetKeywordKind(name) == SyntaxKind.None ? name : name + "_";
    }
}
