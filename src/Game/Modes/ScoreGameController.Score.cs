/*
 * Turns points into everything that follows from them: the running and best score, statistics, the
 * leader board, puzzles and gifts. UpdateScore raises the totals in data and copies them into the
 * FillScore it is given. OnAddScore reads AddedScore and BestScore from such an object, so they
 * must be set by then, and adds what the gifts have to say. GiveComboTurns stands apart and pays
 * for cleared lines instead of points.
 */
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Grid;
using Game.Modes.Hard;
using Game.Modes.Puzzle;
using Game.Progression.Today;
using Game.Props.Effects;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes;

public abstract partial class ScoreGameController
{
    protected static void Count(DataKind kind, int by = 1, int parameter = -1) =>
        GameStatistics.Instance.Report(kind, by, parameter);

    void UpdateScore(int added, FillScore score)
    {
        if (!ScoreCounts)
            return;
        if (added > 0)
            Count(DataKind.SCORE, added);
        score.AddedScore = added;
        data.CurScore += added;
        score.CurScore = data.CurScore;
        // Only a higher score counts: with a best of 100, reaching 100 changes nothing and
        // reaching 105 breaks the record. From then on the best follows the score.
        if (data.CurScore > data.BestScore)
        {
            // During the tutorial the best score still rises, but without the celebration and the
            // reports below.
            if (!GameTutorial.IsPlayingTutorial)
            {
                if (HasRecordToBreak)
                    BreakRecord(score);
                // Read after BreakRecord, so it is already true for the very move that breaks the
                // record.
                score.IsAlreadyCreateBestRecord = data.AlreadyPlayBestEffect && data.CreateBestRecord;
            }
            // Raised only after BreakRecord, so OnRecordBroken still finds the old best in data.
            data.BestScore = data.CurScore;
            OnBestScore(data.BestScore);
        }
        score.BestScore = data.BestScore;
        if (score.IsPlayBestRecordEffect)
        {
            GameManager.Instance.ReportScoreToLeaderBoard(data.BestScore);
            Count(DataKind.RECORD, 1, data.BestScore);
            AnalyticsRecordBreak.SendEvent(data.BestScore, DashType.AllTime);
            FirstWeekDaysInfoHandler.OnBreakRecord();
        }
        Analyze.Get<GlobalAnalyze>().OnScoreUpdate(data.CurScore);
    }

    /// <summary>Celebrated once a game.</summary>
    void BreakRecord(FillScore score)
    {
        // Runs on every further rise of the best score too, since it comes before the check for an
        // earlier celebration.
        OnRecordBroken();
        if (data.AlreadyPlayBestEffect)
            return;
        data.AlreadyPlayBestEffect = data.CreateBestRecord = score.IsPlayBestRecordEffect = true;
    }

    protected virtual bool ScoreCounts => true;
    /// <summary>
    /// When false, the best score still rises, but BreakRecord is not reached and no celebration is
    /// marked.
    /// </summary>
    protected virtual bool HasRecordToBreak => true;

    protected virtual void OnRecordBroken() { }

    protected virtual void OnBestScore(int best) { }

    void OnAddScore(FillScore score)
    {
        // Checked before the points are passed on: a failed game still counts them for the round
        // and the gifts, but puzzles no longer hear of them.
        var failed = CheckFailure();
        RoundInfo.Instance.AddScore(score.AddedScore);
        PassOn(score, toPuzzles: !failed);
        OnScoreCounted(score);
    }

    /// <summary>Whatever opens with points hears of them, also of those that no move has brought.</summary>
    void PassOn(FillScore score, bool toPuzzles)
    {
        HellManager.Instance.OnScoreChanged(score.BestScore);
        if (toPuzzles)
            PuzzleManager.Instance.OnScoreAdded(score.AddedScore, score.BestScore);
        CountForGifts(score);
    }

    /// <summary>Gifts come with the score of this game or with that of the day.</summary>
    void CountForGifts(FillScore score)
    {
        if (GameABTest.IsSingleGameScoreReward())
        {
            SingleGameScoreManager.Instance.AddScore(Mode, score.AddedScore, out var result);
            // Without a key the gift field stays as it came.
            if (result.KeyGetCount > 0)
                score.RewardGift = result.KeyGetCount;
        }
        else
        {
            TodayScoreManager.Instance.OnScoreAddedListener(score.AddedScore);
            TodayScoreManager.Instance.UpdateTrophy(out score.IsChangeTrophy, out score.CurStep, out score.IsNewTrophy);
        }
    }

    protected virtual void OnScoreCounted(FillScore score) { }

    protected virtual void UpdateDashScore(FillScore score) { }

    /// <summary>Old players get turns for combos.</summary>
    void GiveComboTurns(int lines)
    {
        // Three lines are the least that can earn turns.
        if (lines <= 2 || !OldUserComboRotateUtil.IsCombReward(Mode))
            return;
        var type = OldUserComboRotateUtil.GetComboEffectType(lines);
        var count = OldUserComboRotateUtil.GetCombAddedRotateCount(type);
        var source = OldUserComboRotateUtil.GetCombAddedRotateType(type, Mode);
        if (count <= 0 || source == "")
            return;
        RotateManager.Instance.AddFromComb(source, count);
        BoardEffectManager.Instance.PlayCombRewardEffect(
            count,
            view.GetExposedTrans(UIExposeTransType.BlockBoard_ROTATE_ICON)
        );
    }
}
