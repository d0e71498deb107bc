/*
 * Lays out the rating dialog and holds the callback for its closing. Button clicks are wired up by
 * its owner; the callback hangs on OnDisable instead, so it does not depend on which button was
 * used.
 */
namespace Game.Surveys.Rating;

public sealed class RateDialog : Dialog
{
    public readonly RateStars Stars = new();
    public readonly Label contentText = new(TextString.ui_rateus_txt);
    public readonly UIButton okBtn = new(TextString.ui_rateus_button_confirm, ButtonStyle.Primary);
    public readonly UIButton closeBtn = new(TextString.ui_rateus_button_refuse, ButtonStyle.Secondary);
    public Action? onRateClose;

    public RateDialog()
        : base(TextString.ui_rateus_title, Sprites.PictureRate) =>
        AddRows(contentText, Stars, new ButtonRow(closeBtn, okBtn));

    /// <summary>Out of sight, the dialog still keeps the pointer from the screen below.</summary>
    public bool Visible
    {
        get => Panel.Active;
        set
        {
            // Only the panel is switched, and the scrim turns transparent with it, so a hidden
            // dialog does not darken the screen.
            Panel.Active = value;
            Color = value ? Theme.Scrim : SKColors.Transparent;
        }
    }

    public void Show(Action? onClose) => onRateClose = onClose;

    protected override void OnDisable() => onRateClose?.Invoke();
}
