using System.Globalization;

namespace Game.Foundation.Tools;

public static class NumberUtils
{
    /// <summary>For a badge that has room for two digits.</summary>
    public static string GetNumStrUnder99(int number) =>
        number < 100 ? number.ToString(CultureInfo.InvariantCulture) : "99+";
}
