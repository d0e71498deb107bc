using Game.Events.Manifest;
using Game.Events.Medals;
using Game.Events.Progress;

namespace Game.Events.Packs;

/// <summary>Reads the digits of an event's id, and carries progress and medals from one id to another.</summary>
public static class ActivityUpgradeHelper
{
    const int LayoutUnit = 10_000_000;
    const int VariantUnit = 100_000;
    const int ContentIds = 10_000;

    /// <summary>The layout of the event's files.</summary>
    public static int GetActivityVersion(int id) => id / LayoutUnit;

    /// <summary>The variant of an experiment.</summary>
    public static int GetAbtestId(int id) => id / VariantUnit % 10;

    public static int GetActivityContentId(int id) => id % ContentIds;

    /// <summary>The same content in the previous layout, as variant 1.</summary>
    public static int GetDefaultUpgradeId(int id) =>
        id < LayoutUnit ? id : (GetActivityVersion(id) - 1) * LayoutUnit + VariantUnit + GetActivityContentId(id);

    public static void Upgrade(int from, int to, EImportType progressType, EImportType medalType)
    {
        if (from == to)
            return;
        try
        {
            CopyOverview(from, to);
            if (Copies(progressType))
                CopyProgress(to, ProgressPath(from), ProgressPath(to));
            if (Deletes(progressType))
                DeleteProgress(ProgressPath(from));

            var medals = MedalManager.Instance;
            if (Copies(medalType))
                medals.CopyActivity(from, to);
            if (Deletes(medalType))
                medals.DeleteActivity(from);
            medals.Save();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            App.Current.Log.Warn($"[Activity] {to} could not take over from {from}: {e.Message}");
        }
    }

    static bool Copies(EImportType type) => type is EImportType.Move or EImportType.Copy;

    static bool Deletes(EImportType type) => type is EImportType.Move or EImportType.ClearOld;

    static string ProgressPath(int id) => ActivityResPath.GetProgressPath(id, GetActivityVersion(id));

    static void CopyOverview(int from, int to)
    {
        if (ActivityManager.Instance.GetActivityOverview(from, addIfWithout: false) is not { } old)
            return;
        var overview = ActivityManager.Instance.GetActivityOverview(to, addIfWithout: true)!;
        overview.IsGuideShowed = old.IsGuideShowed;
        overview.IsTimeOverShowed = old.IsTimeOverShowed;
    }

    /// <summary>Never replaces progress. The level in play is left behind, as the new event's may differ.</summary>
    public static void CopyProgress(int newId, string oldPath, string newPath)
    {
        if (Json.Load<ActivityStorage>(oldPath) is not { } progress || File.Exists(newPath))
            return;
        progress.ActivityId = newId;
        progress.MissRewardIndex = ActivityStorage.NoReward;
        progress.GameData = new();
        progress.CropInfo.CurLevel = progress.CurrentLevelIndex;
        Json.Save(newPath, progress);
        App.Current.Files.Flush();
        if (!File.Exists(newPath))
            throw new IOException($"{newPath} could not be written."); // so that the old progress is not deleted
    }

    /// <summary>Deletes the whole folder that holds the file.</summary>
    public static void DeleteProgress(string path) => ActivityHelper.DeleteDirectory(Path.GetDirectoryName(path)!);
}
