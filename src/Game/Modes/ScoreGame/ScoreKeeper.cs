using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Grid;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Progression.Today;
using Game.Records;

namespace Game.Modes.ScoreGame;

/// <summary>
/// Counts points and best scores, and writes what the views must show into a <see cref="FillScore"/>.
/// A move calls <see cref="Add"/>, then <see cref="RaiseBest"/> if it is above the best, then <see cref="Report"/>.
/// </summary>
sealed class ScoreKeeper(GameDataHandler data, EGameMode mode)
{
    public bool IsAboveBest => data.CurScore > data.BestScore;

    public static int CalculateScoreForAdd(int cells, int lines) => Math.Max(1, lines - 1) * (cells + 10 * lines);

    public void Add(int points, FillScore score)
    {
        if (points > 0)
            GameStatistics.Instance.Report(DataKind.SCORE, points);
        score.AddedScore = points;
        data.CurScore += points;
        score.CurScore = data.CurScore;
    }

    /// <summary>Makes the current score the best. The record effect plays once a game.</summary>
    public void RaiseBest(FillScore score, bool isRecord)
    {
        if (isRecord && !data.AlreadyPlayBestEffect)
        {
            data.AlreadyPlayBestEffect = true;
            data.CreateBestRecord = true;
            score.IsPlayBestRecordEffect = true;
        }
        score.IsAlreadyCreateBestRecord = data.AlreadyPlayBestEffect && data.CreateBestRecord;
        data.BestScore = data.CurScore;
    }

    /// <summary>
    /// Completes the score with the best, and reports it to analytics and, for a record, the leaderboard.
    /// </summary>
    public void Report(FillScore score)
    {
        score.BestScore = data.BestScore;
        if (score.IsPlayBestRecordEffect)
        {
            GameManager.Instance.ReportScoreToLeaderBoard(data.BestScore);
            GameStatistics.Instance.Report(DataKind.RECORD, 1, data.BestScore);
            AnalyticsRecordBreak.SendEvent(data.BestScore, DashType.AllTime);
            FirstWeekDaysInfoHandler.OnBreakRecord();
        }
        Analyze.Get<GlobalAnalyze>().OnScoreUpdate(data.CurScore);
    }

    /// <summary>Passes the points on to everything that they unlock: hard mode, puzzles and gifts.</summary>
    public void AdvanceUnlocks(FillScore score, bool includePuzzles)
    {
        HellManager.Instance.OnScoreChanged(score.BestScore);
        AdvanceRewards(score, includePuzzles);
    }

    public void AdvanceRewards(FillScore score, bool includePuzzles)
    {
        if (includePuzzles)
            PuzzleManager.Instance.OnScoreAdded(score.AddedScore, score.BestScore);
        AdvanceGifts(score);
    }

    // An experiment decides whether gifts follow the score of this game or that of the day.
    void AdvanceGifts(FillScore score)
    {
        if (GameABTest.IsSingleGameScoreReward())
        {
            SingleGameScoreManager.Instance.AddScore(mode, score.AddedScore, out var result);
            if (result.KeyGetCount > 0)
                score.RewardGift = result.KeyGetCount;
        }
        else
        {
            TodayScoreManager.Instance.OnScoreAddedListener(score.AddedScore);
            TodayScoreManager.Instance.UpdateTrophy(out score.IsChangeTrophy, out score.CurStep, out score.IsNewTrophy);
        }
    }
}
