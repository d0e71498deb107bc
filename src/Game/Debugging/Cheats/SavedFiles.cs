using System.Text.RegularExpressions;
using Game.Ads.Counters;
using Game.Board;
using Game.Events;
using Game.Events.Medals;
using Game.Events.Packs;
using Game.Modes.Puzzle;
using Game.Progression.Statistics;
using Game.Props;
using Game.Records;
using Game.Surveys;
using Game.Surveys.Chat;
using Game.Surveys.Feedback.Upload;

namespace Game.Debugging.Cheats;

/// <summary>
/// What the game keeps in the data folder, by name. The player may have named any folder, so all else in it is somebody
/// else's, as are the server's and the device's files and the settings.
/// </summary>
static class SavedFiles
{
    /// <summary>The endings under which the file store keeps other versions of a file.</summary>
    const string Versions = @"(\.bak)?(\.new|\.[\d-]+\.unreadable)?";

    /// <summary>The names that the device gives the copies of pictures chosen for feedback.</summary>
    const string PictureCopy = @"[0-9a-f]{32}\.\w+";

    /// <summary>The names of the bundles, archives and records in the events' folders.</summary>
    static string EventFile => $@"(.+\.ab|\d+\.zip|{string.Join('|', EventRecords.Select(Regex.Escape))}){Versions}";

    static string[] EventRecords =>
        [
            ActivityResPath.ProgressFile,
            ActivityResPath.ResManifestFile,
            ActivityResPath.InstallInfoFile,
            Path.GetFileName(ActivityResPath.ManifestCache),
        ];

    static string[] Files =>
        [
            Prefs.GameFile,
            GameInfo.FileName,
            GameConst.Tradition.GameDataPath,
            GameConst.Hell.GameDataPath,
            PropManager.FileName,
            PuzzleStorage.FileName,
            PuzzleDrawTrial.FileName,
            TotalScoreManager.FileName,
            StaticsDataManager.FileName,
            MedalManager.FileName,
            ActivityResPath.ManagerStorage,
            SurveyManager.StoragePath,
            SurveyManager.RemoteConfigCachePath,
            AIHelpDefine.DataSavePath,
        ];

    static string[] EventFolders =>
        [
            .. Enumerable.Range(1, ActivityDefine.Version).Select(ActivityResPath.GetLayoutRoot),
            ActivityResPath.PersistentActivityCache,
            ActivityResPath.PersistentMedalPath,
        ];

    /// <summary>What cannot be deleted is logged and skipped.</summary>
    public static void DeleteAll()
    {
        foreach (var folder in EventFolders.Where(Directory.Exists))
            Try(() => DeleteEventFiles(folder));
        foreach (var path in Files.Select(App.Current.Files.PathOf))
            Try(() => DeleteIn(Path.GetDirectoryName(path), Regex.Escape(Path.GetFileName(path)) + Versions));
        Try(() => DeleteIn(FeedbackEngine.FeedbackCacheDir, PictureCopy));
    }

    /// <summary>Also deletes the folders that this leaves empty. Links are not followed.</summary>
    static void DeleteEventFiles(string folder)
    {
        foreach (
            var inner in new DirectoryInfo(folder).GetDirectories().Where(static inner => inner.LinkTarget == null)
        )
            Try(() => DeleteEventFiles(inner.FullName));
        DeleteIn(folder, EventFile);
        if (!Directory.EnumerateFileSystemEntries(folder).Any())
            Directory.Delete(folder);
    }

    static void DeleteIn(string? folder, string pattern)
    {
        if (!Directory.Exists(folder))
            return;
        foreach (var path in Directory.GetFiles(folder))
            if (Regex.IsMatch(Path.GetFileName(path), $"^{pattern}$"))
                Try(() => File.Delete(path));
    }

    static void Try(Action delete)
    {
        try
        {
            delete();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Current.Log.Error(e);
        }
    }
}
