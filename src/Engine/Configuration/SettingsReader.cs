/*
 * Reads the embedded JSON defaults and lays overrides over them, either one NAME=VALUE assignment
 * or a whole JSON file. Both ways end in Set, which edits a JSON tree of the current settings, so
 * the valid names and value kinds come from the settings themselves. No state is kept between
 * calls: each method returns the resulting settings, which the caller passes to the next, and a
 * later override wins. Malformed input surfaces as a FormatException.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Engine.Web;

namespace Engine.Configuration;

/// <summary>Lays overrides over settings. No message repeats a value, because it may be a secret.</summary>
static class SettingsReader
{
    /// <summary>
    /// Used for the defaults, for files and for the round trip in Set. The camel-case policy is
    /// what makes names such as "device.dotsPerInch" match in Rules and in overrides.
    /// </summary>
    static readonly JsonSerializerOptions Format = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        AllowDuplicateProperties = false,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>
    /// Set matches these names as prefixes, so the rule for "device.safeArea" also runs when a
    /// value below it, with a longer dotted name, is set.
    /// </summary>
    static readonly (string Name, Func<Settings, bool> Holds, string Expected)[] Rules =
    [
        ("server.address", s => IsAddress(s.Server.Address), WebAddress.Rule),
        ("server.fileHost", s => IsAddress(s.Server.FileHost), WebAddress.Rule),
        ("server.storeHost", s => IsAddress(s.Server.StoreHost), WebAddress.Rule),
        ("device.country", s => IsCountry(s.Device.Country), "two capital letters, or empty"),
        ("device.systemLevel", s => s.Device.SystemLevel > 0, "above 0"),
        ("device.dotsPerInch", s => s.Device.DotsPerInch is >= 100 and <= 1000, "from 100 to 1000"),
        (
            "device.safeArea",
            s => s.Device.SafeArea is (>= 0 and <= 400, >= 0 and <= 400, >= 0 and <= 400, >= 0 and <= 400),
            "from 0 to 400 on every side"
        ),
    ];

    /// <summary>Settings that earlier versions had. A player's file may still hold them.</summary>
    static readonly string[] FormerNames = ["keys.pushProductionId", "keys.pushKeyId", "keys.pushSecret"];

    public static Settings ReadDefaults()
    {
        using var file = typeof(Settings).Assembly.GetManifestResourceStream(Settings.FileName)!;
        return JsonSerializer.Deserialize<Settings>(file, Format)!;
    }

    /// <summary>
    /// Only the first '=' splits: "a=b=c" sets a to "b=c", and "a=" sets it to empty text. Without
    /// '=' there is one part, and the pattern fails.
    /// </summary>
    public static Settings Apply(Settings settings, string assignment) =>
        assignment.Split('=', 2) is [var name, var value]
            ? Set(settings, name, value)
            : throw new FormatException($"The setting '{assignment}' has no value: write NAME=VALUE.");

    public static Settings ApplyFile(Settings settings, string path)
    {
        try
        {
            // Read as a loose element, not as Settings, so that a file may hold just the members
            // it overrides.
            var root = JsonSerializer.Deserialize<JsonElement>(File.ReadAllText(path), Format);
            if (root.ValueKind != JsonValueKind.Object)
                throw new FormatException("The settings must stand between { and }.");
            // Former names are dropped before Set, which would refuse them as unknown. The rest
            // apply in file order, each to the result of the one before; one failure abandons the
            // whole file.
            return Flatten(root, "")
                .Where(static one => !FormerNames.Contains(one.Name))
                .Aggregate(settings, static (sum, one) => Set(sum, one.Name, one.Value));
        }
        catch (JsonException e)
        {
            // LineNumber counts from zero, hence the 1 added.
            throw new FormatException($"{path}: Line {e.LineNumber + 1} is not valid JSON.", e);
        }
        catch (FormatException e)
        {
            throw new FormatException($"{path}: {e.Message}", e);
        }
    }

    /// <summary>
    /// Turns {"device":{"country":"DE"}} into ("device.country", "DE"). Values become text so that
    /// files and assignments share one parser: true arrives as "True", which bool.TryParse accepts,
    /// and null as empty text.
    /// </summary>
    static IEnumerable<(string Name, string Value)> Flatten(JsonElement group, string prefix) =>
        group
            .EnumerateObject()
            .SelectMany(member =>
                member.Value.ValueKind == JsonValueKind.Object
                    ? Flatten(member.Value, $"{prefix}{member.Name}.")
                    : [(prefix + member.Name, member.Value.ToString())]
            );

    static Settings Set(Settings settings, string name, string text)
    {
        var tree = JsonSerializer.SerializeToNode(settings, Format)!;
        // Each part of the name steps one level down. A missing key, a step below a plain value,
        // or a name that ends at a group such as "server" does not end in a JsonValue and is
        // refused.
        if (
            name.Split('.').Aggregate<string, JsonNode?>(tree, (node, key) => (node as JsonObject)?[key])
            is not JsonValue old
        )
            throw new FormatException($"There is no setting '{name}'.");
        old.Parent![old.GetPropertyName()] = Parse(name, text, old.GetValueKind());
        try
        {
            // Parse has already matched the JSON kind, so what fails here is a number that its
            // property cannot hold, such as 1.5 for an integer.
            settings = tree.Deserialize<Settings>(Format)!;
        }
        catch (JsonException)
        {
            throw Wrong(name, "a whole number");
        }
        foreach (var rule in Rules)
            if (name.StartsWith(rule.Name, StringComparison.Ordinal) && !rule.Holds(settings))
                throw Wrong(rule.Name, rule.Expected);
        return settings;
    }

    /// <summary>
    /// The kind is that of the value being replaced. True and False are separate kinds, so the last
    /// arm takes both. Numbers use a point as decimal sign whatever the thread's culture.
    /// </summary>
    static JsonValue Parse(string name, string text, JsonValueKind kind) =>
        kind switch
        {
            JsonValueKind.String => JsonValue.Create(text),
            JsonValueKind.Number => decimal.TryParse(
                text,
                NumberStyles.Float,
                CultureInfo.InvariantCulture,
                out var number
            )
                ? JsonValue.Create(number)
                : throw Wrong(name, "a number"),
            _ => bool.TryParse(text, out var on) ? JsonValue.Create(on) : throw Wrong(name, "true or false"),
        };

    static FormatException Wrong(string name, string expected) => new($"The setting '{name}' must be {expected}.");

    static bool IsCountry(string code) => code.Length is 0 or 2 && code.All(char.IsAsciiLetterUpper);

    static bool IsAddress(string address) => address == "" || WebAddress.IsAllowed(address);
}
