/*
 * Shows the recorded trophies of a month in a fixed grid of 42 cells and lets the player turn
 * pages. Show picks the current month, Refresh fills title and cells from TodayScoreManager, and
 * the arrows change the month and refresh again. If a cup was won today, Show also starts the
 * flight of that cup; when it ends, another Refresh puts the trophy into its cell. The field month
 * must hold the first of a month, as the cell positions are computed from its weekday.
 */
using Game.Progression.Today;
using Game.Shell.Rtl;

namespace Game.Progression.Trophies;

/// <summary>One month of trophies at a time, from the month of the first launch to the current one.</summary>
public sealed class CalendarUI : Dialog
{
    public static readonly IReadOnlyList<string> MonthLocalization =
    [
        .. Enumerable.Range(1, 12).Select(static month => $"month_name_{month}"),
    ];

    const int Columns = 7;
    /// <summary>
    /// Six weeks are needed at worst: a month of 31 days that begins on a Saturday takes 6 + 31 =
    /// 37 cells, more than five rows hold.
    /// </summary>
    const int Rows = 6;
    const int WipeSteps = 6;

    static readonly Vector2 cellPitch = new(132, 146);

    public readonly UIButton Previous = Arrow(Sprites.IconBack, -250);
    public readonly UIButton Next = Arrow(Sprites.IconNext, 250);
    public readonly Label Month = new("", Theme.ButtonFont) { Position = new(0, 498), Size = new(380, 0) };
    public readonly Caption Year = new("") { Position = new(0, 446) };

    readonly Node grid = new();
    readonly DayItemUI[] days = new DayItemUI[Rows * Columns];
    readonly CalendarTrophyEffect effect = new();

    /// <summary>The first day of the month that is shown.</summary>
    DateTime month;

    public CalendarUI()
        : base(TextString.ui_calendar_title)
    {
        Panel.Size = new(1000, 0);
        var sheet = new Node { Size = new(904, 1060) }.With(Previous, Month, Year, Next, grid);
        for (var column = 0; column < Columns; column++)
            sheet.Add(Weekday(column));
        // Cells run row by row. Cell 15 is in row 2, column 1, so its height is 264 - 2 * 146 =
        // -28.
        for (var i = 0; i < days.Length; i++)
            days[i] = grid.Add(new DayItemUI { Position = new(ColumnX(i % Columns), 264 - i / Columns * cellPitch.Y) });
        CloseOnOutsideClick();
        AddRows(sheet.With(effect));
        Previous.actionClick = () => TurnPage(-1);
        Next.actionClick = () => TurnPage(1);
        effect.OnAnimEnd = OnTrophyEffectEnd;
    }

    public IReadOnlyList<DayItemUI> Days => days;

    static TodayScoreManager Trophies => TodayScoreManager.Instance;

    /// <summary>1 where time runs to the right, -1 in right-to-left languages.</summary>
    static int Direction => RTLManager.IsRtl() ? -1 : 1;

    /// <summary>
    /// Column 3 is the middle at 0. Column 0 lies at -396, or at 396 in right-to-left languages.
    /// </summary>
    static float ColumnX(int column) => Direction * (column - Columns / 2) * cellPitch.X;

    static bool IsWeekend(int column) => column is 0 or Columns - 1;

    /// <summary>
    /// Direction swaps the sides of the arrows and also mirrors their icons, so that they still
    /// point outwards.
    /// </summary>
    static UIButton Arrow(Sprite icon, float x) =>
        new(icon, Theme.TouchSize) { Position = new(Direction * x, 480), Scale = new(Direction, 1) };

    static Caption Weekday(int column) =>
        new(DateTranslationUtils.TranslateWeek(column))
        {
            Position = new(ColumnX(column), 366),
            Size = new(cellPitch.X - 4, 0),
            Color = IsWeekend(column) ? DayItemUI.WeekendColor : Theme.InkSoft,
            Wrap = false,
        };

