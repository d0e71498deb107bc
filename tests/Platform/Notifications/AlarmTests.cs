/*
 * Covers the way from a notification rule or a single request to an alarm in AlarmService, and the
 * handling of clicks that match no known notification. Alarms are compared in UTC, because they
 * carry Unix milliseconds.
 */
using Device.Notifications;
using Game.Platform.Notifications;

namespace Tests.Platform.Notifications;

public sealed class AlarmTests : RunningGame
{
    public AlarmTests() => GameNotification.Create().Init();

    static DateTime UtcOf(Alarm alarm) => DateTime.UnixEpoch.AddMilliseconds(alarm.UnixMilliseconds);

    [Theory]
    [InlineData(1, 11)]
    [InlineData(7, 10)]
    public void An_alarm_has_true_unix_time_in_summer_too(int month, int utcHour)
    {
        WallClock.SetLocalTimeZone(TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin"));
        NotificationManager.SharedInstance.AddNotificationOnce(1, new(2025, month, 15, 12, 0, 0), "", "", "", 0);
        // Noon in Berlin is 11:00 UTC in January and 10:00 UTC in July, so a fixed offset would
        // fail one of the cases.
        Assert.Equal(new(2025, month, 15, utcHour, 0, 0), UtcOf(Assert.Single(AlarmService.Instance.Alarms)));
    }

    // It is noon on Wednesday the 10th.
    [Theory]
    [InlineData(EPushRuleType.FixedTime, 3, 13, 10)]
    [InlineData(EPushRuleType.FixedTime, 3, 12, 17)]
    [InlineData(EPushRuleType.FixedTime, 9, 13, 14)]
    [InlineData(EPushRuleType.FixedTimeDelayOneDay, 4, 12, 18)]
    [InlineData(EPushRuleType.FixedTimeDelayOneDay, 4, 13, 11)]
    public void A_rule_schedules_its_next_weekday(EPushRuleType type, int weekday, int hour, int dayOfMonth)
    {
        var rule = new PushRulesConfig
        {
            id = 2,
            type = type,
            day = [weekday],
            title = "",
            txt_key = ["push_message_103"],
            time_ = [hour, 0],
        };
        // An hour equal to now is already too late: Wednesday at 12 moves from the 10th to the
        // 17th. With the one-day delay, Thursday at 12 is exactly 24 hours away and moves to the
        // 18th, while 13 stays on the 11th. Weekday 9 is outside the week and lands on Sunday the
        // 14th.
        GameNotification.Instance.HandleFixedTimeNotification(rule, bestScore: 480);
        var alarm = Assert.Single(AlarmService.Instance.Alarms);
        // The alarm id joins rule and weekday: rule 2 on weekday 3 gives 23, so the days of a rule
        // do not replace each other.
        Assert.Equal((20 + weekday, new DateTime(2024, 7, dayOfMonth, hour, 0, 0)), (alarm.Id, UtcOf(alarm)));
        Assert.Contains("480", alarm.Content);
    }

    [Theory]
    [InlineData("""{"from":true,"id":"x","txtKey":"k"}""", "[AppLaunchNotify] can't parse notify info...x -- k")]
    [InlineData("""{"from":true,"id":"99"}""", "[AppLaunchNotify] can't find push cfg ... 99 -- ")]
    [InlineData("""{"id":"x"}""", null)]
    public void A_click_on_an_unknown_notification_is_logged(string message, string? error)
    {
        App.Phone.Send("NotificationManager", "ReceiveAndroid", message);
        Game.Run(0);
        // A message without "from" is not treated as a click and logs nothing.
        Assert.Equal(error, TakeErrors().SingleOrDefault());
    }
}
