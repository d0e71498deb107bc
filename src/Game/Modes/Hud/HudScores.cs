/*
 * Builds the score displays and passes calls on to them. The record panel is shared: this class
 * sets its period and click, while the score widget writes its number and decides whether that
 * number shows.
 */
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Board;
using Game.Modes.Classic;
using Game.Progression.Bests;

namespace Game.Modes.Hud;

/// <summary>
/// The scores above the board: the current score, the record to beat and the bar towards the next gift.
/// </summary>
sealed class HudScores
{
    /// <summary>
    /// Property initializers run before the constructor body, so RecordPanel already exists here.
    /// </summary>
    public HudScores() => Numbers = new(RecordPanel) { Position = Page.At(540, 176) };

    public BoardScoreWidget Numbers { get; }
    public DashBoardPanel RecordPanel { get; } = new() { Position = Page.At(540, 66) };
    public BoardScoreUI GiftBar { get; } = new() { Position = Page.At(496, 304) };

    public void Clear()
    {
        GiftBar.Clear();
        Numbers.Clear();
    }

    public void ShowRecordToBeat(DashType period, int score)
    {
        RecordPanel.SetTargetDashType(period);
        Numbers.UpdateDashScore(score);
    }

    public void AddRecordClick()
    {
        if (GameABTest.IsDashTest())
            RecordPanel.AddOnClickBtn(OpenRecords);
    }

    /// <summary>
    /// Needs no experiment check: removing a handler that was not added changes nothing.
    /// </summary>
    public void RemoveRecordClick() => RecordPanel.RemoveOnClickBtn(OpenRecords);

    static void OpenRecords()
    {
        // Without a dash handler no dialog opens, but the click is still reported.
        if (TraditionalManager.Instance.GetDashHandler() is { } dash)
        {
            var records = new DashBoardArgs(
                dash.GetBestScoreOfDay(),
                dash.GetBestScoreOfWeek(),
                dash.GetBestScoreOfMonth(),
                dash.GetBestScoreOfYear(),
                dash.GetBestScore()
            );
            UIManager.Instance.Show(UIType.DashBoard, records, audioType: GameAudioType.AudioDlgShow);
        }
        AnalyticsBtnClick.Click("dashboard_btn", "main_scr");
    }
}
