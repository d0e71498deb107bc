/*
 * Drives the trophy calendar through the real screens. PlayOn moves the clock to a day and scores
 * points there, Open taps its way through the settings to the calendar, and Read turns the visible
 * month into one line of text that the tests compare. Days are played before the calendar is
 * opened.
 */
using Game.Home;
using Game.Progression.Today;
using Game.Progression.Trophies;

namespace Tests.Progression.Trophies;

public sealed class CalendarTests : StartedGame
{
    static TodayScoreManager Today => TodayScoreManager.Instance;

    void PlayOn(DateTime day, int points)
    {
        ((FrameTimeProvider)game.App.Clock.WallClock).Advance(day.Date - game.App.Clock.Now.Date);
        // The day has to change before the points are added, or they would count for the day
        // before.
        Today.UpdateDate();
        Today.OnScoreAddedListener(points);
        Today.UpdateTrophy(out _, out _, out _);
    }

    CalendarUI Open()
    {
        // The settings can still be open after a step back from the calendar, and then the home
        // page must not be asked for them again.
        if (game.All<SettingUI>().Count == 0)
            game.Tap(game.One<HomePageUI>().Settings);
        game.Run(seconds: .3f);
        game.Tap(game.One<SettingUI>().Calendar.Button);
        game.Run(seconds: .3f);
        return game.One<CalendarUI>();
    }

    /// <summary>Tells the title, the cells in use and each trophy as day:step.</summary>
    static string Read(CalendarUI calendar)
    {
        var days = calendar.Days.Index().Where(static day => day.Item.Active).ToList();
        var cups = days.Select(static day => day.Item)
            .Where(static day => day.TrophyId != TodayScoreDefine.TrophyLevelNone)
            .Select(static day => $" {day.Day}:{day.TrophyId}");
        // Indexes are places in the grid with Sunday at 0. 1 May 2026 is a Friday, so its 31 days
        // read 5-35.
        return $"{calendar.Month.Value} {calendar.Year.Value} {days[0].Index}-{days[^1].Index}{string.Concat(cups)}";
    }

    [Fact]
    public void The_calendar_pages_over_the_years_end_back_to_the_first_launch()
    {
        PlayOn(new(2026, 12, 31), 3500);
        PlayOn(new(2027, 1, 1), 30000);
        var calendar = Open();
        Assert.Equal(("January 2027 5-35 1:-1", false), (Read(calendar), calendar.Next.Active));

        game.Tap(calendar.Previous);
        Assert.Equal("December 2026 2-32 31:2", Read(calendar));
        game.Tap(calendar.Previous);
        Assert.Equal("November 2026 0-29", Read(calendar));
        // Six taps lead from November to May. The other two meet an inactive button and must
        // change nothing.
        for (var taps = 0; taps < 8; taps++)
            game.Tap(calendar.Previous);
        Assert.Equal(("May 2026 5-35 14:0", false), (Read(calendar), calendar.Previous.Active));
        game.Tap(calendar.Next);
        Assert.Equal("June 2026 1-30", Read(calendar));
    }

    [Fact]
    public void A_new_cup_flies_to_its_day_once()
    {
        PlayOn(game.App.Clock.Now, 1200);
        var calendar = Open();
        Assert.Equal("May 2026 5-35 14:0", Read(calendar));
        // The day shows its old step 0 until the cup has landed.
        game.Run(seconds: 2);
        Assert.Equal("May 2026 5-35 14:1", Read(calendar));

        game.Back();
        Assert.Equal("May 2026 5-35 14:1", Read(Open()));
    }
}
