using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

public sealed class DailyTrophyRecord
{
    public int trophyId;
}

// The trophy that every day has ended with.
public sealed partial class TodayScoreManager
{
    const string DailyTrophyRecordKey = "DailyTrophyRecord";

    /// <summary>By the date as one number: 20240710.</summary>
    Dictionary<int, DailyTrophyRecord> calendar = [];

    /// <summary>Today's cup was won since the calendar last showed it.</summary>
    public bool IsCalendarTrophy { get; private set; }

    public void RestoreCalendarTrophy() => IsCalendarTrophy = false;

    public DateTime GetFirstRecordDate() => Env.FirstLaunchDateInSecond.ConvertToDateTime();

    static int DateKey(int year, int month, int day) => year * 10000 + month * 100 + day;

    public int GetDailyTrophyRecord(int year, int month, int day) =>
        calendar.GetValueOrDefault(DateKey(year, month, day))?.trophyId ?? TrophyLevelNone;

    public void UpdateDailyTrophyRecord(int year, int month, int day, int trophy)
    {
        calendar[DateKey(year, month, day)] = new() { trophyId = trophy };
        Json.SaveToPrefs(DailyTrophyRecordKey, calendar);
    }

    void LoadDailyTrophyRecord() =>
        calendar = Json.LoadFromPrefs<Dictionary<int, DailyTrophyRecord>>(DailyTrophyRecordKey) ?? [];
}
