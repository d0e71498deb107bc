namespace Game.Foundation.Dates;

/// <summary>
/// Converts and compares dates in the player's local time. Timestamps count from the Unix epoch as the player's clock
/// shows it, and the Julian day number changes at noon.
/// </summary>
public static class DateExtension
{
    static readonly DateTime oleEpoch = new(1899, 12, 30);

    static DateTime LocalEpoch => TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, App.Current.Clock.Zone);

    public static long TimestampMs(this DateTime date) => (long)(date - LocalEpoch).TotalMilliseconds;

    public static long TimestampSecond(this DateTime date) => date.TimestampMs() / 1000;

    public static DateTime ConvertToDateTime(this long milliseconds) => LocalEpoch.AddMilliseconds(milliseconds);

    public static DateTime ConvertToDateTime(this int seconds) => LocalEpoch.AddSeconds(seconds);

    /// <summary>Formats the date as 2024-3-7, without leading zeros.</summary>
    public static string Toyyyymmdd(this DateTime date) => $"{date.Year}-{date.Month}-{date.Day}";

    public static string ToMMDDYYYYTime(this DateTime date) =>
        $"{date.Month}/{date.Day}/{date.Year} {date.Hour:D2}:{date.Minute:D2}:{date.Second:D2}";

    /// <summary>Returns the given day of the date's week. Weeks begin on Sunday.</summary>
    public static DateTime SetDayOfWeek(this DateTime date, DayOfWeek day) =>
        date.AddDays(IntDayOfWeek(day) - IntDayOfWeek(date.DayOfWeek));

    public static int IntDayOfWeek(this DayOfWeek day) => (int)day is >= 0 and <= 6 and var number ? number : 0;

    public static DayOfWeek IntToDayOfWeek(int number) => (DayOfWeek)IntDayOfWeek((DayOfWeek)number);

    static double OleDays(DateTime date) => (date - oleEpoch).TotalDays;

    public static int GetJulianDay(this DateTime date) => (int)Math.Floor(OleDays(date) + 2415018.5);

    /// <summary>The week number changes on Mondays at noon.</summary>
    public static int GetJulianWeek(this DateTime date) => date.GetJulianDay() / 7;

    public static int GetOADate(this DateTime date) => (int)Math.Floor(OleDays(date));

    public static int ToOADayInt(this DateTime date) => (int)Math.Ceiling(OleDays(date));

    public static DateTime ConvertOADateToDateTime(int days) => oleEpoch.AddDays(days);

    public static int GetMonth() => App.Current.Clock.Now.GetMonth();

    public static int GetMonth(this DateTime date) => date.Year * 12 + date.Month;

    public static int GetYear() => App.Current.Clock.Now.Year;
}
