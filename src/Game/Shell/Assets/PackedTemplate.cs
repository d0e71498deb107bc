/*
 * Turns a JSON definition into a Template whose nodes come from a builder registered in code. Read
 * resolves the builder once; each Create then builds a fresh node, and Fill and Set write the
 * values into it by reflection. An invalid definition throws, which AssetBundle.LoadAsset logs and
 * turns into null, while a bad value is only logged and skipped.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Shell.Assets;

/// <summary>
/// A template in a bundle: the name of a registered builder and values for the public members of what it builds.
/// It never holds code.
/// <code>
/// { "builder": "Prefab/Page/HomePage/HomePage",
///   "values": { "Title": { "Value": "ui_home_play", "Position": [0, 80] }, "Pages": 3 } }
/// </code>
/// </summary>
sealed class PackedTemplate(AssetBundle bundle, Func<Node> build, JsonElement values)
{
    sealed record Definition([property: JsonRequired] string Builder, Dictionary<string, JsonElement>? Values);

    public static Template Read(string name, byte[] json, AssetBundle bundle)
    {
        // The Web options ignore the case of property names, so "builder" fills Builder. A
        // definition without one throws because of JsonRequired.
        var definition = JsonSerializer.Deserialize<Definition>(json, JsonSerializerOptions.Web)!;
        if (Templates.Find(definition.Builder) is not { } build)
            throw new InvalidDataException($"the app has no builder '{definition.Builder}'");
        return new(
            name,
            new PackedTemplate(bundle, build, JsonSerializer.SerializeToElement(definition.Values ?? [])).Create
        );
    }

    Node Create()
    {
        var node = build();
        Fill(node, values);
        return node;
    }

    /// <summary>
    /// Each value has its own try, so a bad "Position" inside "Title" still lets Title's "Value" be
    /// set.
    /// </summary>
    void Fill(object widget, JsonElement values)
    {
        foreach (var value in values.EnumerateObject())
            try
            {
                Set(widget, value);
            }
            catch (Exception e)
            {
                App.Current.Log.Warn(
                    $"[Template] {value.Name} of {widget.GetType().Name} cannot be {value.Value}: {e.Message}"
                );
            }
    }

    void Set(object widget, JsonProperty value)
    {
        // GetMember finds public members only and is case-sensitive; an unknown name gives an
        // empty array and so reaches the default case.
        switch (widget.GetType().GetMember(value.Name) is [var member, ..] ? member : null)
        {
            // Must come before the next case: an object fills the existing widget in place, which
            // also works for a readonly field.
            case FieldInfo field when value.Value.ValueKind == JsonValueKind.Object:
                Fill(field.GetValue(widget)!, value.Value);
                break;
            case FieldInfo { IsInitOnly: false } field:
                field.SetValue(widget, Read(value.Value, field.FieldType));
                break;
            case PropertyInfo { CanWrite: true } property:
                property.SetValue(widget, Read(value.Value, property.PropertyType));
                break;
            default:
                throw new ArgumentException("there is no such member to set");
        }
    }

    /// <summary>
    /// The member's type decides how the JSON is read, not the JSON itself. A string is a key into
    /// App.Current.Terms rather than literal text, and [0, 80] becomes a Vector2 with X 0 and Y 80.
    /// </summary>
    object? Read(JsonElement value, Type type) =>
        type == typeof(string) ? App.Current.Terms[value.GetString()!]
        : type == typeof(Sprite) ? bundle.SpriteFor(value.GetString()!)
        : type == typeof(SKColor) ? SKColor.Parse(value.GetString())
        : type == typeof(Vector2) ? new Vector2(value[0].GetSingle(), value[1].GetSingle())
        : type.IsSZArray ? ReadArray(value, type.GetElementType()!)
        : type.IsPrimitive ? value.Deserialize(type)
        : throw new ArgumentException($"a template gives no {type.Name}");

    /// <summary>
    /// Elements follow the same rules as single values. One bad element fails the whole array, and
    /// the member keeps what the builder gave it.
    /// </summary>
    Array ReadArray(JsonElement values, Type elementType)
    {
        var array = Array.CreateInstance(elementType, values.GetArrayLength());
        foreach (var (i, value) in values.EnumerateArray().Index())
            array.SetValue(Read(value, elementType), i);
        return array;
    }
}
