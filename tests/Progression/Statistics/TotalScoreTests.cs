/*
 * Tests the store of total scores per day, month and year, including its file format, its count of
 * elapsed periods and the values the chart showed last. Times are passed in explicitly, so most
 * results depend on the arguments; the clock matters mainly when the manager is created, because
 * that fixes a first day. Errors logged on purpose are taken out with TakeErrors.
 */
using Game.Progression.Statistics;

namespace Tests.Progression.Statistics;

public sealed class TotalScoreTests : RunningGame
{
    static DateTime At(string time) => DateTime.Parse(time);

    string FilePath => Path.Combine(Folder, "total_score_storage.dat");

    [Fact]
    public void Points_count_on_the_day_on_which_they_were_scored()
    {
        SetTime("2024-12-31 23:59");
        var scores = TotalScoreManager.Create();
        scores.AddScore(10, At("2024-12-31 23:59"));
        scores.AddScore(7, At("2025-01-01 00:01"));
        scores.AddScore(5, At("2025-01-01 09:00"));
        scores.Save();
        // Reading the file is only reliable after the flush, which completes the pending write.
        App.Files.Flush();
        Assert.Equal(
            """{"version":1,"firstCountOaDay":45657,"TotalScore":22,"DayScores":{"45657":10,"45658":12},"MonthScores":{"24300":10,"24301":12},"YearScores":{"2024":10,"2025":12},"lastGameDayScores":{}}""",
            File.ReadAllText(FilePath)
        );
        Restart();
        scores = TotalScoreManager.Create();
        Assert.Equal(
            (22, 12, 12, 12, 0),
            (
                scores.GetTotalScore(),
                scores.GetDayScore(At("2025-01-01")),
                scores.GetMonthScore(At("2025-01-31")),
                scores.GetYearScore(At("2025-06-01")),
                scores.GetDayScore(At("2025-01-02"))
            )
        );
    }

    /// <summary>
    /// Calendar periods touched are counted, not time elapsed: 31 January to 1 February is 2 days,
    /// 2 months and 1 year. A first day in the future still gives 1 of each.
    /// </summary>
    [Theory]
    [InlineData("2024.1.31", "2024-02-01 08:00", 2, 2, 1)]
    [InlineData("2024.12.20", "2025-01-03 23:00", 15, 2, 2)]
    [InlineData("2024.7.10", "2024-07-10 00:00", 1, 1, 1)]
    [InlineData("2025.7.10", "2024-07-10 12:00", 1, 1, 1)]
    [InlineData("2024.13.1", "2024-07-10 12:00", 1, 1, 1)] // no such day: the count still begins today
    public void Counted_periods_include_the_first(string first, string now, int days, int months, int years)
    {
        var scores = TotalScoreManager.Create();
        scores.DebugSetFirstDay(first);
        TakeErrors(); // a date that does not exist is refused
        Assert.Equal(
            (days, months, years),
            (
                scores.GetDayFromFirstRecord(At(now)),
                scores.GetMonthFromFirstRecord(At(now)),
                scores.GetYearFromFirstRecord(At(now))
            )
        );
    }

    [Fact]
    public void A_clock_that_was_ahead_at_first_does_not_shorten_the_chart()
    {
        SetTime("2025-07-10 12:00");
        var scores = TotalScoreManager.Create();
        // Scoring on an earlier day than the recorded first day moves that day back. The count
        // then covers 10, 11 and 12 July; otherwise it would stay at 1.
        scores.AddScore(30, At("2024-07-10 12:00"));
        Assert.Equal(3, scores.GetDayFromFirstRecord(At("2024-07-12 12:00")));
    }

    [Fact]
    public void The_chart_grows_from_what_it_showed_last()
    {
        var scores = TotalScoreManager.Create();
        var now = At("2024-07-10 12:00");
        List<(int day, int score)> shown = [];
        scores.AddScore(30, now);
        scores.ChangeLastOnGameEnd(shown, now, 2);
        scores.AddScore(12, now);
        scores.ChangeLastOnGameEnd(shown, now, 2);
        // Each call appends two days to the list without clearing it, giving the values stored by
        // the previous call before saving the current ones. Hence 30 appears only in the second
        // pair, and 42 is stored afterwards.
        Assert.Equal([(45482, 0), (45483, 0), (45482, 0), (45483, 30)], shown);
        Assert.Equal(42, scores.GetLastDayScore(now));
    }

    [Fact]
    public void A_single_period_can_be_corrected_by_hand()
    {
        var scores = TotalScoreManager.Create();
        // The number of parts in the key selects day, month or year, and only that period is set,
        // so the total stays 0. The last two keys fit no form and log one error each.
        foreach (var key in new[] { "2024.7.10", "2024.7", "2024", "today", "2024.7.10.1" })
            scores.DebugSetScore(key, 9);
        var now = At("2024-07-10");
        Assert.Equal(
            (0, 9, 9, 9),
            (scores.GetTotalScore(), scores.GetDayScore(now), scores.GetMonthScore(now), scores.GetYearScore(now))
        );
        Assert.Equal(["日期格式不正确", "日期格式不正确"], TakeErrors());
    }
}
