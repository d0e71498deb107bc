/*
 * Connects the shared NotificationManager to the game. OnWake subscribes to its click and text
 * events, and Init starts it; a click that comes before Init is held and handed on there. Leaving
 * the game resumes notifications, and coming back checks for a launch and pauses them again. A
 * fixed-time rule goes through HandleFixedTimeNotification to ScheduleDay, which picks and renders
 * a text for each day, and then to NotificationMessage, which works out the date.
 */
using System.Globalization;
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Analytics.Sessions;
using Game.Foundation.Rolls;
using Game.Platform.Reminders;

namespace Game.Platform.Notifications;

/// <summary>Keeps notifications quiet while the game is in front, reports clicks on them, and writes their texts.</summary>
public sealed class GameNotification : Manager<GameNotification>
{
    /// <summary>
    /// Leaves the last digit of a notification id for the day: rule 3 on day 5 gets 35. Days must
    /// stay within 0 to 9, or the ids of neighbouring rules collide.
    /// </summary>
    const int IdsPerRule = 10;

    /// <summary>
    /// While false, clicks are reported to analytics but held back from further handling.
    /// </summary>
    bool inited;
    (string id, string txtKey)? heldLaunch;

    static NotificationManager Notifications => NotificationManager.SharedInstance;

    protected override void OnWake()
    {
        // Subscribed here and not in Init, so that a click raised before or during Init already
        // has a handler.
        Notifications.OnNotificationClick += OnNotificationClick;
        Notifications.OnParamsConvert += OnParamConvert;
        AndroidNotificationPrompt.Init();
    }

    public void Init()
    {
        // Set before the manager starts, so a click raised during its Init goes straight through;
        // the check below then delivers one held from earlier.
        inited = true;
        Notifications.Init();
        CheckLaunchNotification();
    }

    public void OnApplicationPause(bool pauseStatus, int bestScore)
    {
        if (pauseStatus)
        {
            Notifications.ResumeNotification();
            UpdateNotification(bestScore);
        }
        else
        {
            Notifications.CheckLaunchNotification();
            Notifications.PauseNotification();
        }
    }

    /// <summary>No rule is switched on, so nothing is scheduled; the update is still reported.</summary>
    public void UpdateNotification(int bestScore) => AnalyticsCommon.SendPushSet();

    public void OnNotificationClick(string id, string txtKey)
    {
        AnalyticsStartApp.Click(txtKey, id);
        TryToBroadLaunchNotification(id, txtKey);
    }

    /// <summary>
    /// Holds a single click: a second one before Init overwrites the first.
    /// </summary>
    public void TryToBroadLaunchNotification(string id, string txtKey)
    {
        if (inited)
            BroadLaunchNotification(id, txtKey);
        else
            heldLaunch = (id, txtKey);
    }

    public void CheckLaunchNotification()
    {
        if (heldLaunch is not var (id, txtKey))
            return;
        // Emptied before handing on, so one launch is not handled twice.
        heldLaunch = null;
        BroadLaunchNotification(id, txtKey);
    }

    public static void BroadLaunchNotification(string idStr, string txtKey)
    {
        if (!int.TryParse(idStr, CultureInfo.InvariantCulture, out var id))
            D.Error($"[AppLaunchNotify] can't parse notify info...{idStr} -- {txtKey}");
        else if (Config<PushRulesConfig>.Instance.GetData(id) == null)
            D.Error($"[AppLaunchNotify] can't find push cfg ... {idStr} -- {txtKey}");
    }

    /// <summary>
    /// Texts refer to these values by position, so the order is fixed and a new value belongs at
    /// the end. {0} is the game's name, {3} today's score, {4} the all-time score, {5} the best
    /// score and {9} the last value; a text that uses {10} makes Format throw.
    /// </summary>
    public static string OnParamConvert(string content, int bestScore)
    {
        static int Today(DataKind kind) => GameStatistics.Instance.Query(GameStatistics.Group.DAY, kind);

        return string.Format(
            CultureInfo.InvariantCulture,
            content,
            TextString.game_name,
            Today(DataKind.GAME_TIMES),
            Today(DataKind.COMBO_COUNT_X3),
            Today(DataKind.SCORE),
            GameStatistics.Instance.Query(GameStatistics.Group.ALL_TIME, DataKind.SCORE),
            bestScore,
            Env.TopScore,
            Today(DataKind.COMBO_COUNT_X4),
            Today(DataKind.COMBO_COUNT_X5),
            Today(DataKind.COMBO_COUNT_X6)
        );
    }

    /// <summary>Schedules one notification for each weekday of the rule. A day that fails does not stop the others.</summary>
    public void HandleFixedTimeNotification(PushRulesConfig rule, int bestScore)
    {
        try
        {
            // Throws if the rule's hour or minute is out of range, such as hour 24, and the catch
            // below then skips the whole rule. Today's date is only a start, since
            // NotificationMessage moves it to the right weekday.
            var time = App.Clock.Now.Date + new TimeOnly(rule.time_[0], rule.time_[1]).ToTimeSpan();
            foreach (var day in rule.day)
                ScheduleDay(rule, day, time, bestScore);
        }
        catch (Exception e)
        {
            D.Error("the UpdateNotification occur error is {0}:->{1}", rule.id, e);
        }
    }

    void ScheduleDay(PushRulesConfig rule, int day, DateTime time, int bestScore)
    {
        // Declared outside the try so that the error log can name the text that was picked.
        var txtKey = "";
        try
        {
            txtKey = IntVector2Roll.RollText(rule.txt_key);
            NotificationMessage(
                rule.id * IdsPerRule + day,
                Notifications.ContentRender(App.Terms[txtKey], bestScore),
                time,
                DateExtension.IntToDayOfWeek(day),
                delayOneDay: rule.type == EPushRuleType.FixedTimeDelayOneDay,
                txtKey,
                bestScore
            );
        }
        catch (Exception e)
        {
            App.Log.Error(
                $"the UpdateNotification occur error is id:{rule.id}, txtKey:{txtKey}, language:{App.Terms.Language}",
                e.ToString()
            );
        }
    }

    /// <summary>Schedules for the next such weekday; with <paramref name="delayOneDay"/>, more than a day from now.</summary>
    public void NotificationMessage(
        int id,
        string message,
        DateTime dateTime,
        DayOfWeek dayOfWeek,
        bool delayOneDay,
        string txtKey,
        int bestScore
    )
    {
        var now = App.Clock.Now;
        var time = dateTime.SetDayOfWeek(dayOfWeek);
        // A time equal to now counts as past. On Wednesday at 10:00, this week's Monday 09:00
        // moves to next Monday.
        if (time <= now)
            time = time.AddDays(7);
        // On Wednesday at 10:00, Thursday 09:00 is 23 hours away and moves on a week, while
        // Thursday 11:00 stays. Exactly 24 hours away also moves.
        if (delayOneDay && time <= now.AddDays(1))
            time = time.AddDays(7);
        Notifications.AddNotificationWeekly(id, time, TextString.app_name, message, txtKey, bestScore);
    }
}
