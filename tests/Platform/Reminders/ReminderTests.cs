/*
 * Follows the notification permission through two questions: the game's own dialog at the start,
 * then the system's question. Later reminders come at the end of a game and depend on the living
 * day and on NextRequestDay. The helpers answer either question, end a game on a chosen day and
 * read the reported events. The device starts with notifications disallowed, so there is something
 * to ask for.
 */
using Device.Analytics;
using Device.Kit;
using Device.Notifications;
using Device.Push;
using Game.Platform.Push;
using Game.Platform.Reminders;
using Vorlet;

namespace Tests.Platform.Reminders;

public sealed class ReminderTests : StartedGame
{
    /// <summary>
    /// Begin reads this at each start; change it before KillAndStart to move the calendar.
    /// </summary>
    int day = 1;

    protected override HeadlessGame Begin()
    {
        var started = new HeadlessGame(
            new()
            {
                DataFolder = folder,
                Now = new(2026, 5, day, 15, 0, 0),
                Set = ["device.notificationsAllowed=false"],
            }
        );
        started.Start();
        return started;
    }

    static bool GameAsks => UIManager.Instance.IsUIOpened(UIType.Android13Push);
    bool DeviceAsks => game.All<PlainQuestion>().Count > 0;

    static string[] Reports(string word) =>
        [
            .. AnalyticsService
                .Instance.Sent.Select(static e =>
                    string.Join(' ', [e.Name, .. e.Pairs.Select(static p => $"{p.value}")])
                )
                .Where(line => line.Contains(word)),
        ];

    void AnswerGame(bool yes)
    {
        var dialog = game.One<Android13PushUI>();
        game.Tap(yes ? dialog.YesBtn : dialog.LaterBtn);
        // Gives the dialog time to close and the system's question time to appear.
        game.Run(.5f);
    }

    void AnswerDevice(bool yes)
    {
        var question = game.One<PlainQuestion>();
        game.Tap(yes ? question.Accept : question.Decline);
    }

    void EndAGameOn(int livingDay)
    {
        // The day must be set first, because the prompt compares it with the next day on which it
        // may ask.
        Env.ModifyLivingDay(livingDay);
        AndroidNotificationPrompt.TryToShowRequestPermission(isFromEnd: true);
        game.Run(.1f);
    }

    [Theory]
    [InlineData(true, false, "yes_btn", "no_btn")]
    [InlineData(false, true, "no_btn", "yes_btn")]
    public void Both_answers_lead_to_the_systems_question_whose_outcome_is_reported_and_kept(
        bool first,
        bool allow,
        string firstButton,
        string secondButton
    )
    {
        AnswerGame(first);
        // The system's question lies over the game and pauses it until answered.
        Assert.True(game.App.Paused);
        AnswerDevice(allow);
        Assert.False(game.App.Paused);
        Assert.Equal(
            [$"btn_click {firstButton} push_guide_dlg", $"btn_click {secondButton} push_os_dlg"],
            Reports("btn_click")
        );

        // A week later the start itself stays quiet, whichever answer was given; the next request
        // is due on day 7 at a game's end.
        day = 8;
        KillAndStart();
        Assert.Equal((false, false), (GameAsks, DeviceAsks));
        Assert.Equal((allow, 7), (PushManager.IsPermissionEnabled(), AndroidNotificationPrompt.NextRequestDay));
    }

    [Fact]
    public void An_unanswered_question_stays_on_escape_and_comes_again_at_the_next_start()
    {
        game.Back();
        game.Run(.5f);
        Assert.True(GameAsks);
        KillAndStart();
        Assert.True(GameAsks);
    }

    [Fact]
    public void A_player_who_refuses_is_asked_once_a_week_for_a_month()
    {
        AnswerGame(yes: false);
        // Puts away the system's question that follows the game's dialog, so the days below start
        // with none open.
        game.Back();
        var askedOn = new List<int>();
        foreach (var livingDay in new[] { 1, 6, 9, 9, 13, 14, 28, 29, 35 })
        {
            EndAGameOn(livingDay);
            if (!DeviceAsks)
                continue;
            askedOn.Add(livingDay);
            AnswerDevice(yes: false);
        }
        // Day 9 makes up for the missed day 7, yet the next question comes on 14, not 16. The
        // second 9 and 13 are too early, and nothing is asked on 29 or 35.
        Assert.Equal([9, 14, 28], askedOn);
        Assert.Equal(3, Reports("no_btn push_allow_dlg").Length);
    }

    [Fact]
    public void An_error_of_the_push_service_grants_nothing_and_allowing_ends_the_questions()
    {
        // The permission request itself fails, which is reported like a refusal.
        NotificationPermission.Instance.Responder.Refuses = true;
        AnswerGame(yes: true);
        Assert.Equal(["btn_click no_btn push_os_dlg"], Reports("push_os_dlg"));

        PushService.Instance.Responder.Refuses = true;
        EndAGameOn(7);
        // Takes out the one error expected from the failed push service; the round still counts as
        // used, so the next day moves to 14.
        Assert.True(game.App.Log.Errors.TryDequeue(out _));
        Assert.Equal((false, 14), (PushManager.IsPermissionEnabled(), AndroidNotificationPrompt.NextRequestDay));

        PushService.Instance.Responder.Refuses = false;
        EndAGameOn(14);
        // With the service back, the question appears, and accepting it moves the next day on to
        // 30.
        AnswerDevice(yes: true);
        Assert.Equal((true, 30), (PushManager.IsPermissionEnabled(), AndroidNotificationPrompt.NextRequestDay));
    }

    [Fact]
    public void Leaving_reports_the_permission_on_the_first_three_days()
    {
        foreach (var livingDay in new[] { 3, 4 })
        {
            Env.ModifyLivingDay(livingDay);
            game.App.Pause(true);
            game.App.Pause(false);
        }
        // Both days leave the game once, but only day 3 is reported.
        Assert.Equal(["notification13_allow not_allow"], Reports("notification13"));
    }
}
