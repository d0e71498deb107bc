using System.Globalization;
using Game.Foundation.Commands;
using Game.Records;

namespace Game.Progression.Statistics;

/// <summary>Counts every point scored in classic games. Days, months and years are the player's own.</summary>
public sealed class TotalScoreManager : Manager<TotalScoreManager>, ICommandExecutor, ISerializableData
{
    public const string BubbleKey = "TotalScoreBubbleShowed";
    const string FileName = "total_score_storage.dat";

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

    public void AddScore(int delta, DateTime date)
    {
        AddTotalScore(delta);
        AddDayTotalScore(date.GetOADate(), delta);
        AddMonthTotalScore(date.GetMonth(), delta);
        AddYearTotalScore(date.Year, delta);
    }

    public void AddTotalScore(int delta)
    {
        storage.TotalScore = storage.TotalScore + delta;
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
        scores[period] = scores.GetValueOrDefault(period) + delta;
        IsDirty = true;
    }

    public int GetTotalScore() => storage.TotalScore;

    public int GetDayScore(DateTime date) => storage.DayScores.GetValueOrDefault(date.GetOADate());

    public int GetMonthScore(DateTime date) => storage.MonthScores.GetValueOrDefault(date.GetMonth());

    public int GetYearScore(DateTime date) => storage.YearScores.GetValueOrDefault(date.Year);

    public int GetLastDayScore(DateTime date) => storage.lastGameDayScores.GetValueOrDefault(date.GetOADate());

    DateTime FirstDay => DateExtension.ConvertOADateToDateTime(storage.firstCountOaDay);

    // How many periods have been counted up to that date, both ends included. A clock that was set back gives one.
    public int GetDayFromFirstRecord(DateTime date) => Math.Max(1, date.GetOADate() - storage.firstCountOaDay + 1);

    public int GetMonthFromFirstRecord(DateTime date) => Math.Max(1, date.GetMonth() - FirstDay.GetMonth() + 1);

    public int GetYearFromFirstRecord(DateTime date) => Math.Max(1, date.Year - FirstDay.Year + 1);

    /// <summary>Adds to the list what the chart showed of the last days after the game before, oldest first. From now on it has shown today's numbers.</summary>
    public void ChangeLastOnGameEnd(List<(int day, int score)> list, DateTime date, int dayCount)
    {
        for (var ago = dayCount - 1; ago >= 0; ago--)
        {
            var past = date.AddDays(-ago);
            list.Add((past.GetOADate(), GetLastDayScore(past)));
            SetLastDayTotalScore(past.GetOADate(), GetDayScore(past));
        }
    }

    public bool CanShowTotalScoreBubble() => PrefsTool.GetKey(BubbleKey, 0) == 0;

    /// <summary>Once in the life of an installation, when nothing else wants to be shown on the home page.</summary>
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
        App.Log.Info(
            $"{(key.AsSpan().Count('.') switch { 2 => "day", 1 => "month", _ => "year" })} : {key} --- {delta}"
        );
    }

    public void DebugSetFirstDay(string key)
    {
        if (ParseDate(key, "yyyy.M.d") is { } day)
        {
            storage.firstCountOaDay = day.GetOADate();
            IsDirty = true;
        }
    }

    static DateTime? ParseDate(string date, string format) =>
        DateTime.TryParseExact(date, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var read)
            ? read
            : null;
}
