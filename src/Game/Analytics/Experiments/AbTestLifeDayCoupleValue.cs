using System.Globalization;

namespace Game.Analytics.Experiments;

/// <summary>
/// A value that depends on the install's age: <c>0:1,3:2,7:5</c> is 1 at first, 2 from day 3 and 5 from day 7.
/// </summary>
public sealed class AbTestLifeDayCoupleValue<T> : IComparable<AbTestLifeDayCoupleValue<T>>
    where T : struct
{
    readonly int lifeDay;
    readonly T value;

    public AbTestLifeDayCoupleValue(string pair)
    {
        var parts = pair.Split(':');
        _ = int.TryParse(parts[0], CultureInfo.InvariantCulture, out lifeDay);
        value = default(T) switch
        {
            int => (T)(object)(int.TryParse(parts[1], CultureInfo.InvariantCulture, out var whole) ? whole : 0),
            float => (T)(object)(float.TryParse(parts[1], CultureInfo.InvariantCulture, out var number) ? number : 0),
            _ => default,
        };
    }

    /// <summary>Sorts the latest day first.</summary>
    public int CompareTo(AbTestLifeDayCoupleValue<T>? other) => (other?.lifeDay ?? 0).CompareTo(lifeDay);

    /// <summary>Returns false when no value applies on that day or the text is not a list of pairs.</summary>
    public static bool TryParse(string? data, int day, out T value)
    {
        value = default;
        if (string.IsNullOrEmpty(data))
            return false;
        try
        {
            var latest = data.Split(',')
                .Select(static pair => new AbTestLifeDayCoupleValue<T>(pair))
                .Order()
                .FirstOrDefault(couple => couple.lifeDay <= day);
            value = latest?.value ?? default;
            return latest != null;
        }
        catch (IndexOutOfRangeException e)
        {
            D.Error(e.ToString());
            return false;
        }
    }
}
