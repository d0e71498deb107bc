/*
 * Converts a cell key to text such as x:3,y:5 and back, for JSON values and for JSON property
 * names. Reading goes through the explicit cast and writing through ToString, so these two must
 * keep agreeing on the format.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.BrickBoard.Saves;

/// <summary>The key of an element on a piece. It is swapped: x is the cell's row and y its column.</summary>
[JsonConverter(typeof(TextConverter))]
public readonly record struct VectorInt2(int x, int y)
{
    /// <summary>
    /// Splitting x:3,y:5 gives x, 3, y and 5. The four parts and both numbers are checked, but not
    /// the labels.
    /// </summary>
    public static explicit operator VectorInt2(string text) =>
        text.Split(',', ':') is [_, var xText, _, var yText]
        && int.TryParse(xText, out var x)
        && int.TryParse(yText, out var y)
            ? new(x, y)
            : throw new JsonException($"\"{text}\" is not a cell.");

    public override int GetHashCode() => x ^ y << 2;

    public override string ToString() => $"x:{x},y:{y}";

    sealed class TextConverter : JsonConverter<VectorInt2>
    {
        /// <summary>
        /// A null string is parsed as empty text, which lacks the four parts, and so ends in a
        /// JsonException.
        /// </summary>
        public override VectorInt2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            (VectorInt2)(reader.GetString() ?? "");

        public override VectorInt2 ReadAsPropertyName(
            ref Utf8JsonReader reader,
            Type type,
            JsonSerializerOptions options
        ) => Read(ref reader, type, options);

        public override void Write(Utf8JsonWriter writer, VectorInt2 value, JsonSerializerOptions options) =>
            writer.WriteStringValue(value.ToString());

        public override void WriteAsPropertyName(
            Utf8JsonWriter writer,
            VectorInt2 value,
            JsonSerializerOptions options
        ) => writer.WritePropertyName(value.ToString());
    }
}
