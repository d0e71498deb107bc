/*
 * Builds one selectable answer from a tappable row and an optional text box under it. The row
 * holds the selected state, and the Selected setter keeps the mark's sprite and the text box's
 * visibility in step with it. A tap runs Toggle, which changes the state, tells the owner through
 * Toggled and then puts the cursor in the text box if it is showing.
 */
using Game.Shell.Rtl;

namespace Game.Shell.Kit.Controls;

/// <summary>
/// An answer that can be chosen: a radio button or a check box with its label and, if it has one, a text box that shows
/// while it is chosen.
/// </summary>
public class AnswerOption : Column
{
    readonly MarkedRow row;
    readonly bool single;
    InputField? input;

    public AnswerOption(string label, bool single)
        : base(Theme.GapSmall)
    {
        this.single = single;
        row = Add(new MarkedRow(label) { actionClick = Toggle });
        // Goes through the setter, since the mark starts with the radio sprite and a check box
        // needs its own.
        Selected = false;
    }

    /// <summary>Called after a tap has changed <see cref="Selected"/>. A tap never clears a radio button.</summary>
    public Action? Toggled;

    public UIButton Button => row;
    public TextField? Input => input?.Text;

    /// <summary>
    /// Setting this does not call Toggled and does not touch other answers, so the owner has to
    /// clear the other radio buttons of a group.
    /// </summary>
    public bool Selected
    {
        get => row.IsHighlighted;
        set
        {
            row.IsHighlighted = value;
            row.Mark.Sprite = (single, value) switch
            {
                (true, true) => Sprites.RadioOn,
                (true, false) => Sprites.RadioOff,
                (false, true) => Sprites.CheckboxOn,
                (false, false) => Sprites.CheckboxOff,
            };
            if (input != null)
                input.Active = value;
        }
    }

    public TextField AddInput(string placeholder, int limit)
    {
        // An answer that is already chosen shows its text box at once; otherwise it stays hidden
        // until the setter turns it on.
        input = Add(new InputField(placeholder, limit, lines: 2) { Active = Selected });
        return input.Text;
    }

    void Toggle()
    {
        if (single && Selected)
            return;
        Selected = !Selected;
        row.Mark.ScaleTo(1, .18f, Ease.OutBack, from: .7f);
        Toggled?.Invoke();
        // Checked after Toggled, whose handler may have changed the selection or hidden this
        // answer.
        if (input is not { ActiveInTree: true })
            return;
        input.Text.BeginEdit();
        // Outside a ScrollArea nothing scrolls. Inside one, Reveal waits a frame, so the new text
        // box has its place by then.
        FindInParents<ScrollArea>()?.Reveal(input);
    }

    sealed class MarkedRow : UIButton
    {
        const float MarkSize = 64;
        const float MinHeight = 104;

        public readonly Image Mark = new(Sprites.RadioOff) { Size = new(MarkSize), BlocksPointer = false };
        readonly Label label;

        public MarkedRow(string text)
        {
            var forward = RTLManager.IsRtl() ? -1 : 1;
            var indent = MarkSize + Theme.GapSmall;
            Mark.Anchor = forward > 0 ? Anchor.Left : Anchor.Right;
            Mark.Position = new(forward * (Theme.Gap + MarkSize / 2), 0);
            // Narrowing by the indent and two gaps, then shifting by half the indent, leaves a gap
            // plus the indent on the mark's side and one gap on the other.
            label = new(text)
            {
                Align = TextAlign.Start,
                Anchor = Anchor.Fill,
                Size = new(-indent - 2 * Theme.Gap, 0),
                Position = new(forward * indent / 2, 0),
            };
            this.With(Mark, label);
        }

        public bool IsHighlighted { get; set; }

        protected override Vector2 Measure(float width)
        {
            Size = new(width, Size.Y); // the label wraps at this width
            return new(width, Math.Max(MinHeight, label.PreferredHeight + 2 * Theme.GapSmall));
        }

        protected override void Draw(Painter on, SKRect r) =>
            on.Box(r, 32, IsHighlighted ? Theme.HoneyPale : Theme.Bisque);
    }
}