    public void Show()
    {
        var now = App.Clock.Now;
        month = new(now.Year, now.Month, 1);
        Active = true;
        // Must come before the effect, because Refresh switches the effect off and would put the
        // trophy back into the cell that the effect empties.
        Refresh();
        if (Trophies.IsCalendarTrophy && DateHelper.IsInSameDay(Trophies.GetGameToday(), now))
            ShowTrophyEffect();
        // Clears the flag whether or not the effect played, so opening the calendar again does not
        // repeat it.
        Trophies.RestoreCalendarTrophy();
    }

    public void Hide() => Active = false;

    public void ShowTrophyEffect()
    {
        // Finds today's cell, which works only while the current month is shown. On 10 July 2024
        // the month began on a Monday, so the index is 1 + 10 - 1 = 10: second row, Wednesday.
        var today = days[(int)month.DayOfWeek + App.Clock.Now.Day - 1];
        today.SetTrophy(0); // the stand is empty until the cup has landed
        AudioPlayer.PlayAudio(GameAudioType.AudioTrophy);
        effect.SetTarget(today);
        effect.Play(Trophies.GetTrophyImage(Trophies.GetCurrentTrophyStep()));
    }

    public void OnTrophyEffectEnd() => Refresh();

    void TurnPage(int months)
    {
        // Does not check the limits itself; RefreshMonthTitle hides the arrow that would lead
        // beyond them.
        month = month.AddMonths(months);
        Refresh();
        grid.MoveXTo(0, .2f, from: Direction * months * 32);
        grid.FadeTo(1, .2f, from: .2f);
    }

    void Refresh()
    {
        // Ends the display of a cup still in flight, which would otherwise hang over another month
        // after a page turn.
        effect.Active = false;
        RefreshMonthTitle();
        RefreshCalendar(static (_, _) => true);
    }

    void RefreshMonthTitle()
    {
        Year.Value = $"{month.Year}";
        Month.Value = App.Terms[MonthLocalization[month.Month - 1]];
        // Strict comparisons hide each arrow in the last month it may reach: the month of the
        // first launch and the current one.
        Previous.Active = Trophies.GetFirstRecordDate().GetMonth() < month.GetMonth();
        Next.Active = month.GetMonth() < App.Clock.Now.GetMonth();
    }

    /// <summary>Refreshes the cells that a diagonal wipe has passed at one of its steps, from 1 to 6.</summary>
    public void RefreshCalendarInForward(int step)
    {
        // Step 1 takes only the bottom right cell, where row + column is 11, and step 5 those
        // above 6. Step 6 goes by column instead, and other steps do nothing.
        if (step is >= 1 and <= WipeSteps)
            RefreshCalendar((row, column) => step == WipeSteps ? column > 1 : row + column > 11 - step);
    }

    /// <inheritdoc cref="RefreshCalendarInForward"/>
    public void RefreshCalendarInBackward(int step)
    {
        // Takes exactly the cells that the forward version leaves out at the same step, so step 1
        // refreshes all but the bottom right one.
        if (step is >= 1 and <= WipeSteps)
            RefreshCalendar((row, column) => step == WipeSteps ? column < 2 : row + column <= 11 - step);
    }

    /// <param name="includes">Chooses cells by row and column.</param>
    void RefreshCalendar(Func<int, int, bool> includes)
    {
        // Cell 0 is the Sunday on or before the first of the month. For July 2024, which began on
        // a Monday, it is 30 June and cell 1 is 1 July.
        for (var i = 0; i < days.Length; i++)
            if (includes(i / Columns, i % Columns))
                ShowDay(days[i], month.AddDays(i - (int)month.DayOfWeek));
    }

    void ShowDay(DayItemUI cell, DateTime date)
    {
        // Cells before the first and after the last day of the month stay in the grid but are
        // hidden.
        if (date.Month != month.Month)
        {
            cell.Hide();
            return;
        }
        cell.SetDayText(date.Day, IsWeekend((int)date.DayOfWeek));
        cell.SetTrophy(Trophies.GetDailyTrophyRecord(date.Year, date.Month, date.Day));
        // Both dates are at midnight, so the difference is in whole days: negative for the past, 0
        // for today.
        cell.SetDaysFromToday((date - App.Clock.Now.Date).Days);
    }
}
