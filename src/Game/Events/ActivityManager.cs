using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Events.Guides;
using Game.Events.Manifest;
using Game.Events.Packs;
using Game.Foundation.Commands;
using Game.Shell.Assets;
using Game.Tutorials;

namespace Game.Events;

/// <summary>Knows the running event and what the player has seen of each, and offers the home page its dialogs.</summary>
public sealed class ActivityManager : Manager<ActivityManager>, ICommandExecutor
{
    /// <summary>The life day from which events can be played. Their packs are fetched a day earlier.</summary>
    public const int OpeningDay = 3;
    const int HomeDialogPriority = 6;

    ActivityManifestStorage storage = new();
    LocalResActivity builtIn = new();
    ActivitySchedule? schedule;
    bool initialised;

    public IReadOnlyDictionary<int, int> LevelCounts => storage.Set.LevelCounts;

    ActivityPlayer? Running => schedule?.Running;

    public void Init()
    {
        try
        {
            ActivityHelper.DeleteDirectory(ActivityResPath.PersistentActivityCache);
            storage = ActivityHelper.LoadStorageFromPath<ActivityManifestStorage>(ActivityResPath.ManagerStorage);
            builtIn =
                ResourceManager.Instance.LoadScriptableAssets<LocalResActivity>("Config/LocalResActivity") ?? new();
            if (Env.LifeDayCount < OpeningDay - 1)
                return;
            schedule = new(storage);
            schedule.Start();
            CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, this, null, HomeDialogPriority);
            initialised = true;
        }
        catch (Exception e)
        {
            ActivityHelper.Error("InitActivityMgr Failed:" + e);
        }
    }

    public void Update()
    {
        if (!initialised)
            return;
        schedule!.Update();
        Running?.Update();
    }

    public bool IsUnlocked() =>
        initialised
        && Env.LifeDayCount >= OpeningDay
        && GameABTest.IsActivity()
        && GuideManager.Instance.IsAllCompleted;

    public bool HsaActivityRunning() => GetCurrentPlayer() != null;

    public ActivityPlayer? GetCurrentPlayer() => IsUnlocked() ? Running : null;

    public ActivityOverview? GetActivityOverview(int id, bool addIfWithout) =>
        addIfWithout ? OverviewOf(id) : storage.Activities.GetValueOrDefault(id);

    ActivityOverview OverviewOf(int id) =>
        storage.Activities.GetValueOrDefault(id) ?? (storage.Activities[id] = new() { ActivityId = id });

    public void SetActivitySeen(int activityId) => Raise(ref OverviewOf(activityId).IsSeen);

    public void SetPlayed(int id) => Raise(ref OverviewOf(id).HasPlayed);

    public void SetHasUpgrade(int id) => Raise(ref OverviewOf(id).HasUpgrade);

    /// <summary>Sets and saves a flag of an overview. Returns false if it was set already.</summary>
    bool Raise(ref bool flag)
    {
        if (flag)
            return false;
        flag = true;
        SaveData();
        return true;
    }

    public void AddLevelCompleteStorage(int levelIndex)
    {
        storage.Set.LevelCounts[levelIndex] = LevelCounts.GetValueOrDefault(levelIndex) + 1;
        SaveData();
    }

    public void SaveData() => Json.Save(ActivityResPath.ManagerStorage, storage);

    public void SaveActivityProcess() => Running?.SaveIfDirty();

    public bool HasLocalRes(int id) =>
        BuiltInPack(id) != null || Running?.ActivityId == id && Running.GetActivitySwitch().LocalRes;

    public int GetLocalResVersion(int id) => BuiltInPack(id)?.Version ?? 0;

    ActivityInstallInfo? BuiltInPack(int id) => builtIn.LocalActivities.Find(pack => pack.ActivityId == id);

    /// <summary>Whether the event's content was played in the first layout.</summary>
    public bool HasOldVersionStorage(int id)
    {
        var content = ActivityUpgradeHelper.GetActivityContentId(id);
        var known = storage.Version1LastActivity;
        if (!known.Contains(content) && File.Exists(ActivityResPath.GetProgressPath(content, layout: 1)))
            known.Add(content);
        return known.Contains(content);
    }

    /// <summary>Returns whether there was progress to delete. The running event's is deleted only by force.</summary>
    public bool ResetGameData(int id, bool force)
    {
        var isRunning = Running?.ActivityId == id;
        try
        {
            if (isRunning && !force || !App.Files.Delete(ActivityResPath.GetProgressPath(id)))
                return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            D.Error("{0}", e.Message);
            return false;
        }
        GetActivityOverview(id, addIfWithout: false)?.HasPlayed = false;
        if (isRunning)
            Running!.ResetGame();
        SaveData();
        return true;
    }

    /// <summary>Deletes the event's pack and progress. Its medals stay.</summary>
    public static void DeleteActivity(int id) =>
        ActivityHelper.DeleteDirectory(ActivityResPath.GetPersistentStorageRoot(id));

    public void ClearSyncTag() => App.Prefs.Delete("vorlet_activity_version");

    public bool ExecuteCommand(Command command)
    {
        if (!IsUnlocked())
            return false;
        // A visit brings one dialog, so after the end of an event the next one's invitation waits.
        if (TryShowTimeOver() || TryShowGuide())
            command.Success();
        else
            command.Fail();
        return command.IsSuccess;
    }

    bool TryShowGuide()
    {
        if (Running is not { HasBegun: false } player || !Raise(ref OverviewOf(player.ActivityId).IsGuideShowed))
            return false;
        UIManager.Instance.ShowDialogAsync(
            UIType.ActivityGuide,
            new ActivityGuideArgs(player, player.GetActivitySwitch()),
            audioType: GameAudioType.AudioEventDlgShow
        );
        AnalyticsActivity.SendGuide(player.ActivityId);
        return true;
    }

    // Without its overview the event is not closed a second time, and the next start deletes its pack.
    bool TryShowTimeOver()
    {
        if (schedule!.ToClose is not { } player || !storage.Activities.Remove(player.ActivityId))
            return false;
        SaveData();
        AnalyticsActivity.SendTimeOver(player.ActivityId);
        UIManager.Instance.ShowDialogAsync(
            UIType.ActivityTimeOverDialog,
            new ActivityDialogArgs(player.GetActivitySwitch(), player),
            audioType: GameAudioType.None
        );
        return true;
    }
}
