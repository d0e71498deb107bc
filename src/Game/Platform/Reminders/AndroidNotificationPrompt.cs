/*
 * Schedules the permission questions by the player's living day and keeps that schedule in Prefs.
 * Init handles the first question, which goes through AndroidNotificationSystemRequest; later
 * calls to TryToShowRequestPermission go through PushHelper. NextRequestDay is the shared gate,
 * and a value of MaxRequestDay or more ends the asking for good.
 */
using Game.Analytics.Senders;
using Game.Platform.Push;
using static Game.Platform.Push.PushPermissionCallback;

namespace Game.Platform.Reminders;

/// <summary>
/// Decides when to ask for the notification permission: at the first start through the game's own dialog, then once a
/// week through the push service's, until it is granted or the first month is over.
/// </summary>
public static class AndroidNotificationPrompt
{
    const int MaxRequestDay = 30;
    const int DaysBetweenRequests = 7;
    const string NextRequestDayKey = "android_notification_next_request_day";
    const string HasRequestedKey = "android_notification_has_requested";
    const string DialogName = "push_allow_dlg";

    static Prefs Prefs => App.Current.Prefs;

    /// <summary>The first living day on which the player may be asked again.</summary>
    public static int NextRequestDay
    {
        get => Prefs.GetInt(NextRequestDayKey);
        private set => Prefs.SetInt(NextRequestDayKey, value);
    }

    public static bool IsFirstRequest => Prefs.GetInt(HasRequestedKey) <= 0;

    public static void Init()
    {
        AndroidNotificationSystemRequest.Check();
        if (Env.IsNewUser || IsFirstRequest)
            TryToShowRequestPermission(isFromEnd: false);
    }

    public static void TryToShowRequestPermission(bool isFromEnd)
    {
        if (NextRequestDay >= MaxRequestDay)
            return;
        // A permission already granted, even outside the game, closes the gate permanently, so
        // revoking it later does not bring the question back.
        if (PushManager.IsPermissionEnabled())
        {
            NextRequestDay = MaxRequestDay;
            return;
        }
        var livingDays = Env.LifeDayCount;
        if (livingDays >= MaxRequestDay || livingDays < NextRequestDay)
            return;
        // The first question saves its progress only when the system is about to be asked. If the
        // game ends while its own dialog is open, the first question remains due.
        if (IsFirstRequest)
            AndroidNotificationSystemRequest.RequestPermission(OnSystemRequireDlgShow);
        else
        {
            RequestWithSetting(isFromEnd);
            // The day moves on whatever the player answers; a later Allow raises it to
            // MaxRequestDay.
            UpdateNextRequestDay(livingDays);
        }
    }

    /// <summary>
    /// Moves to the next multiple of seven after the given day: day 0 and day 6 give 7, and day 7
    /// gives 14. Day 28 gives 35, which is past the limit and so ends the asking.
    /// </summary>
    public static void UpdateNextRequestDay(int livingDays) =>
        NextRequestDay = livingDays + DaysBetweenRequests - livingDays % DaysBetweenRequests;

    /// <summary>
    /// Runs just before the system's question, after either button of the game's dialog, and ends
    /// the first-request stage.
    /// </summary>
    public static void OnSystemRequireDlgShow()
    {
        UpdateNextRequestDay(Env.LifeDayCount);
        Prefs.SetInt(HasRequestedKey, 1);
    }

    public static void RequestWithSetting(bool isFromEnd)
    {
        PushHelper.RequestPermission(
            TextString.ui_pushrequire_title,
            TextString.ui_pushrequire_txt3,
            TextString.ui_pushrequire_button_notallow,
            TextString.ui_pushrequire_button_allow,
            PushPermissionResultAction
        );
        var source = isFromEnd ? UISourceType.EndingScr : UISourceType.HomeScr;
        AnalyticsCommon.SendDlgShow(DialogName, UIActiveType.Auto, source);
    }

    /// <summary>
    /// Had matches neither branch, so it logs no click and saves nothing; the next attempt finds
    /// the permission enabled and closes the gate itself.
    /// </summary>
    public static void PushPermissionResultAction(PermissionResultStatus status)
    {
        if (status == PermissionResultStatus.Refuse)
            AnalyticsBtnClick.Click("no_btn", DialogName);
        else if (status == PermissionResultStatus.Allow)
        {
            NextRequestDay = MaxRequestDay;
            AnalyticsBtnClick.Click("yes_btn", DialogName);
        }
    }
}
