/*
 * Keeps a dated best score per period in the game data and a cached target, the record to beat
 * next. OnStartGame sets the target, OnScoreAdded moves it on as points come in, and TickDashInfo
 * replaces it when its period has run out. A best score whose period has ended is not erased but
 * reads as 0. The loops and comparisons rely on DashType running Day, Week, Month, Year, AllTime
 * in steps of one.
 */
using Game.Analytics.Senders;
using Game.Board;
using Game.Records;
using static Game.Board.DashType;

namespace Game.Progression.Bests;

/// <summary>
/// Tracks the best scores of this day, week, month and year, and picks the "dash": the next record to beat.
/// </summary>
public sealed class DashHandler(GameDataHandler game)
{
    /// <summary>
    /// The date last seen by TickDashInfo, which compares it with the clock.
    /// </summary>
    DateTime today = Today;

    static DateTime Today => App.Current.Clock.Now.Date;

    /// <summary>
    /// OnStartGame has to set this before points are added; the default score of 0 would count as
    /// beaten by the first points.
    /// </summary>
    public (DashType type, int score) TargetInfo { get; private set; }

    public (int score, DateTime date) GetBestScoreInfoOfDay() => game.BestScoreInfoOfDay;

    public (int score, DateTime date) GetBestScoreInfoOfWeek() => game.BestScoreInfoOfWeek;

    public (int score, DateTime date) GetBestScoreInfoOfMonth() => game.BestScoreInfoOfMonth;

    public (int score, DateTime date) GetBestScoreInfoOfYear() => game.BestScoreInfoOfYear;

    public void SetBestScoreInfoOfDay(int score) => game.BestScoreInfoOfDay = CreateTuple(score);

    public void SetBestScoreInfoOfWeek(int score) => game.BestScoreInfoOfWeek = CreateTuple(score);

    public void SetBestScoreInfoOfMonth(int score) => game.BestScoreInfoOfMonth = CreateTuple(score);

    public void SetBestScoreInfoOfYear(int score) => game.BestScoreInfoOfYear = CreateTuple(score);

    /// <summary>
    /// The date is what later tells whether the score still belongs to the current period.
    /// </summary>
    public static (int score, DateTime date) CreateTuple(int score) => (score, Today);

    public int GetBestScoreOfDay() => ScoreIfCurrent(game.BestScoreInfoOfDay, DateHelper.IsInSameDay);

    public int GetBestScoreOfWeek() => ScoreIfCurrent(game.BestScoreInfoOfWeek, DateHelper.IsInSameWeek);

    public int GetBestScoreOfMonth() => ScoreIfCurrent(game.BestScoreInfoOfMonth, DateHelper.IsInSameMonth);

    public int GetBestScoreOfYear() => ScoreIfCurrent(game.BestScoreInfoOfYear, DateHelper.IsInSameYear);

    public int GetBestScore() => game.BestScore;

    /// <summary>Returns 0 for a best score whose period has ended.</summary>
    static int ScoreIfCurrent((int score, DateTime date) best, Func<DateTime, DateTime, bool> inSamePeriod) =>
        inSamePeriod(best.date, Today) ? best.score : 0;

    public int GetBestScoreByDashType(DashType type) =>
        type switch
        {
            Day => GetBestScoreOfDay(),
            Week => GetBestScoreOfWeek(),
            Month => GetBestScoreOfMonth(),
            Year => GetBestScoreOfYear(),
            AllTime => GetBestScore(),
            _ => 0,
        };

    /// <summary>
    /// Each period is judged alone. With an expired day best and a week best of 800, a score of 600
    /// becomes the day's best and leaves the week's. A tie keeps the older entry and its date. The
    /// all-time best is not written here.
    /// </summary>
    public void TryUpdateDashScore(int score)
    {
        if (score > GetBestScoreOfDay())
            SetBestScoreInfoOfDay(score);
        if (score > GetBestScoreOfWeek())
            SetBestScoreInfoOfWeek(score);
        if (score > GetBestScoreOfMonth())
            SetBestScoreInfoOfMonth(score);
        if (score > GetBestScoreOfYear())
            SetBestScoreInfoOfYear(score);
    }

