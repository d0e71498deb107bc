/*
 * Keeps the player's points as one total and as sums by day, month and year, each sum in a
 * dictionary keyed by a whole number for its period. OnWake loads the storage, then registers the
 * manager for the home page's dialog command and for saving. The methods that change the storage
 * raise IsDirty, and Save lowers it again. A second set of day scores remembers what a chart last
 * showed, so that the state before a game can be compared with the state after it.
 */
using System.Globalization;
using Game.Foundation.Commands;
using Game.Records;

namespace Game.Progression.Statistics;

/// <summary>Sums the points of classic games by day, month and year, in the player's local time.</summary>
public sealed class TotalScoreManager : Manager<TotalScoreManager>, ICommandExecutor, ISerializableData
{
    public const string BubbleKey = "TotalScoreBubbleShowed";
    public const string FileName = "total_score_storage.dat";

    TotalScoreStorage storage = new();

    public bool IsDirty { get; private set; }

    protected override void OnWake()
    {
        Load();
        CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, this, null, priority: 1);
        SerializeDataManager.Instance.Add(this);
    }

    public void Load() => storage = Json.Load<TotalScoreStorage>(FileName) ?? new();

    public void Save()
    {
        // Lowered before the write, and the callback can only raise it: a failed write sets it
        // again, and a change made before the callback runs is not forgotten.
        IsDirty = false;
        Json.Save(FileName, storage, written => IsDirty |= !written);
    }

    public void SaveData() => Save();

    public TotalScoreStorage GetData() => storage;

    public void SetData(TotalScoreStorage data)
    {
        storage = data;
        IsDirty = true;
    }

    /// <summary>
    /// Books the points four times: 50 points on 2024-12-15 go to the total, to that day, to its
    /// month and to 2024. The entries of lastGameDayScores are left alone, so they hold the older
    /// state until ChangeLastOnGameEnd.
    /// </summary>
    public void AddScore(int delta, DateTime date)
    {
        // It lies ahead when the record was made while the player's clock was wrong.
        storage.firstCountOaDay = Math.Min(storage.firstCountOaDay, date.GetOADate());
        AddTotalScore(delta);
        AddDayTotalScore(date.GetOADate(), delta);
        AddMonthTotalScore(date.GetMonth(), delta);
        AddYearTotalScore(date.Year, delta);
    }

    public void AddTotalScore(int delta)
    {
        storage.TotalScore += delta;
        IsDirty = true;
    }

    public void AddDayTotalScore(int day, int delta) => Add(storage.DayScores, day, delta);

    public void AddMonthTotalScore(int month, int delta) => Add(storage.MonthScores, month, delta);

    public void AddYearTotalScore(int year, int delta) => Add(storage.YearScores, year, delta);

    public void AddLastDayTotalScore(int day, int delta) => Add(storage.lastGameDayScores, day, delta);

    public void SetLastDayTotalScore(int day, int score)
    {
        storage.lastGameDayScores[day] = score;
        IsDirty = true;
    }

    void Add(Dictionary<int, int> scores, int period, int delta)
    {
        // A period without an entry counts as 0 and gets its entry here.
        scores[period] = scores.GetValueOrDefault(period) + delta;
        IsDirty = true;
    }

    public int GetTotalScore() => storage.TotalScore;

    public int GetDayScore(DateTime date) => storage.DayScores.GetValueOrDefault(date.GetOADate());

    public int GetMonthScore(DateTime date) => storage.MonthScores.GetValueOrDefault(date.GetMonth());

    public int GetYearScore(DateTime date) => storage.YearScores.GetValueOrDefault(date.Year);

    public int GetLastDayScore(DateTime date) => storage.lastGameDayScores.GetValueOrDefault(date.GetOADate());

    DateTime FirstDay => DateExtension.ConvertOADateToDateTime(storage.firstCountOaDay);

    // These three count the periods up to the date, both ends included, and return at least 1.
    public int GetDayFromFirstRecord(DateTime date) => Math.Max(1, date.GetOADate() - storage.firstCountOaDay + 1);

    public int GetMonthFromFirstRecord(DateTime date) => Math.Max(1, date.GetMonth() - FirstDay.GetMonth() + 1);

    /// <summary>
    /// Counts the calendar years touched, not the time passed: 31 December 2023 to 1 January 2024
    /// gives 2.
    /// </summary>
    public int GetYearFromFirstRecord(DateTime date) => Math.Max(1, date.Year - FirstDay.Year + 1);

    /// <summary>
    /// Appends the day scores that the chart showed after the previous game, oldest first, and marks the current scores
    /// as shown.
    /// </summary>
    public void ChangeLastOnGameEnd(List<(int day, int score)> list, DateTime date, int dayCount)
    {
        // A dayCount of 7 runs from 6 days ago to the date itself; 0 adds nothing.
        for (var daysAgo = dayCount - 1; daysAgo >= 0; daysAgo--)
        {
            var past = date.AddDays(-daysAgo);
            // Must come before the next statement, which overwrites this entry. If the day was
            // last shown at 300 and now stands at 450, the list gets 300 and 450 is stored for the
            // next time.
            list.Add((past.GetOADate(), GetLastDayScore(past)));
            SetLastDayTotalScore(past.GetOADate(), GetDayScore(past));
        }
    }

    public bool CanShowTotalScoreBubble() => PrefsTool.GetKey(BubbleKey, 0) == 0;

    /// <summary>
    /// Shows the total score bubble once per install, when the home page has no other dialog to show.
    /// </summary>
    public bool ExecuteCommand(Command command)
    {
        if (!CanShowTotalScoreBubble())
            return false;
        UIManager.Instance.Show(
            UIType.TotalScoreBubble,
            null,
            UISourceType.Unknown,
            UIActiveType.Unknown,
            GameAudioType.AudioDlgShow
        );
        // The key is set only when the bubble really opened; otherwise it stays 0 and a later
        // command can try again.
        if (!UIManager.Instance.IsUIOpened(UIType.TotalScoreBubble))
            return false;
        PrefsTool.SetKey(BubbleKey, 1);
        command.Success();
        return true;
    }

    public void DebugResetTotalScoreBubble() => PrefsTool.SetKey(BubbleKey, 0);

    /// <summary>Adds to one day, month or year: 2024.12.15, 2024.12 or 2024.</summary>
    public void DebugSetScore(string key, int delta)
    {
        // The formats differ in their number of dots, so a key fits at most one of them. Only the
        // sum of that one period changes, not the total or the other sums.
        if (ParseDate(key, "yyyy.M.d") is { } day)
            AddDayTotalScore(day.GetOADate(), delta);
        else if (ParseDate(key, "yyyy.M") is { } month)
            AddMonthTotalScore(month.GetMonth(), delta);
        else if (ParseDate(key, "yyyy") is { } year)
            AddYearTotalScore(year.Year, delta);
        else
        {
            App.Log.Error("日期格式不正确");
            return;
        }
        var period = key.AsSpan().Count('.') switch
        {
            2 => "day",
            1 => "month",
            _ => "year",
        };
        App.Log.Info($"{period} : {key} --- {delta}");
    }

    public void DebugSetFirstDay(string key)
    {
        // A failed parse gives null, which does not match the pattern. Days before 30 December
        // 1899 are negative and are refused too, since TotalScoreStorage.IsValid requires at least
        // 0.
        if (ParseDate(key, "yyyy.M.d")?.GetOADate() is >= 0 and var day)
        {
            storage.firstCountOaDay = day;
            IsDirty = true;
        }
        else
            D.Error("日期格式不正确");
    }

    static DateTime? ParseDate(string date, string format) =>
        DateTime.TryParseExact(date, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var parsed)
            ? parsed
            : null;
}
