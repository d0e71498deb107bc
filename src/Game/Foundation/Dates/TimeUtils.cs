namespace Game.Foundation.Dates;

public static class TimeUtils
{
    public static int GetDaysOfMonth(int year, int month) => DateTime.DaysInMonth(year, month);

    /// <summary>Formats a duration as hh:mm:ss; the hours may exceed 99.</summary>
    public static string MillisecondsToString(long ms) =>
        ms <= 0 ? "00:00:00" : $"{ms / 3_600_000:00}:{ms / 60_000 % 60:00}:{ms / 1000 % 60:00}";

    /// <summary>The result is negative when the moment has passed.</summary>
    public static long GetLeftTimeToTimeStampMs(long timestampMs) => timestampMs - App.Current.Clock.Now.TimestampMs();

    public static float GetLeftTimeToSeconds(long timestampMs) => GetLeftTimeToTimeStampMs(timestampMs) / 1000f;

    /// <summary>Returns seconds despite its name; stored values and cooldowns rely on that.</summary>
    public static long UnixTimestampMs(DateTime date)
    {
        var utc = date.Kind == DateTimeKind.Utc ? date : date - App.Current.Clock.Zone.GetUtcOffset(date);
        return (utc - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;
    }

    public static long GetUnixTimeMap() => UnixTimestampMs(App.Current.Clock.UtcNow);
}
