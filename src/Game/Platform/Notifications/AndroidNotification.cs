/*
 * Schedules, cancels, pauses and resumes notifications through static methods of a Java alarm
 * class, where the group id identifies a notification. Init hands over the notification that
 * opened the game, if there is one, and in either case ends by pausing.
 */
using Engine.Platform;
using Game.Analytics.Counters;

namespace Game.Platform.Notifications;

public sealed class AndroidNotification : INotification
{
    static PhoneClass Alarms => App.Current.Phone.Class("com.oskaro.engine.alarm.AlarmUtils");

    public void Init(NotificationEvent onLaunch)
    {
        if (IsFromNotification())
        {
            var txtKey = Alarms.Method<Func<string>>("getNotificationTxtKey")();
            onLaunch(Alarms.Method<Func<string>>("getNotificationId")(), txtKey);
            GameStatistics.Instance.Report(DataKind.SCREEN_SPLASH, 1, -1);
        }
        PauseNotification();
    }

    public void AddNotification(NotificationData data, int bestScore)
    {
        // Clears both the pending alarm and the notification already on display for this group, so
        // adding group 12 twice leaves only the second.
        CancelNotification(data.GroupId);
        DismissNotification(data.GroupId);
        // Despite its name this gives seconds. DateExtension.TimestampMs would be an hour off in summer.
        var unixSeconds = TimeUtils.UnixTimestampMs(data.Time);
        var setAlarm = Alarms.Method<Action<int, long, string, string, string>>("setAlarm");
        // The alarm is set in milliseconds: 1,700,000,000 seconds become 1,700,000,000,000.
        setAlarm(data.GroupId, unixSeconds * 1000, data.Title, data.Content, data.TxtKey);
    }

    public void ResumeNotification() => Alarms.Method<Action>("resumeNotification")();

    public void PauseNotification() => Alarms.Method<Action>("pauseNotification")();

    /// <summary>
    /// Cancels the alarm only; AddNotification dismisses a displayed notification with a separate
    /// call.
    /// </summary>
    public void CancelNotification(int groupId) => Alarms.Method<Action<int>>("cancelAlarm")(groupId);

    static void DismissNotification(int groupId) => Alarms.Method<Action<int>>("dismissNotification")(groupId);

    /// <summary>Nothing to check: this platform reports a click by a message.</summary>
    public void CheckLaunchNotification() { }

    public bool IsFromNotification() => Alarms.Method<Func<bool>>("getFromNotification")();
}
