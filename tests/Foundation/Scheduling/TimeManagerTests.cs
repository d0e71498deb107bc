/*
 * Pins down when the hour and day events are raised while the clock runs, jumps ahead or is set
 * back. Events builds the scene: it sets the time before Env and TimeManager start, registers for
 * both events only then, and returns what was heard while the time passed. The two longer tests
 * call it first and expect silence, then go on with the same running manager.
 */
namespace Tests.Foundation.Scheduling;

public sealed class TimeManagerTests : RunningGame
{
    string Events(string from, TimeSpan time)
    {
        SetTime(from);
        Env.Init();
        TimeManager.Create();
        var seen = new List<string>();
        foreach (var name in (string[])[TimeManager.HOUR_CHANGED, TimeManager.DAY_CHANGED])
            EventBus.Register(seen, name, _ => seen.Add($"{name} {App.Clock.Now:dd HH:mm:ss}"));
        PassTime(time);
        return string.Join(", ", seen);
    }

    /// <summary>
    /// Day events come at noon itself, hour events a whole number of minutes after the start:
    /// 10:17:42 plus 43 minutes gives 11:00:42.
    /// </summary>
    [Theory]
    [InlineData("2024-07-10 11:59:30", 2, "day_changed 10 12:00:00, hour_changed 10 12:00:30")]
    [InlineData("2024-07-10 12:00:01", 1, "")]
    [InlineData(
        "2024-07-10 10:17:42",
        104,
        "hour_changed 10 11:00:42, day_changed 10 12:00:00, hour_changed 10 12:00:42"
    )]
    public void The_day_turns_at_noon(string from, int minutes, string events) =>
        Assert.Equal(events, Events(from, TimeSpan.FromMinutes(minutes)));

    [Fact]
    public void Days_slept_through_count_once_and_the_next_still_turns_at_noon()
    {
        Assert.Equal("", Events("2024-07-10 13:00:00", TimeSpan.FromSeconds(10)));
        var days = new List<int>();
        EventBus.Register(days, TimeManager.DAY_CHANGED, _ => days.Add(Env.LifeDayCount));
        // Three noons pass unseen, so one event takes the life day from 1 to 4; the noon 23 hours
        // later makes it 5, with only 3 days played.
        WallClock.Advance(TimeSpan.FromDays(3));
        PassTime(TimeSpan.FromHours(23));
        Assert.Equal([4, 5], days);
        Assert.Equal((5, 3), (Env.LifeDayCount, Env.PlayDayCount));
    }

    [Fact]
    public void A_clock_that_is_set_back_goes_on_with_the_hours_and_days_of_its_new_time()
    {
        Assert.Equal("", Events("2024-07-13 13:20:00", TimeSpan.FromSeconds(10)));
        var seen = new List<string>();
        foreach (var name in (string[])[TimeManager.HOUR_CHANGED, TimeManager.DAY_CHANGED])
            EventBus.Register(seen, name, _ => seen.Add($"{name} {App.Clock.Now:dd HH:mm:ss}"));
        SetTime("2024-07-10 10:17:42");
        PassTime(TimeSpan.FromMinutes(104));
        Assert.Equal(["hour_changed 10 11:00:43", "day_changed 10 12:00:00", "hour_changed 10 12:00:43"], seen);
    }
}
