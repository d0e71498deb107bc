/*
 * Lists a player's best scores in a dialog, the all-time best large at the top and the day, week,
 * month and year in rows below. The opener passes a DashBoardArgs; DashBoardLogic reports the
 * showing to analytics and then hands the scores to DashBoardUI.Show, which writes them into the
 * labels. The labels start empty, so no number stands in the dialog until Show has run.
 */
using Game.Analytics;
using Game.Shell.Kit;
using Game.Shell.Ui;

namespace Game.Progression;

public sealed record DashBoardArgs(int BestScoreOfDay, int BestScoreOfWeek, int BestScoreOfMonth, int BestScoreOfYear, int BestScore);

/// <summary>The best scores of the periods below the best ever.</summary>
public sealed class DashBoardUI : Dialog
{
    public readonly Label BestScore = new("", Look.Headline);
    public readonly Label Day = Number();
public readonly Label Week = Number();
public readonly Label Month = Number();
public readonly Label Year = Number();

    public DashBoardUI() : base(TextString.ui_result_best_num)
    {
        CloseFromOutside();
        Fill(
            new Row { new Image(Sprites.Crown) { Size = new(144), Solid = false } },
            new Caption(TextString.ui_dashboard_all_time, Look.Body),
            BestScore,
            new Line(null, TextString.ui_dashboard_today, Day),
            new Line(null, TextString.ui_dashboard_this_week, Week),
            new Line(null, TextString.ui_dashboard_this_month, Month),
            new Line(null, TextString.ui_dashboard_this_year, Year));
    }

    static Label Number() => new("", Look.Button);

    public void Show(DashBoardArgs best)
    {
        Write(BestScore, best.BestScore);
        Write(Day, best.BestScoreOfDay);
        Write(Week, best.BestScoreOfWeek);
        Write(Month, best.BestScoreOfMonth);
        Write(Year, best.BestScoreOfYear);
    }

    /// <summary>
    /// The N0 format groups digits by the current culture and drops decimals: 12345 becomes 12,345
    /// in English, and 0 is written as 0.
    /// </summary>
    static void Write(Label label, int score) => label.Value = $"{score:N0}";
}

public sealed class DashBoardLogic : DialogLogic<DashBoardUI>
{
    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        AnalyticsCommon.SendDlgShow("dashboard_dlg", UIActiveType.UserClick, UISourceType.MainScr);
        // With any other argument the labels keep the text they had, though the showing has
        // already been reported.
        if (Arg is DashBoardArgs best) UI.Show(best);
    }
}