    /// <summary>The longest period whose best the score beats.</summary>
    public DashType GetMaximumUnitDashType(int score)
    {
        // Searching from the longest period down makes the first hit the answer. With bests of
        // 300, 500, 900 and 900 for day to year, a score of 600 gives Week. AllTime is never
        // returned.
        for (var type = Year; type >= Day; type--)
            if (score > GetBestScoreByDashType(type))
                return type;
        return None;
    }

    /// <summary>
    /// Picks the shortest period whose best is above the current score and below the next longer period's best.
    /// </summary>
    public (DashType type, int score) GetTargetDashInfo()
    {
        for (var type = Week; type <= Year; type++)
        {
            var best = GetBestScoreByDashType(type);
            // Equal bests pass the target on to the longer period. At a current score of 400, with
            // 300 for the week, 500 for month and year and 900 overall, the week is already
            // beaten, the month equals the year, and the result is Year with 500.
            if (best > game.CurScore && GetBestScoreByDashType(type + 1) > best)
                return (type, best);
        }
        return (AllTime, GetBestScore());
    }

    public void UpdateTargetDashInfo() => TargetInfo = GetTargetDashInfo();

    /// <summary>A record that was only tied in the last game stays the target.</summary>
    public void OnStartGame()
    {
        // The saved tie is read before it is reset, so it serves one game only. If its period has
        // ended, the best reads 0, no longer matches the saved score, and a new target is picked.
        var tie = GetDashTypeOfTieTheRecord();
        var score = GetScoreOfTieTheRecord();
        TargetInfo = tie != None && score == GetBestScoreByDashType(tie) ? (tie, score) : GetTargetDashInfo();
        ResetTieTheRecordInfo();
    }

    /// <summary>Updates the records, and returns the target as it was before the points were added.</summary>
    public void OnScoreAdded(int curScore, out DashType targetDashType, out int targetScore)
    {
        (targetDashType, targetScore) = TargetInfo;
        if (curScore == targetScore)
        {
            SetDashTypeOfTieTheRecord(targetDashType);
            SetScoreOfTieTheRecord(targetScore);
        }
        else
        {
            // Any score other than an exact tie clears the note, so only a tie that stands at the
            // end of a game reaches the next one.
            ResetTieTheRecordInfo();
            if (curScore > targetScore)
            {
                if (targetDashType != AllTime && GetBestDashTypeInThisGame() != AllTime)
                    BreakRecord(curScore);
                // Reads game.CurScore, not the parameter, so the game must already hold the new
                // score or the beaten record could be picked again.
                UpdateTargetDashInfo();
            }
        }
        // Must come last, because the steps above compare with the old bests. Against a week best
        // of 500, a score of 600 beats it now, but after the update 600 > 600 would be false.
        TryUpdateDashScore(curScore);
    }

    void BreakRecord(int score)
    {
        var type = GetMaximumUnitDashType(score);
        SetBestDashTypeInThisGame(type);
        // A beaten day record is noted for this game but sends no event.
        if (type >= Week)
            AnalyticsRecordBreak.SendEvent(score, type);
    }

    /// <summary>Returns true when a change of date has changed the target.</summary>
    public bool TickDashInfo()
    {
        if (today == Today)
            return false;
        today = Today;
        // The target survives a new date while its period goes on. A Week target of 500 stays from
        // one day to the next, but in a new week its best reads 0 and another target is picked.
        if (GetBestScoreByDashType(TargetInfo.type) == TargetInfo.score)
            return false;
        UpdateTargetDashInfo();
        return true;
    }

    public DashType GetBestDashTypeInThisGame() => game.BestDashTypeInThisGame;

    public void SetBestDashTypeInThisGame(DashType type) => game.BestDashTypeInThisGame = type;

    /// <summary>
    /// OnStartGame does not call this, so clearing the value for a new game is up to the caller.
    /// </summary>
    public void ResetBestDashType() => SetBestDashTypeInThisGame(None);

    public DashType GetDashTypeOfTieTheRecord() => game.DashTypeOfTieTheRecord;

    public void SetDashTypeOfTieTheRecord(DashType type) => game.DashTypeOfTieTheRecord = type;

    public int GetScoreOfTieTheRecord() => game.ScoreOfTieTheRecord;

    public void SetScoreOfTieTheRecord(int score) => game.ScoreOfTieTheRecord = score;

    public void ResetTieTheRecordInfo()
    {
        SetDashTypeOfTieTheRecord(None);
        SetScoreOfTieTheRecord(0);
    }
}
