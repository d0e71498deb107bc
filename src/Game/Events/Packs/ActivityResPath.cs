namespace Game.Events.Packs;

/// <summary>Where the events' files lie. Folders end with a slash.</summary>
public static class ActivityResPath
{
    public const string ProgressFile = "activity_storage.dat";
    public const string ResManifestFile = "ResManifest.json";
    public const string InstallInfoFile = "InstallInfo.json";
    public const string MedalBundleFile = "texture/medal.ab";

    static string Root => Path.GetFullPath(App.Current.Files.PathOf("Activity/"));

    /// <summary>Holds a folder for each event, with its pack and the player's progress.</summary>
    public static string PersistentActivityRoot => GetLayoutRoot(ActivityDefine.Version);

    /// <summary>Holds archives and packs that are being unzipped. It is deleted at every start.</summary>
    public static string PersistentActivityCache => Root + "Cache/";

    /// <summary>Holds copies of the packs' medal pictures, which outlive the packs.</summary>
    public static string PersistentMedalPath => Root + "Medal/";
    public static string ManifestCache => PersistentActivityRoot + "ActivityManifest.json";
    public static string ManagerStorage => Root + "ActivityStorage.dat";

    public static string GetLayoutRoot(int layout) => $"{Root}{layout}/";

    public static string GetPersistentStorageRoot(int id) => GetPersistentStorageRoot($"{id}");

    public static string GetPersistentStorageRoot(string name) => $"{PersistentActivityRoot}{name}/";

    /// <summary>The resource root of a downloaded pack.</summary>
    public static string GetPersistentBundleRoot(int id) => $"{id}/";

    /// <summary>The resource root of a built-in pack.</summary>
    public static string GetStreamingResRoot(int id) => $"Activity/{id}/";

    public static string GetRemoteBundleManifestPath(int id) => GetPersistentStorageRoot(id) + ResManifestFile;

    public static string GetInstallInfoPath(int id) => GetPersistentStorageRoot(id) + InstallInfoFile;

    public static string GetMedalBundlePath(int id) => GetPersistentStorageRoot(id) + MedalBundleFile;

    public static string GetProgressPath(int id, int layout = ActivityDefine.Version) =>
        $"{GetLayoutRoot(layout)}{id}/{ProgressFile}";
}
