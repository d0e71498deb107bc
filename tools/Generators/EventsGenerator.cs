/*
 * Turns a file named events.txt into C# structs. Generate parses it through EventCatalogue, then
 * either reports the faults as build errors or passes each event to Write. Write builds its
 * per-key sections by giving Lines a function from key to text. Type, AddPair and Vocabulary must
 * agree that a key with Words is wrapped in a nested struct and one without is a plain value.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Generates a struct for each analytics event, with a field for each key and its known values.</summary>
[Generator]
public sealed class EventsGenerator : IIncrementalGenerator
{
    static readonly DiagnosticDescriptor fault = new(
        "EVENTS",
        "Analytics catalogue",
        "{0}",
        "Content",
        DiagnosticSeverity.Error,
        true
    );

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context.AdditionalTextsProvider.Where(static file => Path.GetFileName(file.Path) == "events.txt");
        context.RegisterSourceOutput(files, Generate);
    }

    static void Generate(SourceProductionContext output, AdditionalText file)
    {
        var text = file.GetText(output.CancellationToken)!;
        var catalogue = new EventCatalogue(text.ToString());
        foreach (var (line, message) in catalogue.Faults)
        {
            // The fault's line is an index from zero into the text's lines.
            var span = text.Lines[line].Span;
            var location = Location.Create(file.Path, span, text.Lines.GetLinePositionSpan(span));
            output.ReportDiagnostic(Diagnostic.Create(fault, location, message));
        }
        // One fault holds back all the structs, so code that uses them also fails to compile until
        // the catalogue is mended.
        if (catalogue.Faults.Count > 0)
            return;
        foreach (var e in catalogue.Events)
            output.AddSource($"{EventCatalogue.Pascal(e.Name)}.g.cs", Write(e));
    }

    /// <summary>
    /// The leading true lets each AddPair line start with &amp;, and an event without keys still
    /// compiles. As &amp; does not short-circuit, later pairs are still added after one returns
    /// false. Inserted lines carry their own indentation.
    /// </summary>
    static string Write(EventCatalogue.Event e) =>
        $$"""
            #nullable enable
            namespace Game.Analytics.Catalogue;

            public struct {{EventCatalogue.Pascal(e.Name)}} : IAnalyticsBundle
            {
            {{Lines(e, static k => $"    public {Type(k)} {EventCatalogue.Pascal(k.Name)};")}}

                public readonly string Name => "{{e.Name}}";

                public readonly bool MakeTransaction(long tid) => true
            {{Lines(e, AddPair)}};
            {{Lines(e, static k => k.Words == null ? "" : Vocabulary(k))}}
            }
            """;

    static string AddPair(EventCatalogue.Key key)
    {
        var value = EventCatalogue.Pascal(key.Name) + (key.Words == null ? "" : ".Value");
        return $"        & GameAnalytics.AddEventPair{(key.Number ? "Int" : "String")}(tid, \"{key.Name}\", {value})";
    }

    /// <summary>
    /// The word 3 of a number key gives new(3); the word easy of a text key gives new("easy").
    /// </summary>
    static string KnownValue(EventCatalogue.Key key, string word, string member) =>
        $"        public static readonly {Type(key)} {member} = new({(key.Number ? word : $"\"{word}\"")});";

    /// <summary>
    /// Dropping empty results keeps keys without words from leaving blank lines.
    /// </summary>
    static string Lines(EventCatalogue.Event e, System.Func<EventCatalogue.Key, string> line) =>
        string.Join("\n", e.Keys.Select(line).Where(static l => l != ""));

    static string ValueType(EventCatalogue.Key key) => key.Number ? "int" : "string?";

    /// <summary>
    /// The suffix keeps the nested type's name apart from the field's, which C# requires within one
    /// struct.
    /// </summary>
    static string Type(EventCatalogue.Key key) =>
        key.Words == null ? ValueType(key) : EventCatalogue.Pascal(key.Name) + "Enum";

    /// <summary>
    /// Needs a key with Words. The implicit conversion lets callers also assign values outside the
    /// known ones.
    /// </summary>
    static string Vocabulary(EventCatalogue.Key key) =>
        $$"""

                public struct {{Type(key)}}({{ValueType(key)}} value)
                {
                    public {{ValueType(key)}} Value { get; set; } = value;
                    public static implicit operator {{Type(key)}}({{ValueType(key)}} value) => new(value);
            {{string.Join("\n", key.Words.Select(w => KnownValue(key, w.word, w.member)))}}
                }
            """;
}
