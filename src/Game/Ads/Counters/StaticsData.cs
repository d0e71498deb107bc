/*
 * Holds the ad counters that StaticsDataManager loads and saves as JSON: Count raises one key in
 * all five tables, TurnTo empties tables whose period has changed, and GetQuery picks a table to
 * read.
 */
using static Game.Ads.Counters.StaticsDataManager;

namespace Game.Ads.Counters;

public sealed class StaticsData
{
    public SessionData showData = new();
}

/// <summary>The counts of each period, and the number of the period that they belong to.</summary>
public sealed class SessionData : ICheckedRecord
{
    public int day;
    public int week;
    public int month;
    public int year;
    public Dictionary<string, int> dataOfDay = [];
    public Dictionary<string, int> dataOfWeek = [];
    public Dictionary<string, int> dataOfMonth = [];
    public Dictionary<string, int> dataOfYear = [];
    public Dictionary<string, int> dataOfAll = [];

    /// <summary>
    /// The order must match the Session enum, because GetQuery uses its number as the index: Month
    /// is 2 and gives dataOfMonth. A number outside the array gives null.
    /// </summary>
    Dictionary<string, int>[] Tables => [dataOfDay, dataOfWeek, dataOfMonth, dataOfYear, dataOfAll];

    public Dictionary<string, int>? GetQuery(Session session) => Tables.ElementAtOrDefault((int)session);

    public bool IsValid() => Tables.All(static table => table.Values.All(static count => count >= 0));

    public void Count(string key)
    {
        foreach (var table in Tables)
            table[key] = table.GetValueOrDefault(key) + 1;
    }

    /// <summary>Empties the tables of the periods that have ended. Days and weeks turn at noon.</summary>
    public void TurnTo(DateTime now)
    {
        Turn(ref day, now.GetJulianDay(), dataOfDay);
        Turn(ref week, now.GetJulianWeek(), dataOfWeek);
        Turn(ref month, now.GetMonth(), dataOfMonth);
        Turn(ref year, now.Year, dataOfYear);

        // Any difference clears the table, so a clock set back does so too. dataOfAll has no
        // period and is not turned.
        static void Turn(ref int period, int current, Dictionary<string, int> table)
        {
            if (period != current)
                table.Clear();
            period = current;
        }
    }
}
