/*
 * Reads single members of a loosely typed JSON object without throwing on absent ones. The scalar
 * getters turn the member into text and parse that, so the number 5 and the string "5" give the
 * same result. A null object behaves like an empty one.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Foundation;

/// <summary>Typed getters for the members of a JSON object. A missing or mistyped member gives the default.</summary>
public static class JsonExtension
{
    /// <summary>
    /// A missing member and a JSON null both give null here, which makes the callers fall back to
    /// their default.
    /// </summary>
    static string? Text(JsonObject? obj, string key) => obj?[key]?.ToString();

    public static string GetString(this JsonObject? obj, string key, string otherwise) => Text(obj, key) ?? otherwise;

    /// <summary>
    /// Accepts true and false in any letter case, but 1 or 0 gives the default.
    /// </summary>
    public static bool GetBool(this JsonObject? obj, string key, bool otherwise) =>
        bool.TryParse(Text(obj, key), out var value) ? value : otherwise;

    /// <summary>Drops the fractional part.</summary>
    public static float GetFloat(this JsonObject? obj, string key, float otherwise) =>
        float.TryParse(Text(obj, key), CultureInfo.InvariantCulture, out var value) ? MathF.Truncate(value) : otherwise;

    public static int GetInt(this JsonObject? obj, string key, int otherwise) => (int)GetFloat(obj, key, otherwise);

    /// <summary>
    /// Parses the text directly and not through a float, so large values keep all their digits.
    /// Text with a fraction, such as 2.5, gives the default.
    /// </summary>
    public static long GetLong(this JsonObject? obj, string key, long otherwise) =>
        long.TryParse(Text(obj, key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static JsonObject? GetJObject(this JsonObject? obj, string key) => obj?[key] as JsonObject;

    public static JsonArray? GetJArray(this JsonObject? obj, string key) => obj?[key] as JsonArray;
}
