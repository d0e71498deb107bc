/*
 * Declares plain data for test set-ups, with two exceptions: ActivitySettings can fetch an
 * instance of itself from the resources, and CodeCoverage builds file paths from the running app.
 */
using Game.Events;
using Game.Shell.Assets;

namespace Game.Debugging.Panels;

// Records in which testers note their set-up. The game reads none of them.

public sealed class ActivitySettings
{
    /// <summary>
    /// If the asset cannot be found and the loader returns null, a new instance stands in, with its
    /// flags false and its numbers zero.
    /// </summary>
    static readonly PerRun<ActivitySettings> loaded = new(() =>
        ResourceManager.Instance.LoadScriptableAssets<ActivitySettings>("Config/ActivitySettings") ?? new()
    );

    public bool enableDebug;
    public bool useDefaultConfig;
    public int activityId;
    public EActivityType type;
    public int setId;
    public int levelId;

    public static ActivitySettings Get() => loaded.Value;
}

public sealed record ABTestDebugData(bool apply, List<ABTestItem> tests);

public sealed record ABTestItem(string Key, string Desc, string Value, bool Obsolete);

public sealed record ABTestEditorData(bool apply, List<ABTestConfigItem> tests);

public sealed record ABTestConfigItem(string Key, string Value);

public static class CodeCoverage
{
    public static class Const
    {
        /// <summary>
        /// Worked out on each access, so App.Current has to exist by then.
        /// </summary>
        public static string PackageInfoPath => App.Current.Setup.ContentFolder + "/CoveragePackageInfo.json";
        public static string RunningRecordFilePath => App.Current.Files.PathOf("Coverage/Record.json");
    }
}
