using Game.Board;

namespace Game.Modes.Hud;

/// <summary>Shows the record to beat: a crown, the score and its period. A click opens all records.</summary>
public sealed class DashBoardPanel : UIButton
{
    readonly Image crown = new(Sprites.Crown) { Size = new(60), BlocksPointer = false };
    readonly PageText period = new("", Theme.CaptionFont) { Light = true };

    public DashBoardPanel()
    {
        Size = new(560, Theme.TouchSize);
        Interactable = false;
        Add(new Row(gap: 10) { Anchor = Anchor.FillWidth }.With(crown, Score, period));
    }

    public PageText Score { get; } = new("", Theme.ButtonFont);

    /// <summary>
    /// Once the record is reached only the crown shows, because its number would repeat the current score.
    /// </summary>
    public bool IsUnbeaten
    {
        set
        {
            if (Score.Active && !value)
                crown.ScaleTo(1, .3f, Ease.OutBounce, from: 1.6f);
            Score.Active = period.Active = value;
        }
    }

    public void AddOnClickBtn(Action action)
    {
        actionClick += action;
        Interactable = true;
    }

    public void RemoveOnClickBtn(Action action)
    {
        actionClick -= action;
        Interactable = actionClick != null;
    }

    public void SetTargetDashType(DashType type) =>
        period.Value = type switch
        {
            DashType.Week => TextString.ui_dashboard_this_week,
            DashType.Month => TextString.ui_dashboard_this_month,
            DashType.Year => TextString.ui_dashboard_this_year,
            DashType.AllTime => TextString.ui_dashboard_all_time,
            _ => "",
        };
}
