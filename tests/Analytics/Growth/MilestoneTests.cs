/*
 * Checks which events are sent when a player's counts reach certain marks, and how days and
 * sessions are counted. Begin sets the clock before Env.Init and the analytics start, and the
 * constructor makes 10 July the player's first day. RestartAt moves to another day as a new
 * program run. EventsSentBy returns the names of the events that an action caused, joined by
 * spaces in the order sent.
 */
using Device.Analytics;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Growth;
using Game.Analytics.Sessions;
using Game.Modes;
using Game.Records;
using static Game.Analytics.Counters.DataKind;

namespace Tests.Analytics.Growth;

public sealed class MilestoneTests : RunningGame
{
    static GameStatistics Statistics => GameStatistics.Instance;

    public MilestoneTests() => Begin("2024-07-10 13:00");

    void Begin(string time)
    {
        SetTime(time);
        Env.Init();
        Analyze.Get<GlobalAnalyze>().Init();
    }

    void RestartAt(string time)
    {
        // Counts that are not flushed would be lost in the restart, and the later marks build on
        // them.
        Statistics.Flush();
        Restart();
        Begin(time);
    }

    static string EventsSentBy(Action what)
    {
        var before = AnalyticsService.Instance.Sent.Count;
        what();
        return string.Join(' ', AnalyticsService.Instance.Sent.Skip(before).Select(static sent => sent.Name));
    }

    static string Reported(DataKind kind, int parameter = -1) =>
        EventsSentBy(() => Statistics.Report(kind, 1, parameter));

    [Fact]
    public void What_a_new_player_reaches_is_told_once()
    {
        Assert.Equal("grt_1r_combo4_1 fb_mobile_level_achieved", Reported(COMBO_COUNT_X4));
        Assert.Equal("grt_1r_combo4_2 grt_1r_combo4_2_new", Reported(COMBO_COUNT_X4));
        Assert.Equal("grt_1r_combo4_3 grt_7r_3d_combo4_3", Reported(COMBO_COUNT_X4));
        // A record of 310 passes the mark of 300 and is also the first record. The next one, 320,
        // passes no new score mark but is the second.
        Assert.Equal("grt_1r_newrecord_300 grt_1r_newrecord_1", Reported(RECORD, 310));
        Assert.Equal("grt_7r_newrecord_2", Reported(RECORD, 320));
        Assert.Equal("grt_1r_holder_id_116", Reported(USE_HOLDER, 116));
        // Each holder piece is told once, so the same id again sends nothing.
        Assert.Equal("", Reported(USE_HOLDER, 116));

        RestartAt("2024-07-11 13:00");
        // One score can pass several marks at once, and all of them are sent, the highest first.
        Assert.Equal(
            "grt_7r_3d_best_2400 grt_7r_3d_best_2048 grt_7r_3d_best_1700 grt_7r_3d_best_1600",
            Reported(GAME_TIMES_END, 2500)
        );
        // The three from the day before still count, which makes this the fourth.
        Assert.Equal("grt_7r_3d_combo4_4", Reported(COMBO_COUNT_X4));
        // Nine days after the start the marks for the first days are closed, so even 3000 sends
        // nothing.
        RestartAt("2024-07-19 13:00");
        Assert.Equal("", Reported(GAME_TIMES_END, 3000));
        // Two ends of a game were reported above, so 38 more make exactly 40.
        Assert.Equal(
            "grt_every_playcount_40 grt_every_playcount_40_us",
            EventsSentBy(() => Statistics.Report(GAME_TIMES_END, 38))
        );
    }

    [Fact]
    public void A_long_round_is_told_on_its_count_and_never_again()
    {
        static string After(int seconds) => EventsSentBy(() => PlayerLifeCycle.RoundEnd(new() { RountTime = seconds }));
        // Rounds add up under each length: the 35 counts for none, the second 40 completes
        // time40_round2, and the first 60 is both the third round of at least 36 seconds and the
        // first of 60. The last 60 finds these marks already told.
        Assert.Equal(
            ["", "", "grt_1r_time40_round2", "grt_1r_time36_round3 grt_1r_time60_round1", ""],
            new[] { 40, 35, 40, 60, 60 }.Select(After)
        );
    }

    [Fact]
    public void Days_count_together_and_in_a_row()
    {
        var heard = new Dictionary<DataKind, int>();
        // At least 13 combos make a day count. The 10th, 11th and 13th give a total of 3, the 12th
        // falls short with 2, and the 18th lies past the first week.
        foreach (var (day, combos) in new[] { (10, 13), (11, 15), (12, 2), (13, 13), (18, 20) })
        {
            RestartAt($"2024-07-{day} 13:00");
            // Subscribed anew after each restart. heard keeps the last value of a kind, so the
            // lone 13th must not report a run shorter than the 2 of the 10th and 11th.
            Statistics.DataEvent += (kind, value, _) => heard[kind] = value;
            for (var n = 0; n < combos; n++)
                FirstWeekDaysInfoHandler.OnCombo();
            GameInfo.Instance.SaveGame();
        }
        Assert.Equal(
            (3, 2, 0),
            (
                heard[FirstWeek_Total_Combo13_Days],
                heard[FirstWeek_Continuity_Combo13_Days],
                heard[FirstWeek_Total_Combo34_Days]
            )
        );
    }

    [Fact]
    public void A_session_lasts_half_an_hour_and_as_long_as_the_player_stays()
    {
        AnalyticsSes.InitSesId();
        string ReturnAfter(int minutes)
        {
            WallClock.Advance(TimeSpan.FromMinutes(minutes));
            return EventsSentBy(static () => AnalyticsSes.CheckSendSesStart(isLaunch: false));
        }
        // A check that sends nothing does not start the half hour again: 30 minutes are still
        // within the session, and one more makes 31 and opens a new one.
        Assert.Equal(["", "ses_start", "", "ses_start"], new[] { 30, 1, 5, 31 }.Select(ReturnAfter));
    }
}
