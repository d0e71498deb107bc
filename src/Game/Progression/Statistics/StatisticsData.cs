/*
 * Shows the lifetime score with a chart of recent days, months or years, one tab for each span.
 * The dialog holds three histograms and switches which one is active, while the logic class fills
 * them with scores read from TotalScoreManager. Showing the dialog and clicking a tab both lead to
 * Select, which switches the view first and builds a chart only when its tab is first visited
 * after a show.
 */
using Game.Analytics.Senders;

namespace Game.Progression.Statistics;

/// <summary>The tabs of the statistics, in their order: the last days, months and years.</summary>
public enum DateFieldEnum
{
    /// <summary>
    /// The values double as tab indices: they are cast to and from the tab number and match the
    /// order of the labels in Tab and of buttonNames, so a new order must be applied to all three.
    /// </summary>
    Week,
    Month,
    Year,
}

/// <summary>The lifetime score, and a chart of the points of the last days, months or years.</summary>
public sealed class StatisticsDataUI : Dialog
{
    public readonly Label LifeTimeScoreText = new("", Theme.HeadlineFont);
    public readonly Histogram HistogramWeek = new();
    public readonly Histogram HistogramMonth = new();
    public readonly Histogram HistogramYear = new();
    public readonly SwitchTab Tab = new(
        760,
        TextString.ui_dashboard_button_week,
        TextString.ui_dashboard_button_month,
        TextString.ui_dashboard_button_year
    );

    public StatisticsDataUI()
        : base(TextString.ui_stats_title)
    {
        Panel.Size = new(1000, 0);
        CloseOnOutsideClick();
        AddRows(
            new Column(gap: 0) { new Caption(TextString.ui_stats_lifetime, Theme.BodyFont), LifeTimeScoreText },
            new Column(gap: 0)
            {
                new Row { Tab },
                HistogramWeek,
                HistogramMonth,
                HistogramYear,
            }
        );
    }

    public void SetDateState(DateFieldEnum field)
    {
        // An undefined value would match none of the comparisons below and leave no chart active.
        if (!Enum.IsDefined(field))
            return;
        Tab.Switch((int)field, withAnim: true);
        HistogramWeek.Active = field == DateFieldEnum.Week;
        HistogramMonth.Active = field == DateFieldEnum.Month;
        HistogramYear.Active = field == DateFieldEnum.Year;
    }
}

public sealed class StatisticsDataLogic : DialogLogic<StatisticsDataUI>
{
    const int MaxColumns = 7;
    const int MaxBarHeight = 680;

    static readonly string[] buttonNames = ["week_btn", "month_btn", "year_btn"];

    readonly HashSet<DateFieldEnum> built = [];

    static TotalScoreManager Scores => TotalScoreManager.Instance;

    protected override void OnCreate() =>
        UI.Tab.TabClicked = tab =>
        {
            Select((DateFieldEnum)tab);
            AnalyticsBtnClick.Click(buttonNames[tab], "lifetime_score_dlg");
        };

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // Forgets the charts of the previous show, so that points scored since then appear.
        built.Clear();
        UI.LifeTimeScoreText.Value = $"{Scores.GetTotalScore():N0}";
        Select(DateFieldEnum.Week);
        AnalyticsCommon.SendDlgShow("lifetime_score_dlg", UIActiveType.UserClick, UISourceType.HomeScr);
    }

    void Select(DateFieldEnum field)
    {
        UI.SetDateState(field);
        // Add returns false for a span that is already built, so going back to a tab only switches
        // the view.
        if (!built.Add(field))
            return;
        // Read once, so that the columns of a chart count back from the same moment. AddMonths
        // shortens the day where needed: one month before 31 March is the last day of February, so
        // no month is skipped.
        var now = App.Clock.Now;
        if (field == DateFieldEnum.Week)
            Build(UI.HistogramWeek, Scores.GetDayFromFirstRecord(now), ago => DayColumn(now.AddDays(-ago)));
        else if (field == DateFieldEnum.Month)
            Build(UI.HistogramMonth, Scores.GetMonthFromFirstRecord(now), ago => MonthColumn(now.AddMonths(-ago)));
        else
            Build(UI.HistogramYear, Scores.GetYearFromFirstRecord(now), ago => YearColumn(now.AddYears(-ago)));
    }

    /// <param name="column">Makes the column of the period that lies so many periods back.</param>
    static void Build(Histogram chart, int periods, Func<int, ColumnData> column)
    {
        // Runs from the oldest period to the current one, so the newest column comes last: 3
        // periods give 2, 1 and 0 back, and 30 are cut to 7, from 6 back to 0.
        ColumnData[] columns = [.. Enumerable.Range(0, Math.Min(periods, MaxColumns)).Reverse().Select(column)];
        chart.Init(detailed: true, columns, columns.Length, colNameLocalize: false, MaxBarHeight);
    }

    static ColumnData DayColumn(DateTime date) => new(Scores.GetDayScore(date), $"{date.Month}/{date.Day}");

    static ColumnData MonthColumn(DateTime date) =>
        new(Scores.GetMonthScore(date), DateTranslationUtils.GetMonthAbbTrans(date.Month));

    static ColumnData YearColumn(DateTime date) => new(Scores.GetYearScore(date), $"{date.Year}");
}
