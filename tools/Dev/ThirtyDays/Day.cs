namespace Dev.ThirtyDays;

/// <summary>How the player leaves the game for the night.</summary>
public enum Night
{
    Quit,
    Killed,
    Minimised,
}

/// <summary>What the bot means to do on one day. It also takes whatever the game offers that day.</summary>
/// <param name="Number">The day of the installation is day 1.</param>
/// <param name="Points">The bot plays a classic game well up to this score, and then loses it.</param>
public sealed record Day(int Number, int Points, Night Night)
{
    /// <summary>Puzzles, counters and gifts begin their days at 05:00, at noon and at midnight.</summary>
    static readonly TimeSpan[] times = [new(23, 59, 0), new(18, 0, 0), new(4, 59, 0), new(11, 59, 0), new(18, 0, 0)];

    /// <summary>The time of day at which the player comes.</summary>
    public TimeSpan At { get; init; } = TimeSpan.FromHours(18);
    public bool Offline { get; init; }

    /// <summary>The game is killed this many times at random moments.</summary>
    public int Kills { get; init; }
    public int EventLevels { get; init; }

    /// <summary>Also plays hard mode, and visits leaderboard, backup, calendar, statistics and medals.</summary>
    public bool Thorough { get; init; }

    /// <summary>From day 16 to day 29 one run of the program goes on, so that a leak has time to show.</summary>
    public static IEnumerable<Day> Month =>
        from number in Enumerable.Range(1, 30)
        let longRun = number is >= 16 and < 30
        select new Day(number, number % 7 == 2 ? 3200 : 800, longRun ? Night.Minimised : (Night)(number % 3))
        {
            At = times[number % times.Length],
            Offline = number is 4 or 11 or 12 or 20 or 26,
            Kills = longRun ? 0 : 5,
            EventLevels = 4,
            Thorough = number % 2 == 0,
        };
}
