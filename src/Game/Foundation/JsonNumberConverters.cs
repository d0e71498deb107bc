/*
 * Writes numbers in the forms that JsonForm selects. Json adds these converters only to its
 * writing options and reads with the plain ones, so both Read methods throw.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Foundation;

sealed class LongAsTextConverter : JsonConverter<long>
{
    public override long Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        throw new NotSupportedException("Json.Read reads all forms.");

    public override void Write(Utf8JsonWriter writer, long value, JsonSerializerOptions options) =>
        writer.WriteStringValue(value.ToString(CultureInfo.InvariantCulture));
}

sealed class DecimalPointConverter<T> : JsonConverter<T>
    where T : struct, IFloatingPointIeee754<T>
{
    /// <summary>
    /// Json.Read needs no counterpart, as its plain options accept 12.0 as well as 12.
    /// </summary>
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        throw new NotSupportedException("Json.Read reads all forms.");

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        // The invariant culture guarantees a point as the decimal separator, which JSON requires.
        var text = value.ToString(null, CultureInfo.InvariantCulture);
        // JSON has no number for NaN or the infinities, so they become strings. Otherwise 12
        // becomes 12.0 and 2.5 stays, as does 1E+20, since a suffix after the exponent would be
        // invalid JSON.
        if (!T.IsFinite(value))
            writer.WriteStringValue(text);
        else
            writer.WriteRawValue(T.IsInteger(value) && !text.Contains('E') ? text + ".0" : text);
    }
}
