/*
 * Splits a text into pairs at one separator and each pair at the other: 110;136|108;108, split at
 * | and then ;, gives (110, 136) and (108, 108).
 */
using System.Globalization;

namespace Game.Foundation.Config;

/// <summary>Pairs of whole numbers as the tables write them: <c>0:0,1:0</c> or <c>110;136|108;108</c>.</summary>
public static class PairText
{
    public static (int, int)[] Parse(string text, char between, char within) =>
        Array.ConvertAll(text.Split(between), pair => ParsePair(pair, within));

    static (int, int) ParsePair(string pair, char separator)
    {
        // A pair must contain the separator: otherwise the index is -1 and the slice throws, as it
        // does for an empty text.
        var middle = pair.IndexOf(separator);
        return (Number(pair.AsSpan(0, middle)), Number(pair.AsSpan(middle + 1)));
    }

    static int Number(ReadOnlySpan<char> text) => int.Parse(text, CultureInfo.InvariantCulture);
}
