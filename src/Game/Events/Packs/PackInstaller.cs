using Game.Shell.Assets;

namespace Game.Events.Packs;

/// <summary>
/// Unzips a pack aside, checks it, and only then swaps it for the old one. The player's progress shares the pack's
/// folder and never moves, so a kill at any moment costs at most the download.
/// </summary>
public static class PackInstaller
{
    /// <summary>Returns false, and changes nothing, when the pack is incomplete. Throws for a broken archive.</summary>
    public static bool Install(int id, string zip)
    {
        var aside = $"{ActivityResPath.PersistentActivityCache}{id}";
        ActivityHelper.DeleteDirectory(aside);
        try
        {
            ActivityHelper.UnzipFileToPath(zip, aside);
            if (ActivityResManifest.OfCompletePack(aside) == null)
                return false;
            AssetBundleManager.Instance.UnloadAssetBundlesUnder(ActivityResPath.GetPersistentBundleRoot(id));
            Swap(aside, ActivityResPath.GetPersistentStorageRoot(id));
            return true;
        }
        finally
        {
            ActivityHelper.DeleteDirectory(aside);
        }
    }

    // The pack's manifest leaves first and arrives last: without it the folder counts as not installed.
    static void Swap(string aside, string folder)
    {
        Directory.CreateDirectory(folder);
        Remove(folder);
        foreach (var entry in PackEntries(aside).Reverse())
            Directory.Move(entry.FullName, folder + entry.Name); // moves files too
    }

    /// <summary>Deletes the pack from an event's folder, but not the player's progress.</summary>
    public static void Remove(string folder)
    {
        foreach (var old in PackEntries(folder))
            if (old is DirectoryInfo directory)
                directory.Delete(recursive: true);
            else
                old.Delete();
    }

    /// <summary>The manifest, then everything else but the progress file and its backups.</summary>
    static IEnumerable<FileSystemInfo> PackEntries(string folder) =>
        new DirectoryInfo(folder)
            .GetFileSystemInfos()
            .Where(static entry =>
                !entry.Name.StartsWith(ActivityResPath.ProgressFile, StringComparison.OrdinalIgnoreCase)
            )
            .OrderByDescending(static entry => entry.Name == ActivityResPath.ResManifestFile);
}
