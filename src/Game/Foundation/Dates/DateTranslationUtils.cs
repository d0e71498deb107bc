/*
 * Turns day and month numbers into localized names by picking a term from a fixed table and
 * passing it to LocalizationUtil.
 */
namespace Game.Foundation.Dates;

public static class DateTranslationUtils
{
    static readonly string[] days = ["sun", "mon", "tue", "wed", "thu", "fri", "sat"];

    // csharpier-ignore
    static readonly string[] shortMonths =
        ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sept", "oct", "nov", "dec"];

    // csharpier-ignore
    static readonly string[] months =
    [
        "january", "february", "march", "april", "may", "june",
        "july", "august", "september", "october", "november", "december",
    ];

    /// <summary>
    /// Days count from 0 for Sunday, as DayOfWeek does.
    /// </summary>
    public static string TranslateWeek(int day) => Term(days, day);

    public static string GetMonthAbbTrans(int month) => Term(shortMonths, month - 1);

    public static string GetMonthFullTrans(int month) => Term(months, month - 1);

    /// <summary>
    /// An index outside the table, such as -1 for month 0, yields null instead of throwing.
    /// </summary>
    static string Term(string[] terms, int index) =>
        LocalizationUtil.TranslationOrEmpty(terms.ElementAtOrDefault(index));
}
