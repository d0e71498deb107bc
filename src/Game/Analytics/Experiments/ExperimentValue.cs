using System.Globalization;

namespace Game.Analytics.Experiments;

static class ExperimentValue
{
    /// <summary>Truth is "True" or "False", and a fraction has 15 digits at most.</summary>
    public static string Format(object value) =>
        value is double number
            ? number.ToString("G15", CultureInfo.InvariantCulture)
            : Convert.ToString(value, CultureInfo.InvariantCulture)!;
}
