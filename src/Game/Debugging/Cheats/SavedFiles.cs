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

    static string[] Folders =>
        [
            .. Enumerable.Range(1, ActivityDefine.Version).Select(ActivityResPath.GetLayoutRoot),
            ActivityResPath.PersistentActivityCache,
            ActivityResPath.PersistentMedalPath,
        ];

    /// <summary>What cannot be deleted is logged and skipped.</summary>
    public static void DeleteAll()
    {
        foreach (var folder in Folders.Where(Directory.Exists))
            Try(() => Directory.Delete(folder, recursive: true));
        foreach (var path in Files.Select(App.Current.Files.PathOf))
            Try(() => DeleteIn(Path.GetDirectoryName(path), Regex.Escape(Path.GetFileName(path)) + Versions));
        Try(() => DeleteIn(FeedbackEngine.FeedbackCacheDir, PictureCopy));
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
