using System.Globalization;

namespace Game.Foundation.Config;

/// <summary>Reads pairs of whole numbers, as in <c>0:0,1:0,1:1</c>.</summary>
public static class PairText
{
    public static (int, int)[] Parse(string text, char between, char within) =>
        [.. text.Split(between).Select(pair => pair.Split(within) is [var a, var b]
            ? (int.Parse(a, CultureInfo.InvariantCulture), int.Parse(b, CultureInfo.InvariantCulture))
            : throw new FormatException($"'{pair}' is not two numbers with '{within}' between them."))];
}
