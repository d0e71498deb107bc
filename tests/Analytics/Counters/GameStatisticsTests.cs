/*
 * Checks GameStatistics, which counts each DataKind for the current game, the day and all time,
 * and tells DataEvent of each report. Reports change the counts in memory and Flush writes them to
 * the preferences, so the tests flush before a Restart whatever has to survive it. Counts reads
 * the three groups in the order game, day, all time.
 */
using Game.Analytics.Counters;
using Game.Tutorials;
using static Game.Analytics.Counters.GameStatistics;

namespace Tests.Analytics.Counters;

public sealed class GameStatisticsTests : RunningGame
{
    static int[] Counts(DataKind kind) =>
        [Instance.Query(Group.Session, kind), Instance.Query(Group.DAY, kind), Instance.Query(Group.ALL_TIME, kind)];

    void At(int day, int hour)
    {
        // The clock is set first, so that the frame that follows already sees the new hour.
        WallClock.SetUtcNow(new(2024, 7, day, hour, 0, 0, TimeSpan.Zero));
        Game.Run(.02f);
    }

    [Fact]
    public void Each_game_counts_for_itself_and_the_old_ones_are_forgotten()
    {
        var heard = new List<(DataKind, int, int)>();
        Instance.DataEvent += (kind, total, parameter) => heard.Add((kind, total, parameter));

        Instance.Report(DataKind.GAME_TIMES, 1);
        Instance.Report(DataKind.SCORE, 50, 7);
        Assert.Equal([50, 50, 50], Counts(DataKind.SCORE));
        Instance.Flush();
        // Reporting GAME_TIMES begins the next game: the game's score falls to 0 while day and all
        // time stay at 50, and the 8 reported next makes them 58.
        Instance.Report(DataKind.GAME_TIMES, 1);
        Assert.Equal([0, 50, 50], Counts(DataKind.SCORE));
        Instance.Report(DataKind.SCORE, 8);
        Assert.Equal([8, 58, 58], Counts(DataKind.SCORE));
        // The event carries the running total, 58 and not 8, and -1 where no parameter was given.
        Assert.Equal(
            [
                (DataKind.GAME_TIMES, 1, -1),
                (DataKind.SCORE, 50, 7),
                (DataKind.GAME_TIMES, 2, -1),
                (DataKind.SCORE, 58, -1),
            ],
            heard
        );

        // The key ends in the number of the game. Game 1's entry outlives the start of game 2 and
        // goes only with the next Flush, which writes 8 under SCORE_2.
        Assert.True(App.Prefs.Has("GameStatistics-SCORE_1"));
        Instance.Flush();
        Assert.False(App.Prefs.Has("GameStatistics-SCORE_1"));
        Assert.Equal(
            (8, 58),
            (App.Prefs.GetInt("GameStatistics-SCORE_2"), App.Prefs.GetInt("GameStatistics-SCORE_ALL_TIME"))
        );
    }

    [Fact]
    public void Counters_outlive_the_program_once_they_are_flushed()
    {
        Instance.Report(DataKind.USE_HOLDER_OUT, 2);
        Instance.Flush();
        // This report comes after the Flush and is lost in the restart, so the counts are 2 and
        // not 3.
        Instance.Report(DataKind.USE_HOLDER_OUT, 1);
        Restart();
        Assert.Equal([2, 2, 2], Counts(DataKind.USE_HOLDER_OUT));
    }

    [Fact]
    public void The_day_turns_at_noon_but_is_only_looked_up_at_midnight()
    {
        At(11, 11);
        Instance.Report(DataKind.CLEAR, 1);
        At(11, 13);
        Assert.Equal(1, Instance.Query(Group.DAY, DataKind.CLEAR)); // the program still counts for the morning's day
        Instance.Flush();
        Restart();
        // After the restart the day is worked out anew, and 13:00 belongs to another day than
        // 11:00 did.
        Game.Run(.02f);
        Assert.Equal(0, Instance.Query(Group.DAY, DataKind.CLEAR));
        Instance.Report(DataKind.CLEAR, 1);

        App.Frame(11.5f * 3600); // past midnight, on the monotonic clock
        At(12, 1);
        // 01:00 on the 12th still belongs to the day that began at noon on the 11th, so looking
        // the day up again must not clear the 1.
        Assert.Equal(1, Instance.Query(Group.DAY, DataKind.CLEAR));
        Assert.Equal(2, Instance.Query(Group.ALL_TIME, DataKind.CLEAR));
    }

    [Fact]
    public void Nothing_counts_while_the_first_game_is_guided()
    {
        Instance.DataEvent += (_, _, _) => Assert.Fail("nobody should hear of it");
        // With the newbie guide running, both Report and NewReport must leave the counts alone and
        // raise no event.
        GuideManager.Instance.Start(new Tutorials.ScriptedGuide(GuideManager.NEWBIE_GUIDE_NAME));
        Instance.Report(DataKind.SCORE, 50);
        Instance.NewReport(DataKind.FirstWeek_Total_Combo3_Days, 3);
        Assert.Equal([0, 0, 0], Counts(DataKind.SCORE));
    }
}
