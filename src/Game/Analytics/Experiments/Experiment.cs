/*
 * Resolves one experiment's value in the constructor and holds it in memory afterwards. The
 * version of the install's first launch decides whether the raw value from the data source is
 * converted to T or the default stands. The constructor also stains the experiment through the
 * manager in both cases, so creating an instance has an effect beyond reading.
 */
using System.Globalization;

namespace Game.Analytics.Experiments;

/// <summary>
/// The value of one experiment, read once per launch. Installs that began outside the version range keep the default.
/// </summary>
public sealed class Experiment<T>
{
    sealed record Launch(VersionTools.GameVersion Version);

    static readonly PerRun<Launch> launch = new(static () => new(new(Env.FirstLaunchVersion)));

    T value;

    public Experiment(
        Dictionary<string, object?> dataSource,
        string experiment,
        T defaultValue,
        VersionTools.GameVersion minLaunchVersion = default,
        VersionTools.GameVersion? maxLaunchVersion = null
    )
    {
        var first = GetLaunchVersion();
        // Both ends of the range are inclusive, and a null maximum leaves it open upwards.
        var takesPart =
            VersionTools.IsSameOrLater(first, minLaunchVersion)
            && (maxLaunchVersion is not { } last || VersionTools.IsSameOrLater(last, first));
        value = takesPart ? Parse(dataSource, experiment, defaultValue) : defaultValue;
        ABTestManager.Instance.StainExperiment(experiment);
    }

    public T Value() => value;

    public void SetValue(T newValue) => value = newValue;

    public object? GetExperimentValue(string experiment) => ABTestManager.Instance.GetExperimentValue(experiment);

    public static VersionTools.GameVersion GetLaunchVersion() => launch.Value.Version;

    static T Parse(Dictionary<string, object?> dataSource, string experiment, T defaultValue)
    {
        // A missing key gives the default silently, while a key that holds null is logged as a
        // parse error first.
        if (!dataSource.TryGetValue(experiment, out var raw))
            return defaultValue;
        try
        {
            if (raw == null)
                throw new InvalidCastException("There is no value.");
            // Text goes through Format so that a double keeps at most 15 digits: 0.1 + 0.2 reads
            // "0.3", not "0.30000000000000004".
            var source = typeof(T) == typeof(string) ? ExperimentValue.Format(raw) : raw;
            // Converting a fraction to an integer type rounds, and a tie goes to the even number:
            // 2.5 becomes 2.
            return (T)Convert.ChangeType(source, typeof(T), CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException or InvalidCastException)
        {
            D.Error($"experiment value parse error:{experiment} --- {e.Message}");
            return defaultValue;
        }
    }
}
