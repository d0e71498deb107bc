/*
 * Shows the game's dialog, then asks the system for the permission and watches pause and resume
 * for the result. RequestPermission stores the callback, SendRequest marks the question as open,
 * and the next resume reads the permission and logs it as a click. Pauses also report the
 * permission state during the first days.
 */
using Game.Analytics;
using Game.Analytics.Catalogue;
using Game.Analytics.Senders;
using Game.Platform.DeviceTools;
using Game.Platform.Push;

namespace Game.Platform.Reminders;

/// <summary>
/// Leads from the game's question about reminders to the system's. The system gives no answer, so the outcome is read
/// when the game resumes.
/// </summary>
public sealed class AndroidNotificationSystemRequest : Manager<AndroidNotificationSystemRequest>
{
    const int FirstLevelThatAsks = 33;
    const int LastReportedDay = 3;

    Action? onSystemDlgShow;
    bool isWaitingResult;

    /// <summary>
    /// Creates the manager, which has to exist before RequestPermission uses Instance and to hear
    /// pauses and resumes.
    /// </summary>
    public static void Check() => Create();

    public static void Init() => Check();

    /// <param name="onSystemDlgShow">Called just before the system is asked.</param>
    public static void RequestPermission(Action? onSystemDlgShow)
    {
        Instance.onSystemDlgShow = onSystemDlgShow;
        var args = new Android13PushArgs(OnYesBtn: Instance.SendRequest, OnLaterBtn: Instance.SendRequest);
        UIManager.Instance.Show(UIType.Android13Push, args, audioType: GameAudioType.AudioDlgShow);
    }

    public void SendRequest()
    {
        // Set before the system is asked, so that the resume after its dialog is recognised.
        isWaitingResult = true;
        onSystemDlgShow?.Invoke();
        AndroidNativeBridge.RequestNotificationPermission();
    }

    protected override void OnAppPause(bool paused)
    {
        if (paused)
            ReportState();
        else if (isWaitingResult)
        {
            // Cleared at the first resume, so one question logs one answer.
            isWaitingResult = false;
            AnalyticsBtnClick.Click(PushManager.IsPermissionEnabled() ? "yes_btn" : "no_btn", "push_os_dlg");
        }
    }

    static void ReportState()
    {
        // Phones below API level 33 have no such runtime permission to report. Living day 3 still
        // reports, and day 4 does not.
        if (AndroidNativeBridge.GetSDKInt() < FirstLevelThatAsks || Env.LifeDayCount > LastReportedDay)
            return;
        var state = PushManager.IsPermissionEnabled() ? "allow" : "not_allow";
        GameAnalytics.SendEvent(new Notification13Allow { State = state });
    }
}
