/*
 * Checks independent helpers for time, calendar, text, progress, logging and sprites against
 * worked values; tests that provoke errors take them from the log, so that these do not fail the
 * test.
 */
namespace Tests.Foundation.Tools;

public sealed class ToolTests : RunningGame
{
    [Fact]
    public void Stored_times_come_back_on_a_clock_far_from_Greenwich()
    {
        // An offset of 5:45 shows up a conversion that forgets the zone or rounds it to hours.
        WallClock.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("far", TimeSpan.FromMinutes(345), "far", "far"));
        var now = App.Clock.Now;
        Assert.Equal(17, now.Hour);
        Assert.Equal(
            (now, now),
            (now.TimestampMs().ConvertToDateTime(), ((int)now.TimestampSecond()).ConvertToDateTime())
        );
        // Despite its name, UnixTimestampMs is expected to count seconds, as GetUnixTimeMap does.
        Assert.Equal(App.Clock.WallClock.GetUtcNow().ToUnixTimeSeconds(), TimeUtils.UnixTimestampMs(now));
        Assert.Equal(TimeUtils.GetUnixTimeMap(), TimeUtils.UnixTimestampMs(now));
        Assert.Equal(90, TimeUtils.GetLeftTimeToSeconds(now.AddSeconds(90).TimestampMs()));
    }

    /// <summary>
    /// The Julian week is the day divided by 7: 2460500 / 7 = 351500, so it turns on Monday at
    /// noon. Floor and ceiling count from midnight and agree only at midnight itself.
    /// </summary>
    [Theory]
    [InlineData("2024-07-08 11:59:59", 2460499, 351499, 45481, 45482)]
    [InlineData("2024-07-08 12:00:00", 2460500, 351500, 45481, 45482)]
    [InlineData("2024-07-08 00:00:00", 2460499, 351499, 45481, 45481)]
    public void Day_numbers_change_at_noon_and_weeks_on_Monday(
        DateTime date,
        int day,
        int week,
        int floor,
        int ceiling
    ) =>
        Assert.Equal(
            (day, week, floor, ceiling),
            (date.GetJulianDay(), date.GetJulianWeek(), date.GetOADate(), date.ToOADayInt())
        );

    /// <summary>
    /// Elapsed time is cut to whole days: 6 days 2 hours count as 6, and 23 hours backwards as
    /// none, hence the same week.
    /// </summary>
    [Theory]
    [InlineData("2024-07-08 23:00", "2024-07-15 01:00", true)]
    [InlineData("2024-07-07 10:00", "2024-07-08 11:00", false)]
    [InlineData("2024-07-08 09:00", "2024-07-07 10:00", true)]
    public void Weeks_are_compared_by_whole_days(DateTime a, DateTime b, bool same) =>
        Assert.Equal(same, DateHelper.IsInSameWeek(a, b));

    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(3_723_999, "01:02:03")]
    [InlineData(360_000_000, "100:00:00")]
    public void Time_left_reads_like_a_clock(long ms, string text) =>
        Assert.Equal(text, TimeUtils.MillisecondsToString(ms));

    [Theory]
    [InlineData("a.b@c.de", true)]
    [InlineData("a@b", false)]
    [InlineData("a b@c.de", false)]
    [InlineData("a@c.de\n", false)]
    public void Mail_addresses_are_told_from_other_texts(string text, bool valid) =>
        Assert.Equal(valid, TextUtils.IsValidEmail(text));

    /// <summary>
    /// The second argument is a gain, not an end: 8 + 15 = 23 passes 10, 15 and 20, reported as
    /// mark index and running total, with the bar starting over after 10.
    /// </summary>
    [Fact]
    public void A_bar_that_begins_anew_reports_each_mark_it_passes() =>
        Assert.Equal([(1, 10), (0, 15), (1, 20)], Utils.CycleProgress(8, 15, [5, 10], 10));

    [Fact]
    public void Braces_in_a_log_message_are_placeholders_only_when_there_are_arguments()
    {
        D.Info("silent {0}", 1);
        D.Error("{just braces}");
        D.Error("{0} of {1}", 2, null);
        var spoken = new List<string>();
        App.Log.Written += line => spoken.Add(line.ToString());
        D.Warn("silent {0}", 1);
        // A colour is no placeholder argument, and the Warn without one writes no line here.
        D.Warn("loud {0}", SKColors.Red, 1);
        D.Info("{}", SKColors.Red);
        Assert.Equal(["{just braces}", "2 of "], TakeErrors());
        Assert.Equal(["WARNING loud 1", "{}"], spoken);
    }

    [Fact]
    public void A_sprite_gives_its_texture_coordinates_in_the_atlas()
    {
        using var picture = SKImage.Create(new(8, 4));
        var sprite = new Sprite(new(picture), SKRect.Create(2, 0, 4, 1));
        // The second coordinate is counted from the bottom: the rectangle's top edge at 0 gives 1,
        // its lower edge 1 - 1/4 = .75. The first runs from 2/8 to 6/8.
        Assert.Equal([new(.25f, .75f), new(.25f, 1), new(.75f, 1), new(.75f, .75f)], sprite.GetUvInAtlas());
        Assert.Equal(new Vector2[4], default(Sprite).GetUvInAtlas());
        Assert.Equal(["GetUvInAtlas: sprite is null!!"], TakeErrors());
    }
}
