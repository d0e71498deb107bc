/*
 * Drives the end screen of a classic game on top of the shared result flow. The base class runs
 * the banner and the optional leaderboard, then calls ShowMainBoard here, which starts a sound and
 * a timed routine that reveals the buttons. ShowContent fills the score panel and builds two
 * equally long column lists, the points per day before and after this game, for the chart.
 */
using Game.Analytics.Experiments;
using Game.Board;
using Game.Modes.Classic;
using Game.Online.Ranks.Strip;
using Game.Platform.Reminders;
using Game.Progression.Statistics;

namespace Game.Modes.Results;

/// <summary>The result of a classic game: the score, any period record, and a chart of the last days' points.</summary>
public sealed class NewResultLogic : ResultLogic<NewResultUI>
{
    const int MaxDays = 4;
    const float MainBoardSeconds = 3.7f;

    protected override void OnShow(bool reshow)
    {
        // The base call sets Result from the argument, so the banner can be placed only after it.
        base.OnShow(reshow);
        UI.NoMoreMoves.WorldPosition = Result.WorldPosition;
    }

    /// <summary>
    /// With the dash test on, a day record alone does not bring up the leaderboard: the period must
    /// rank above Day.
    /// </summary>
    protected override bool ShouldPlayRanking() =>
        FirstShowing || (GameABTest.IsDashTest() ? Result.DashType > DashType.Day : IsRecord);

    protected override void InitWidget(LeaderboardWidget leaderboard) =>
        leaderboard.ApplyForNewResult(Result.DashType, Result.BestDashScore, Result.BestScore, Result.PrevBestScore);

    protected override float ShadeAlpha => .78125f;

    protected override void ShowMainBoard()
    {
        base.ShowMainBoard();
        AudioPlayer.PlayAudio(GameAudioType.AudioGameClose);
        Run(ShowButtonsAfterAnimation());
    }

    protected override void ShowContent()
    {
        UI.ShowPerformance(Result.DashType)
            .Play(TraditionalManager.Instance.GetCurScore(), Result.BestScore, Result.PrevBestScore);
        ShowTotalScore(App.Clock.Now);
    }

    void ShowTotalScore(DateTime now)
    {
        var total = TotalScoreManager.Instance;
        var days = Math.Min(MaxDays, total.GetDayFromFirstRecord(now));
        var shown = new List<(int day, int score)>(days);
        var before = new ColumnData[days];
        var after = new ColumnData[days];
        total.ChangeLastOnGameEnd(shown, now, days);
        // Runs from the oldest day to today: with days = 4 the offsets are -3, -2, -1 and 0.
        for (var i = 0; i < days; i++)
        {
            var day = now.AddDays(i + 1 - days);
            var name = day.ToString("M/d");
            before[i] = new(shown[i].score, name);
            after[i] = new(total.GetDayScore(day), name);
        }
        UI.Chart.Show(before, after);
    }

    IEnumerator<Wait> ShowButtonsAfterAnimation()
    {
        yield return Wait.Seconds(MainBoardSeconds);
        ShowButtons();
        yield return Wait.Until(() => UIManager.Instance.Front == Type); // the rating prompt comes first
        AndroidNotificationPrompt.TryToShowRequestPermission(isFromEnd: true);
    }
}
