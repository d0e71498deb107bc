/*
 * Keeps a saved record of the last tracking guide and its time, and derives the next guide from
 * that record and the tracking status. StartAgreeGuide and StartGuide pass a guide to the tracker,
 * which answers through OnGuideFinishCallback. That callback updates the record which the next
 * GetCurGuideType reads. OnWake has to load or create the record before the other instance methods
 * use it.
 */
using Game.Analytics.Counters;
using Game.Modes;
using Game.Platform.Tracking.Dialogs;
using Game.Platform.Tracking.Sdk;
using Game.Tutorials;
using static Game.Platform.Tracking.EGuideType;

namespace Game.Platform.Tracking;

/// <summary>Chooses which guide to the tracking permission is due, and remembers those that were shown.</summary>
public sealed class AdTrackerManager : Manager<AdTrackerManager>
{
    const string Key = "ad_tracker_data";
    const long Day = TimeSpan.SecondsPerDay;

    readonly AndroidAdTracker tracker = new();
    AdTrackerData data = null!;

    static long Now => App.Current.Clock.Now.TimestampSecond();

    protected override void OnWake()
    {
        if (Json.LoadFromPrefs<AdTrackerData>(Key) is { } saved)
        {
            data = saved;
            return;
        }
        // The record is saved at once, so that FirstCode keeps the status of the first start and
        // is not taken again on a later one.
        var status = iOSAdTracking.GetStatus();
        data = new() { FirstPhoneSetting = status == EATTStatus.Denied, FirstCode = (int)status };
        SaveData();
    }

    public void Init() => tracker.Init();

    public void SaveData() => Json.SaveToPrefs(Key, data);

    /// <summary>Leads new and undecided players to the system's prompt; then calls <paramref name="complete"/>.</summary>
    public void StartAgreeGuide(Action? complete)
    {
        if (FreshStatus() != EATTStatus.NotDetermined && !Env.IsNewUser)
        {
            complete?.Invoke();
            return;
        }
        tracker.ShowGuideDialog(AgreeWith, data, response: null, Finished);

        void Finished(bool success, EGuideType type)
        {
            // The caller goes on before the record is updated and saved.
            complete?.Invoke();
            OnGuideFinishCallback(success, type);
        }
    }

    public void OnNewGameStart(StartGameSource source, EGameMode mode)
    {
        if (mode is not (EGameMode.Tradition or EGameMode.Hell))
            return;
        // A new user with 0 or 1 games played is left alone.
        if (Env.IsNewUser && GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.GAME_TIMES) < 2)
            return;
        if (!GameTutorial.IsPlayingTutorial && GuideManager.Instance.IsAllCompleted)
            StartGuide();
    }

    public void StartGuide()
    {
        if (GetCurGuideType(FreshStatus(), data) is not None and var type)
            tracker.ShowGuideDialog(type, data, response: null, OnGuideFinishCallback);
    }

    /// <summary>
    /// The arms are tried from the top, so the one-day pause after AgreeWith comes before its other
    /// cases. Example: the last guide is AgreeWith, FirstPhoneSetting is false and the status is
    /// Denied. Up to 86,399 seconds give None, and from 86,400 on the result is OpenAppSetting.
    /// After OpenPhoneSetting the same player waits 3 days, or 259,200 seconds, for OpenAppSetting
    /// and gets AgreeWith until then.
    /// </summary>
    public static EGuideType GetCurGuideType(EATTStatus status, AdTrackerData data)
    {
        var elapsed = Now - data.LastShowTime;
        var denied = status == EATTStatus.Denied;
        return data.Type switch
        {
            None => AgreeWith,
            AgreeWith when elapsed < Day => None,
            AgreeWith when data.FirstPhoneSetting => OpenPhoneSetting,
            AgreeWith when denied => OpenAppSetting,
            OpenPhoneSetting when data.FirstPhoneSetting => None,
            OpenPhoneSetting => denied && elapsed >= 3 * Day ? OpenAppSetting : AgreeWith,
            OpenAppSetting when denied => AgreeWith,
            _ => None,
        };
    }

    /// <summary>Opens a guide whatever the platform and the saved state say.</summary>
    public void ShowDebugDialog(EGuideType type)
    {
        // With no Tracker set, the dialog closes itself instead of waiting for a prompt. Its
        // callback can still change the saved record, which the settings guides opened below do
        // not.
        if (type == AgreeWith)
            new ATTDialogParam
            {
                NativeDialogRect = IOSAdTracker.ToPixels(new(new(-1), new(-1))),
                GuideFinished = data.FakeGuideFinished,
                onFakeGuideFinishedCallBack = OnGuideFinishCallback,
            }.Show();
        else
            ATTSettingDialogParam.For(type, TextString.ui_challenge_later, UISourceType.Unknown)?.Show();
    }

    EATTStatus FreshStatus()
    {
        var status = iOSAdTracking.GetStatus();
        if (status == EATTStatus.NotDetermined)
        {
            // An undecided status means that the system's prompt can still be shown, so the
            // phone's switch is no longer treated as the first obstacle. Nothing sets the flag
            // back to true.
            data.FirstPhoneSetting = false;
            SaveData();
        }
        return status;
    }

    // The first guide counts as shown even if it was not, so that it is tried only once.
    void OnGuideFinishCallback(bool success, EGuideType type)
    {
        var isFirstGuide = type == AgreeWith && data.Type == None;
        if (!isFirstGuide && !success)
            return;
        // A later AgreeWith that succeeds gets here but keeps the old type and time, so the choice
        // goes on from the last settings guide.
        if (isFirstGuide || type is OpenPhoneSetting or OpenAppSetting)
        {
            data.Type = type;
            data.LastShowTime = Now;
        }
        SaveData();
    }
}
