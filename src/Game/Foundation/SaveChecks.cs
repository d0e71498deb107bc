using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Game.Foundation;

/// <summary>
/// Finds damage in a save that is still well-formed JSON: none of the record's members, a null in a collection, or
/// values that an <see cref="ICheckedRecord"/> refuses. Each is thrown as a <see cref="JsonException"/>.
/// </summary>
static class SaveChecks
{
    public static void RequireAnyMember(JsonElement json, JsonTypeInfo type)
    {
        var isEmpty =
            json.ValueKind == JsonValueKind.Null
            || type.Kind == JsonTypeInfoKind.Object
                && json.ValueKind == JsonValueKind.Object
                && !type.Properties.Any(member => HasValue(json, member.Name));
        if (isEmpty)
            throw new JsonException($"It has none of the members of {type.Type.Name}.");
    }

    static bool HasValue(JsonElement json, string name) =>
        json.TryGetProperty(name, out var value) && value.ValueKind != JsonValueKind.Null;

    public static void AddTo(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Object && type.Type.IsAssignableTo(typeof(ICheckedRecord)))
            type.OnDeserialized += RequireValid;
        else if (type.ElementType is { IsValueType: false } element && element != typeof(object))
            type.OnDeserialized += RequireNoNulls;
    }

    static void RequireValid(object record)
    {
        if (!((ICheckedRecord)record).IsValid())
            throw new JsonException($"{record.GetType().Name} has impossible values.");
    }

    static void RequireNoNulls(object collection)
    {
        var items = collection is IDictionary map ? map.Values : collection as IEnumerable;
        if (items != null && items.Cast<object?>().Contains(null))
            throw new JsonException("A collection holds a null.");
    }
}
