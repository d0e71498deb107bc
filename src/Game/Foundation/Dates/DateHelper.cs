namespace Game.Foundation.Dates;

public static class DateHelper
{
    public static bool IsInSameDay(DateTime a, DateTime b) => a.Date == b.Date;

    public static bool IsInSameMonth(DateTime a, DateTime b) => a.GetMonth() == b.GetMonth();

    public static bool IsInSameYear(DateTime a, DateTime b) => a.Year == b.Year;

    /// <summary>
    /// Counts whole days from the earlier date, so a Monday morning is in the same week as the Monday evening before
    /// it.
    /// </summary>
    public static bool IsInSameWeek(DateTime a, DateTime b)
    {
        if (a > b)
            AlgorithmHelper.Swap(ref a, ref b);
        var sinceMonday = ((int)a.DayOfWeek + 6) % 7;
        return (b - a).Days + sinceMonday < 7;
    }
}
