using System.Text;
using System.Text.Json;
using Game.Analytics.Senders;
using Game.Events.Packs;
using Game.Online.Downloads;
using Game.Shell.Assets;

namespace Game.Events.Manifest;

/// <summary>
/// Follows the manifest: fetches the packs of running and coming events, closes the one that has ended, and deletes
/// what is no longer wanted. It starts from the cached manifest, so an installed event never waits for the server.
/// </summary>
sealed class ActivitySchedule(ActivityManifestStorage storage)
{
    const string Route = "/vorlet/v1/activity?platform=android&is_all=false";
    const float RetrySeconds = 600;

    readonly ActivitySwitchFilter filter = new();
    readonly List<ActivityResChecker> checkers = [];
    double retryTime = double.MaxValue;

    /// <summary>The event that is being played. It is chosen once in a run.</summary>
    public ActivityPlayer? Running { get; private set; }

    /// <summary>An event that has ended, which the player is still to be told.</summary>
    public ActivityPlayer? ToClose { get; private set; }

    static App App => App.Current;

    public void Start()
    {
        filter.Init(storage.Activities);
        UpdateActivitySwitch(
            CachedManifest() ?? ResourceManager.Instance.LoadTextAsset("Config/ActivityManifest")?.Text,
            mayDownload: false // its addresses may belong to somebody else by now
        );
        UpdateResChecker();
        RequestManifest();
    }

    public void Update()
    {
        if (App.Clock.Time > retryTime)
            RequestManifest();
        UpdateResChecker();
    }

    static string? CachedManifest() =>
        App.Files.Read(
            ActivityResPath.ManifestCache,
            static bytes =>
            {
                var text = Encoding.UTF8.GetString(bytes);
                ManifestEntry.ListOf(text); // throws for a damaged file, so that its backup is read
                return text;
            }
        );

    void RequestManifest()
    {
        retryTime = double.MaxValue;
        HttpHelper.RequestText(App.Network.ServerAddress + Route, OnManifest);
    }

    void OnManifest(string? text)
    {
        if (string.IsNullOrEmpty(text))
            retryTime = App.Clock.Time + RetrySeconds;
        else if (UpdateActivitySwitch(text, mayDownload: true))
        {
            App.Files.Write(ActivityResPath.ManifestCache, Encoding.UTF8.GetBytes(text));
            DeleteUnlisted(ManifestEntry.ListOf(text));
        }
    }

    /// <summary>Returns whether every entry was understood. A malformed one does not stop the others.</summary>
    bool UpdateActivitySwitch(string? manifest, bool mayDownload)
    {
        if (string.IsNullOrEmpty(manifest))
            return false;
        try
        {
            var entries = ManifestEntry.ListOf(manifest);
            HashSet<int> skipped = [];
            ForEach(entries, "filter activity error:", entry => skipped.Add(filter.GetSkippedId(entry)));
            return ForEach(
                entries,
                "parse activity error:",
                entry =>
                {
                    if (!skipped.Contains(entry.Id))
                        CheckActivity(entry, mayDownload);
                }
            );
        }
        catch (JsonException e)
        {
            // A network that asks the player to log in answers with its own page.
            App.Log.Warn($"[Activity] The manifest cannot be read: {e.Message}");
            return false;
        }
    }

    static bool ForEach(List<ManifestEntry> entries, string errorPrefix, Action<ManifestEntry> step)
    {
        var succeeded = true;
        foreach (var entry in entries)
            try
            {
                step(entry);
            }
            catch (Exception e)
            {
                ActivityHelper.Error(errorPrefix + e);
                succeeded = false;
            }
        return succeeded;
    }

    void CheckActivity(ManifestEntry entry, bool mayDownload)
    {
        if (
            checkers.Exists(checker => checker.ActivitySwitch.Id == entry.Id)
            || !filter.IsVersionValid(entry["min_version"], entry["max_version"])
            || !filter.IsABTestParamValid(entry.Id, entry["abtest"])
        )
            return;
        var activity = entry.ToSwitch();
        var time = filter.GetTimeTag(activity.StartTime, activity.EndTime);
        var isOver = time is ETimeTag.Expired or ETimeTag.ExpiredWith1Day;
        if (time == ETimeTag.StandBy || isOver && IdsInUse().Contains(activity.Id))
            return;
        if (isOver && !filter.IsActivityPlaying(activity.Id))
        {
            storage.Activities.Remove(activity.Id);
            ActivityManager.DeleteActivity(activity.Id);
            return;
        }
        var checker = new ActivityResChecker(activity);
        checker.Begin(mayDownload);
        if (checker.Complete || mayDownload)
            checkers.Add(checker);
        if (time == ETimeTag.Running)
            ReportMatch(activity.Id);
    }

    void ReportMatch(int id)
    {
        if (id == storage.LastRunningActivityId)
            return;
        AnalyticsActivity.SendMatch(id);
        storage.LastRunningActivityId = id;
        ActivityManager.Instance.SaveData();
    }

    void UpdateResChecker()
    {
        for (var i = checkers.Count - 1; i >= 0; i--)
        {
            var checker = checkers[i];
            if (checker.Complete)
            {
                checkers.RemoveAt(i);
                Open(checker.ActivitySwitch);
                if (checker.Downloaded && Running?.ActivityId == checker.ActivitySwitch.Id)
                    Running.ReloadPack(checker.ActivitySwitch);
            }
            else if (!checker.Loading && App.Clock.Time > checker.NextTryTime)
                checker.Begin();
        }
    }

    /// <summary>Uses a pack that is ready: to play the event while it runs, and to close it afterwards.</summary>
    void Open(ActivitySwitch activity)
    {
        var time = filter.GetTimeTag(activity.StartTime, activity.EndTime);
        if (time == ETimeTag.LaunchIn7Day || time == ETimeTag.Running && Running != null)
            return;
        var player = new ActivityPlayer();
        player.Init(activity);
        if (player.GetLevelCount() == 0)
            ActivityHelper.Error($"Activity:{activity.Id} has no levels and is left out.");
        else if (time == ETimeTag.Running)
        {
            Running = player;
            EventBus.Call(EventDef.ActivityReady);
        }
        else
        {
            player.TryObtainReward(out _); // no level page will open to hand it out
            if (ToClose == null || player.HasBegun)
                ToClose = player;
        }
    }

    // Only a whole answer of the server may declare a pack unwanted. Progress stays until its event has been closed.
    void DeleteUnlisted(List<ManifestEntry> entries)
    {
        if (!Directory.Exists(ActivityResPath.PersistentActivityRoot))
            return;
        var wanted = entries.Select(static entry => entry.Id).Concat(IdsInUse()).Select(static id => $"{id}");
        var found = Directory.GetDirectories(ActivityResPath.PersistentActivityRoot).Select(Path.GetFileName);
        foreach (var name in found.Except(wanted))
        {
            var folder = ActivityResPath.GetPersistentStorageRoot(name!);
            if (int.TryParse(name, out var id) && filter.IsActivityPlaying(id))
                PackInstaller.Remove(folder);
            else
                ActivityHelper.DeleteDirectory(folder);
        }
    }

    /// <summary>Includes the events whose progress a pack that is still on its way will take over.</summary>
    IEnumerable<int> IdsInUse()
    {
        if (Running != null)
            yield return Running.ActivityId;
        if (ToClose != null)
            yield return ToClose.ActivityId;
        foreach (var coming in checkers.Select(static checker => checker.ActivitySwitch))
        {
            yield return coming.Id;
            yield return coming.UpgradeId;
            yield return coming.OverrideId;
        }
    }
}
