/*
 * Writes the source of a partial class with a table of codings, and a Create and an Encode method
 * for each type that bears the attribute. Code makes the text for one type, and Initialize joins
 * the texts into a single source file. Read and Write both take the method name from KindOf and
 * the index from the order of FieldsOf, so decoder and encoder agree on the position and kind of a
 * field.
 */
using Microsoft.CodeAnalysis;

namespace Generators;

/// <summary>Generates the encoder and decoder of every class with [ConfigBin] from its fields.</summary>
[Generator]
public sealed class ConfigCodecGenerator : IIncrementalGenerator
{
    /// <summary>
    /// Used both to find the attribute and as the namespace of the generated class, whose other
    /// partial declarations must lie there too.
    /// </summary>
    const string Namespace = "Game.Foundation.Config";

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        // Code returns strings instead of symbols. Strings compare by value, so an unchanged row
        // can be recognised between runs, and no old compilation is kept alive by the pipeline.
        var rows = context
            .SyntaxProvider.ForAttributeWithMetadataName(
                Namespace + ".ConfigBinAttribute",
                (_, _) => true,
                (row, _) => Code((INamedTypeSymbol)row.TargetSymbol)
            )
            .CollectIfAny();
        context.RegisterSourceOutput(
            rows,
            (output, all) =>
                output.AddSource(
                    "ConfigBinCoding.g.cs",
                    $$"""
                    #nullable enable
                    using {{Namespace}}.Codec;

                    namespace {{Namespace}};

                    static partial class ConfigBinCoding
                    {
                        static readonly Coding[] codings =
                        [
                    {{string.Join("\n", all.Select(row => row.Entry))}}
                        ];

                    {{string.Join("\n", all.Select(row => row.Methods))}}
                    }
                    """
                )
        );
    }

    static (string Entry, string Methods) Code(INamedTypeSymbol row)
    {
        // The index is given after static and excluded fields are dropped. Own fields a and b with
        // an inherited id get 0, 1 and 2, so inserting or moving a field renumbers those behind it
        // and changes the format. The @ allows field names that are C# keywords.
        var fields = FieldsOf(row)
            .Select((field, index) => (Name: "@" + field.Name, Index: index, field.Type))
            .ToList();
        var creations = fields.Select(f => $"        {f.Name} = {Read(f.Type, f.Index)},");
        var puts = fields.Select(f => $"        {Write(f.Type, f.Index, $"row.{f.Name}")};");
        // Nested builds the same Create and Encode names for fields that hold another row, so a
        // change of the naming pattern must be made in both places.
        return (
            $"        new(typeof({row}), new PackCreator<{row}>(Create{row.Name}), Encode{row.Name}),",
            $$"""
                static {{row}} Create{{row.Name}}(PackDecoder fields) => new()
                {
            {{string.Join("\n", creations)}}
                };

                static void Encode{{row.Name}}(object record, PackEncoder fields)
                {
                    var row = ({{row}})record;
            {{string.Join("\n", puts)}}
                }

            """
        );
    }

    /// <summary>
    /// An enum Color at index 2 gives "(Color)fields.GetInt(2)!", with the type's full name in the
    /// cast, and a class Foo at index 3 gives "fields.GetPackable(3, CreateFoo)!".
    /// </summary>
    static string Read(ITypeSymbol type, int index)
    {
        var cast = type.TypeKind == TypeKind.Enum ? $"({type})" : "";
        return $"{cast}fields.Get{KindOf(type)}({index}{Nested(type, "Create")})!";
    }

    /// <summary>
    /// Mirrors Read: an enum is cast to int before it is put, and a nested row passes its Encode
    /// method as the last argument.
    /// </summary>
    static string Write(ITypeSymbol type, int index, string value)
    {
        var cast = type.TypeKind == TypeKind.Enum ? "(int)" : "";
        return $"fields.Put{KindOf(type)}({index}, {cast}{value}{Nested(type, "Encode")})";
    }

    // The file format numbers a class's own fields before the inherited ones.
    static IEnumerable<IFieldSymbol> FieldsOf(INamedTypeSymbol? type) =>
        type == null
            ? []
            : type.GetMembers()
                .OfType<IFieldSymbol>()
                .Where(field =>
                    !field.IsStatic && !field.GetAttributes().Any(a => a.AttributeClass?.Name == "NonPackAttribute")
                )
                .Concat(FieldsOf(type.BaseType));

    /// <summary>
    /// The result is the tail of a Get or Put method name, built from the inside out: int[] gives
    /// IntArray and a List of strings StringList. Whatever has no arm falls through to Packable, so
    /// a new primitive needs an arm here and methods of that name in the decoder and encoder.
    /// </summary>
    static string KindOf(ITypeSymbol type) =>
        type switch
        {
            { TypeKind: TypeKind.Enum } => "Int",
            { SpecialType: SpecialType.System_Int32 } => "Int",
            { SpecialType: SpecialType.System_Single } => "Float",
            { SpecialType: SpecialType.System_Boolean } => "Boolean",
            { SpecialType: SpecialType.System_String } => "String",
            IArrayTypeSymbol array => KindOf(array.ElementType) + "Array",
            INamedTypeSymbol { Name: "List" } list => KindOf(list.TypeArguments[0]) + "List",
            _ => "Packable",
        };

    /// <summary>
    /// An array is judged by its element: Foo[] adds ", CreateFoo" just as Foo does, while int[]
    /// adds nothing.
    /// </summary>
    static string Nested(ITypeSymbol type, string method)
    {
        var record = type is IArrayTypeSymbol array ? array.ElementType : type;
        return KindOf(record) == "Packable" ? $", {method}{record.Name}" : "";
    }
}
