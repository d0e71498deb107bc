/*
 * Shows five best scores that the opener has worked out beforehand. They travel as a DashBoardArgs
 * in the dialog's argument, which DashBoardLogic unpacks and hands to DashBoardUI.Show. Nothing is
 * computed or refreshed here, so the numbers are those of the moment when the arguments were made.
 */
using Game.Analytics.Senders;

namespace Game.Progression.Bests;

/// <summary>
/// All five values are ints, so two of them swapped in a positional call still compile and end up
/// under the wrong captions.
/// </summary>
public sealed record DashBoardArgs(
    int BestScoreOfDay,
    int BestScoreOfWeek,
    int BestScoreOfMonth,
    int BestScoreOfYear,
    int BestScore
);

/// <summary>A dialog with the all-time best score and those of this day, week, month and year.</summary>
public sealed class DashBoardUI : Dialog
{
    /// <summary>
    /// The labels stay empty until Show fills them.
    /// </summary>
    public readonly Label BestScore = new("", Theme.HeadlineFont);
    public readonly Label Day = CreateScoreLabel();
    public readonly Label Week = CreateScoreLabel();
    public readonly Label Month = CreateScoreLabel();
    public readonly Label Year = CreateScoreLabel();

    public DashBoardUI()
        : base(TextString.ui_result_best_num)
    {
        CloseOnOutsideClick();
        AddRows(
            new Row
            {
                new Image(Sprites.Crown) { Size = new(144), BlocksPointer = false },
            },
            new Caption(TextString.ui_dashboard_all_time, Theme.BodyFont),
            BestScore,
            new ListRow(null, TextString.ui_dashboard_today, Day),
            new ListRow(null, TextString.ui_dashboard_this_week, Week),
            new ListRow(null, TextString.ui_dashboard_this_month, Month),
            new ListRow(null, TextString.ui_dashboard_this_year, Year)
        );
    }

    static Label CreateScoreLabel() => new("", Theme.ButtonFont);

    public void Show(DashBoardArgs best)
    {
        ShowScore(BestScore, best.BestScore);
        ShowScore(Day, best.BestScoreOfDay);
        ShowScore(Week, best.BestScoreOfWeek);
        ShowScore(Month, best.BestScoreOfMonth);
        ShowScore(Year, best.BestScoreOfYear);
    }

    /// <summary>
    /// N0 groups digits by the current culture and drops decimals: 12345 becomes "12,345" in
    /// English, and 0 stays "0".
    /// </summary>
    static void ShowScore(Label label, int score) => label.Value = $"{score:N0}";
}

public sealed class DashBoardLogic : DialogLogic<DashBoardUI>
{
    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Sent before the argument is checked, so the dialog is counted even when it has no scores
        // to show.
        AnalyticsCommon.SendDlgShow("dashboard_dlg", UIActiveType.UserClick, UISourceType.MainScr);
        if (Arg is DashBoardArgs best)
            UI.Show(best);
    }
}
