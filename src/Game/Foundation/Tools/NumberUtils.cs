using System.Globalization;

namespace Game.Foundation.Tools;

public static class NumberUtils
{
    /// <summary>Formats a count for a badge with room for two digits.</summary>
    public static string GetNumStrUnder99(int number) =>
        number < 100 ? number.ToString(CultureInfo.InvariantCulture) : "99+";
}
