/*
 * Converts a vector to JSON and back through a small record, so that only its two coordinates are
 * stored.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Debugging.Settings;

/// <summary>Stores a vector as an object with the members x and y.</summary>
sealed class VectorConverter : JsonConverter<Vector2>
{
    /// <summary>
    /// Its member names are those in the stored text, so renaming one would cut off values already
    /// saved.
    /// </summary>
    readonly record struct Stored(float x, float y);

    public override Vector2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var (x, y) = JsonSerializer.Deserialize<Stored>(ref reader, options);
        return new(x, y);
    }

    public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new Stored(value.X, value.Y), options);
}
