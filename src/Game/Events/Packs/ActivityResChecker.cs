/*
 * Brings one event's pack into a usable state and reports the outcome through public flags. Begin
 * looks up the installed pack with GetInstallInfo and either accepts it through SetSuccess or
 * calls Download, whose callback unzips and ends in SetSuccess or SetFail. SetSuccess also imports
 * from earlier events before it sets Complete. The steps share the ActivitySwitch entry: LocalRes
 * and ResourceVersion, as left by one step, decide what the next one saves.
 */
using Game.Analytics.Senders;
using Game.Events.Manifest;
using Game.Events.Medals;
using Game.Online.Downloads;
using Game.Shell.Assets;

namespace Game.Events.Packs;

public enum EResErrorCode
{
    None = 0,
    DownloadError = 1,
    UnzipError = 2,
    ResNotFull = 3,
    /// <summary>
    /// Covers both a pack that was refused before the swap and one that fails the check after it.
    /// </summary>
    ResNotFullAfterUnzip = 4,
}

/// <summary>Makes one event's pack usable: keeps the installed one, or downloads and installs it.</summary>
public sealed class ActivityResChecker(ActivitySwitch activity)
{
    const float RetrySeconds = 600;

    long beginTime;

    public ActivitySwitch ActivitySwitch => activity;
    public bool Complete { get; private set; }
    public bool Loading { get; private set; }

    /// <summary>Whether this checker has put new files in place.</summary>
    public bool Downloaded { get; private set; }
    public EResErrorCode Error { get; private set; }

    /// <summary>The game time after which a failed attempt is repeated.</summary>
    public double NextTryTime { get; private set; }

    static ActivityManager Events => ActivityManager.Instance;
    static long Now => App.Current.Clock.Now.TimestampMs();

    /// <summary>
    /// Also notes in the entry whether its pack is the built-in one; a downloaded one comes first. Medal pictures that
    /// were never copied, or are damaged, are copied from it again.
    /// </summary>
    public static ActivityInstallInfo GetInstallInfo(ActivitySwitch? activity)
    {
        if (activity == null)
            return ActivityInstallInfo.NotInstall;
        var id = activity.Id;
        if (IsResFull(id, needWriteMedals: !BundleFile.IsSound(MedalPictures.CopyPath(id))))
        {
            activity.LocalRes = false;
            var saved = ActivityHelper.LoadStorageFromPath<ActivityInstallInfo>(ActivityResPath.GetInstallInfoPath(id));
            return new() { ActivityId = id, Version = saved.Version };
        }
        if (!Events.HasLocalRes(id))
            return ActivityInstallInfo.NotInstall;
        activity.LocalRes = true;
        return new()
        {
            ActivityId = id,
            Version = Events.GetLocalResVersion(id),
            IsLocalActivity = true,
        };
    }

    /// <summary>Whether the downloaded pack is complete. If so, its dependencies and texts are made known.</summary>
    public static bool IsResFull(int id, bool needWriteMedals)
    {
        try
        {
            // Nothing is registered until the manifest and its bundles have passed, so an
            // incomplete pack adds no dependencies or texts.
            if (ActivityResManifest.OfCompletePack(ActivityResPath.GetPersistentStorageRoot(id)) is not { } pack)
                return false;
            foreach (var (bundle, needs) in pack.Deps)
                AssetBundleManager.Instance.AddExternDeps(bundle, needs);
            foreach (var term in pack.Terms)
                App.Current.Terms.Add(term.Term, term.Languages);
            if (needWriteMedals)
                MedalManager.Instance.CopyMedalBundleFile(id, ActivityResPath.GetMedalBundlePath(id));
            return true;
        }
        catch (Exception e)
        {
            // A failure counts as an incomplete pack, so GetInstallInfo falls back to the built-in
            // one or reports none.
            ActivityHelper.Error("CheckResultFull Failed:" + e);
            return false;
        }
    }

    /// <summary>Without <paramref name="mayDownload"/> only an installed pack that needs no update is accepted.</summary>
    public void Begin(bool mayDownload = true)
    {
        Complete = false;
        var installed = GetInstallInfo(activity);
        // This asks IsOutdated and not NeedUpdateResource, because the latter may call
        // ResetGameData although no download would follow. On return Complete and Loading are both
        // false.
        if (!mayDownload && (installed.IsNotInstall || IsOutdated(installed)))
            return;
        Loading = true;
        beginTime = Now;
        if (installed.IsNotInstall || NeedUpdateResource(installed))
        {
            Download();
            return;
        }
        // A played event may keep an older pack, so the entry takes over the version that is
        // really there. With 5 installed and 7 in the entry, SetSuccess then saves 5; saving 7
        // would make the old pack pass as current.
        activity.ResourceVersion = installed.Version;
        SetSuccess();
    }

