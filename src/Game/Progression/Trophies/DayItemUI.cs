/*
 * Draws one cell of the calendar grid, with a date plate and a trophy plate of which one is
 * visible at a time. CalendarUI reuses the cells for each month: it hides those outside the month
 * and calls SetDayText, SetTrophy and SetDaysFromToday on the others. Only SetDayText makes a
 * hidden cell visible again.
 */
using Game.Progression.Today;
using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Trophies;

/// <summary>A day of the calendar: its trophy, or its date when the game was not played.</summary>
public sealed class DayItemUI : Node
{
    /// <summary>
    /// Shared with CalendarTrophyEffect, whose cup shrinks to this scale before it is replaced by
    /// the trophy of the cell.
    /// </summary>
    public const float TrophyScale = .68f;

    public static readonly SKColor WeekendColor = Theme.Coral;
    public static readonly SKColor NormalColor = Theme.Ink;

    public static readonly Gradient TrophyBackground = Gradient.Vertical(
        Theme.Mix(Theme.Lake, Theme.Ink, .35f),
        Theme.Mix(Theme.Lake, SKColors.White, .08f)
    );

    const float Radius = 28;

    readonly Box todayRim = new(Theme.Honey, Radius + 4)
    {
        Anchor = Anchor.Fill,
        Size = new(8),
        Active = false,
    };
    readonly Box datePlate = new(Theme.Bisque, Radius) { Anchor = Anchor.Fill };
    readonly Label date = new("", Theme.RowFont);
    readonly Box trophyPlate = new(Theme.Lake, Radius) { Anchor = Anchor.Fill, Gradient = TrophyBackground };
    readonly Image trophy = new(null) { Size = Sprites.Trophy0.Size * TrophyScale, BlocksPointer = false };

    public DayItemUI()
    {
        Size = new(124, 138);
        this.With(todayRim, datePlate.With(date), trophyPlate.With(trophy));
    }

    public int Day { get; private set; }
    public int TrophyId { get; private set; } = TrophyLevelMax;

    public void SetDayText(int value, bool isWeekend)
    {
        Active = true;
        Day = value;
        date.Value = $"{value}";
        date.Color = isWeekend ? WeekendColor : NormalColor;
    }

    public void SetTrophy(int trophyId)
    {
        TrophyId = trophyId;
        // Only a day without a record shows its date. Step 0 is a record too and shows the empty
        // stand, while -1 shows the last cup.
        datePlate.Active = trophyId == TrophyLevelNone;
        trophyPlate.Active = !datePlate.Active;
        if (trophyPlate.Active)
            trophy.Sprite = TodayScoreManager.Instance.GetTrophyImage(trophyId);
    }

    /// <summary>Today gets a rim, and the days to come are pale.</summary>
    public void SetDaysFromToday(int days)
    {
        todayRim.Active = days == 0;
        trophyPlate.Size = new(days == 0 ? -4 : 0);
        // Only the date plate fades, since a day to come normally has no trophy to show.
        datePlate.Alpha = days > 0 ? .55f : 1;
    }

    public void Hide() => Active = false;
}
