using System.Globalization;

namespace Game.Analytics.Experiments;

static class ExperimentValue
{
    /// <summary>Formats a boolean as "True" or "False", and a fraction with at most 15 digits.</summary>
    public static string Format(object value) =>
        value is double number
            ? number.ToString("G15", CultureInfo.InvariantCulture)
            : Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
