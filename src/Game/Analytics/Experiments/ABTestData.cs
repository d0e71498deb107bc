/*
 * Ties each experiment to the shared value map, its name, its default and an optional version
 * range. The name comes from nameof, so renaming a field also changes the experiment name that is
 * passed on.
 */
namespace Game.Analytics.Experiments;

/// <summary>
/// The running experiments, each with its default and the first and last install version that take part.
/// </summary>
// csharpier-ignore
sealed class ABTestData(Dictionary<string, object?> all)
{
    public readonly Experiment<int> slogan_test_jp = new(all, nameof(slogan_test_jp), 0);
    /// <summary>
    /// Default 0, for installs from version 0.0.0 to 2.5.1. An experiment with a single version,
    /// such as treasure_inter_test, gives only the first.
    /// </summary>
    public readonly Experiment<int> hell_mode = new(all, nameof(hell_mode), 0, V(0, 0, 0), V(2, 5, 1));
    public readonly Experiment<int> rv_end = new(all, nameof(rv_end), 0);
    public readonly Experiment<int> limit_value_start = new(all, nameof(limit_value_start), 0, V(2, 4, 2), V(2, 4, 8));
    public readonly Experiment<int> push_alive = new(all, nameof(push_alive), 0);
    public readonly Experiment<int> star_pot = new(all, nameof(star_pot), 1, V(2, 5, 0), V(2, 5, 7));
    public readonly Experiment<int> background_music = new(all, nameof(background_music), 0);
    public readonly Experiment<int> treasure_inter_test = new(all, nameof(treasure_inter_test), 0, V(3, 1, 3));

    static VersionTools.GameVersion V(int major, int minor, int patch) => new(major, minor, patch);
}
