/*
 * Runs notifications through a whole game: scheduling, the flash of the minimised window, the
 * click on the banner and the analytics that follow. Pause stands for minimising and Focus for
 * merely losing the front. The last test uses the same pausing to check when a new session is
 * counted.
 */
using Device.Analytics;
using Device.Kit;
using Device.Notifications;
using Game.Platform.Notifications;

namespace Tests.Platform.Notifications;

public sealed class NotificationTests : StartedGame
{
    void ScheduleIn(float seconds) =>
        NotificationManager.SharedInstance.AddNotificationWeekly(
            1,
            game.App.Clock.Now.AddSeconds(seconds),
            "Vorlet",
            "Your board is waiting.",
            "push_message_101",
            0
        );

    /// <summary>
    /// Gives the sent events in their order, each as its name followed by its values, so one
    /// comparison checks both content and sequence.
    /// </summary>
    static string[] Reports(params string[] names) =>
        [
            .. AnalyticsService
                .Instance.Sent.Where(e => names.Contains(e.Name))
                .Select(static e => string.Join(' ', [e.Name, .. e.Pairs.Select(static p => $"{p.value}")])),
        ];

    [Fact]
    public void A_notification_flashes_the_minimised_window_and_a_click_on_it_is_reported()
    {
        var flashes = 0;
        ScheduleIn(60);
        game.Run(0);
        // The alarm has to survive the restart. The flash callback is set afterwards because the
        // restart brings a new app.
        KillAndStart();
        game.App.SystemLayer.FlashWindow = () => flashes++;
        game.App.Pause(true);
        // 50 of the 60 seconds have passed, so nothing may flash yet; the next run goes well
        // beyond the due time.
        game.Run(50);
        Assert.Equal(0, flashes);
        game.Run(60);
        Assert.Equal(1, flashes);

        game.App.Pause(false);
        game.Run(1);
        game.Tap(game.One<PlainBanner>());
        game.Run(1);
        Assert.Empty(game.All<PlainBanner>());
        Assert.Equal(
            [
                "app_start normal normal",
                "push_set -",
                "app_start normal background",
                "push_click 1 push_message_101",
                "app_start push background",
            ],
            Reports("app_start", "push_set", "push_click")
        );
    }

    [Fact]
    public void A_notification_that_is_due_in_front_or_was_cancelled_never_shows()
    {
        ScheduleIn(2);
        // Losing focus is not minimising: the first notification comes due while the game still
        // counts as in front.
        game.App.Focus(false);
        game.Run(3);
        ScheduleIn(2);
        NotificationManager.SharedInstance.CancelNotification(1);
        game.App.Pause(true);
        game.Run(3);
        Assert.Empty(game.All<PlainBanner>());
    }

    [Fact]
    public void A_start_from_a_notification_is_reported_once()
    {
        game.Dispose();
        game = Launched();
        // The clicked alarm must be in place between launch and start, since the start reads it.
        AlarmService.Instance.Clicked = new(2, 0, "", "", "push_message_119");
        game.Start();
        Assert.Equal(["app_start push normal", "push_click 2 push_message_119"], Reports("app_start", "push_click"));
    }

    [Fact]
    public void Coming_back_after_half_an_hour_starts_a_session()
    {
        // No single absence reaches half an hour, but 29 and 2 add up to 31 and start a session.
        // The 5 minutes after that start no other.
        foreach (var minutes in new[] { 29, 2, 5 })
        {
            game.App.Pause(true);
            ((FrameTimeProvider)game.App.Clock.WallClock).Advance(TimeSpan.FromMinutes(minutes));
            game.App.Pause(false);
            game.Run(1);
        }
        Assert.Equal(["ses_start normal", "ses_start background"], Reports("ses_start"));
    }
}
