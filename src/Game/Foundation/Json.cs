using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Game.Foundation;

/// <summary>
/// The one way in which the game writes and reads JSON: compact, public fields first, then public properties, under
/// their own names. Enumerations are numbers as values and names as keys. <c>[JsonIgnore]</c> leaves a member out.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions[] forms =
    [
        Options(JsonForm.Plain),
        Options(JsonForm.LongsAsText),
        Options(JsonForm.DecimalPoint),
        Options(JsonForm.LongsAsText | JsonForm.DecimalPoint),
    ];

    static readonly JsonSerializerOptions savedForm = new(forms[0])
    {
        TypeInfoResolver = forms[0].TypeInfoResolver!.WithAddedModifier(SaveChecks.AddTo),
    };

    public static string Text(object? value, JsonForm form = JsonForm.Plain) =>
        JsonSerializer.Serialize(value, forms[(int)form]);

    public static byte[] Write(object? value, JsonForm form = JsonForm.Plain) =>
        JsonSerializer.SerializeToUtf8Bytes(value, forms[(int)form]);

    /// <summary>Throws a <see cref="JsonException"/> when the text is not JSON or does not fit.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, forms[0]);

    public static T? Read<T>(ReadOnlySpan<byte> bytes) => JsonSerializer.Deserialize<T>(bytes, forms[0]);

    /// <summary>Like <c>Read</c>, but also throws when the record is damaged; see <see cref="SaveChecks"/>.</summary>
    public static T ReadSaved<T>(ReadOnlySpan<byte> bytes)
    {
        var json = Read<JsonElement>(bytes);
        SaveChecks.RequireAnyMember(json, savedForm.GetTypeInfo(typeof(T)));
        return json.Deserialize<T>(savedForm)!;
    }

    /// <summary>Reads an object of unknown shape into strings, bools, longs, doubles, lists and dictionaries.</summary>
    public static Dictionary<string, object?> ReadMap(string text) =>
        ToPlainValue(Read<JsonElement>(text)) as Dictionary<string, object?>
        ?? throw new JsonException("An object is expected, not " + text);

    static object? ToPlainValue(JsonElement json) =>
        json.ValueKind switch
        {
            JsonValueKind.Object => json.EnumerateObject()
                .ToDictionary(static m => m.Name, static m => ToPlainValue(m.Value)),
            JsonValueKind.Array => json.EnumerateArray().Select(ToPlainValue).ToList(),
            JsonValueKind.String => json.GetString(),
            JsonValueKind.Number => json.TryGetInt64(out var whole) ? whole : json.GetDouble(),
            JsonValueKind.True => true,
            JsonValueKind.False => false,
            _ => null,
        };

    /// <summary>
    /// Serialises the value at once, so the caller may change it afterwards. <paramref name="done"/> is told whether
    /// the file reached the disk.
    /// </summary>
    public static void Save(string file, object value, Action<bool>? done = null) =>
        App.Current.Files.Write(file, Write(value), done);

    /// <summary>Returns null when neither the file nor its backup is there and undamaged.</summary>
    public static T? Load<T>(string file)
        where T : class => App.Current.Files.Read(file, static bytes => ReadSaved<T>(bytes));

    public static void SaveToPrefs(string key, object value, JsonForm form = JsonForm.Plain) =>
        App.Current.Prefs.SetText(key, Text(value, form));

    /// <summary>
    /// Returns null when the preference is missing or unreadable. Unreadable text is kept under the key plus
    /// ".unreadable".
    /// </summary>
    public static T? LoadFromPrefs<T>(string key)
        where T : class
    {
        var prefs = App.Current.Prefs;
        var text = prefs.GetText(key);
        if (text == "")
            return null;
        try
        {
            return ReadSaved<T>(Encoding.UTF8.GetBytes(text));
        }
        catch (JsonException e)
        {
            prefs.SetText(key + ".unreadable", text);
            App.Current.Log.Warn($"[Json] The preference {key} could not be read: {e.Message}");
            return null;
        }
    }

    static JsonSerializerOptions Options(JsonForm form)
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            NumberHandling =
                JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver
            {
                Modifiers = { FieldsFirst, FillListsWithoutSetter, IgnoreNulls },
            },
        };
        if (form.HasFlag(JsonForm.LongsAsText))
            options.Converters.Add(new LongAsTextConverter());
        if (form.HasFlag(JsonForm.DecimalPoint))
        {
            options.Converters.Add(new DecimalPointConverter<float>());
            options.Converters.Add(new DecimalPointConverter<double>());
        }
        options.MakeReadOnly();
        return options;
    }

    static void FieldsFirst(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            member.Order = member.AttributeProvider is FieldInfo ? 0 : 1;
    }

    // A get-only list or dictionary is cleared and refilled with what was read.
    static void FillListsWithoutSetter(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member is not { Set: null, Get: { } get, AttributeProvider: PropertyInfo })
                continue;
            if (member.PropertyType.IsAssignableTo(typeof(IDictionary)))
                member.Set = (owner, read) => Refill((IDictionary?)get(owner), (IDictionary)read!);
            else if (member.PropertyType is { IsArray: false } list && list.IsAssignableTo(typeof(IList)))
                member.Set = (owner, read) => Refill((IList?)get(owner), (IList)read!);
        }
    }

    // A null in the file leaves the member at its initial value.
    static void IgnoreNulls(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.Set is not { } set || member.PropertyType.IsValueType)
                continue;
            member.Set = (owner, read) =>
            {
                if (read != null)
                    set(owner, read);
            };
        }
    }

    static void Refill(IList? list, IList read)
    {
        if (list == null)
            return;
        list.Clear();
        foreach (var item in read)
            list.Add(item);
    }

    static void Refill(IDictionary? map, IDictionary read)
    {
        if (map == null)
            return;
        map.Clear();
        foreach (DictionaryEntry entry in read)
            map.Add(entry.Key, entry.Value);
    }
}