    /// <summary>
    /// The order matters: ResetGameData is reached only for an outdated pack under the policy All,
    /// and if it returns false, the installed pack stays in use.
    /// </summary>
    bool NeedUpdateResource(ActivityInstallInfo installed) =>
        IsOutdated(installed)
        && (activity.UpdatePolicy != EUpdatePolicy.All || Events.ResetGameData(activity.Id, force: false));

    /// <summary>
    /// Any difference counts, so an entry with version 2 also outdates an installed 3. Under other
    /// policies than All, a played event keeps its pack; one without an overview counts as not
    /// played.
    /// </summary>
    bool IsOutdated(ActivityInstallInfo installed) =>
        installed.Version != activity.ResourceVersion
        && (
            activity.UpdatePolicy == EUpdatePolicy.All
            || Events.GetActivityOverview(activity.Id, addIfWithout: false) is not { HasPlayed: true }
        );

    void Download()
    {
        // Must be false before SetSuccess, which saves install info only for a pack that is not
        // built in.
        activity.LocalRes = false;
        var zip = $"{ActivityResPath.PersistentActivityCache}{activity.Id}.zip";
        HttpHelper.DownloadFileToPath(
            activity.ZipPath,
            zip,
            arrived =>
            {
                // A failed download skips the installer, so a pack that is already installed stays
                // untouched.
                var error = arrived ? UnzipFile(zip) : EResErrorCode.DownloadError;
                if (error != EResErrorCode.None)
                {
                    SetFail(error);
                    return;
                }
                Downloaded = true;
                SetSuccess();
                // Sent after SetSuccess, so the duration in milliseconds includes unzipping and
                // importing.
                AnalyticsActivity.SendDownloadSuccess(activity.Id, Now - beginTime);
            }
        );
    }

    EResErrorCode UnzipFile(string zip)
    {
        try
        {
            // IsResFull runs again on the final folder because it also registers the new pack's
            // dependencies and texts and renews the medal copy.
            return PackInstaller.Install(activity.Id, zip) && IsResFull(activity.Id, needWriteMedals: true)
                ? EResErrorCode.None
                : EResErrorCode.ResNotFullAfterUnzip;
        }
        catch (Exception e)
        {
            App.Current.Log.Warn($"[Activity] The pack of {activity.Id} could not be unzipped: {e.Message}");
            return EResErrorCode.UnzipError;
        }
    }

    void SetSuccess()
    {
        // The installer deletes the old info file along with the old pack, so this has to be
        // written after the swap.
        if (!activity.LocalRes)
            ActivityHelper.SaveStorageToPath(
                ActivityResPath.GetInstallInfoPath(activity.Id),
                new ActivityInstallInfo { ActivityId = activity.Id, Version = activity.ResourceVersion }
            );
        if (Events.GetActivityOverview(activity.Id, addIfWithout: false) is not { HasUpgrade: true })
            ImportEarlierEvents();
        Complete = true;
        Loading = false;
    }

    void ImportEarlierEvents()
    {
        // This import goes first, and CopyProgress never replaces a file, so progress copied here
        // wins over that of the overridden event below.
        if (activity.UpgradeId != 0)
            ActivityUpgradeHelper.Upgrade(
                activity.UpgradeId,
                activity.Id,
                activity.UpgradeProgressImportType,
                activity.UpgradeMedalImportType
            );
        if (activity is { OverrideId: not 0, OverrideType: EOverrideType.Hard })
            ActivityUpgradeHelper.Upgrade(
                activity.OverrideId,
                activity.Id,
                activity.OverrideProgressImportType,
                activity.OverrideMedalImportType
            );
        Events.SetHasUpgrade(activity.Id);
    }

    void SetFail(EResErrorCode code)
    {
        Error = code;
        Complete = false;
        Loading = false;
        // Counted in game time, unlike beginTime: a failure at 50 gives 650. Nothing here starts
        // the retry.
        NextTryTime = App.Current.Clock.Time + RetrySeconds;
        AnalyticsActivity.SendDownloadFailed(activity.Id, code, Now - beginTime);
    }
}
