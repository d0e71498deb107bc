namespace Game.Analytics.Experiments;

/// <summary>The experiments that are under way, with the versions whose new players take part.</summary>
sealed class ABTestData(Dictionary<string, object?> allExperiments)
{
    public readonly Experiment<int> slogan_test_jp = new(allExperiments, nameof(slogan_test_jp), 0);
    public readonly Experiment<int> hell_mode = new(
        allExperiments,
        nameof(hell_mode),
        0,
        new(0, 0, 0),
        new VersionTools.GameVersion(2, 5, 1)
    );
    public readonly Experiment<int> rv_end = new(allExperiments, nameof(rv_end), 0);
    public readonly Experiment<int> limit_value_start = new(
        allExperiments,
        nameof(limit_value_start),
        0,
        new(2, 4, 2),
        new VersionTools.GameVersion(2, 4, 8)
    );
    public readonly Experiment<int> push_alive = new(allExperiments, nameof(push_alive), 0);
    public readonly Experiment<int> star_pot = new(
        allExperiments,
        nameof(star_pot),
        1,
        new(2, 5, 0),
        new VersionTools.GameVersion(2, 5, 7)
    );
    public readonly Experiment<int> background_music = new(allExperiments, nameof(background_music), 0);
    public readonly Experiment<int> treasure_inter_test = new(
        allExperiments,
        nameof(treasure_inter_test),
        0,
        new(3, 1, 3)
    );
}
