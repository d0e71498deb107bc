/*
 * Turns a dictionary into text by way of Json.Text.
 */
namespace Game.Foundation.Tools;

public static class DictionaryExtentions
{
    public static string Dump<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> map) => Json.Text(map);
}
