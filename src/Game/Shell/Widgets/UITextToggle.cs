/*
 * Draws a track with a label on each half and a knob that carries its own copy of the selected
 * one. The public constructor builds the knob first, because UIToggle's constructor needs it, and
 * the private one then adds the labels. UIToggle moves the knob and calls ShowState on waking and
 * at each change of state.
 */
using Game.Shell.Rtl;

namespace Game.Shell.Widgets;

/// <summary>A toggle between two labels; the knob covers and repeats the selected one.</summary>
public sealed class UITextToggle : UIToggle
{
    readonly Text active;
    readonly Text disabled;
    readonly Text slider;

    public UITextToggle(string active, string disabled, bool selected, float width = 480)
        : this(Knob(width), active, disabled, selected) => Size = new(width, 92);

    UITextToggle(Surface knob, string active, string disabled, bool selected)
        : base(knob, selected)
    {
        slider = knob.Add(NewLabel(active, Theme.Ink));
        this.active = Add(NewLabel(active, Theme.Porcelain));
        this.disabled = Add(NewLabel(disabled, Theme.Porcelain));
        // Must agree with UIToggle.PlaceOf, which puts the selected state on the right in
        // right-to-left languages.
        var (left, right) = RTLManager.IsRtl() ? (this.disabled, this.active) : (this.active, this.disabled);
        left.Anchor = new(default, new(.5f, 1));
        right.Anchor = new(new(.5f, 0), Vector2.One);
        // The base constructor added the knob before the labels, so it has to be brought forward
        // to cover them.
        knob.MoveToFront();
    }

    static Surface Knob(float width) =>
        new(ButtonStyle.Plain.Flat(28)) { Size = new(width / 2, 70), BlocksPointer = false };

    static Text NewLabel(string text, SKColor color) =>
        new(text, Theme.BodyFont)
        {
            Color = color,
            MinFontSize = Theme.MinFont,
            Anchor = Anchor.Fill,
            Size = new(-Theme.Gap, 0),
        };

    protected override void ShowState(bool state)
    {
        slider.Value = state ? active.Value : disabled.Value;
        (active.Alpha, disabled.Alpha) = state ? (0, 1) : (1, 0);
    }

    protected override void Draw(Painter on, SKRect r)
    {
        r.Inflate(8, 0);
        on.Box(r, 36, Theme.PagePlate);
    }
}
