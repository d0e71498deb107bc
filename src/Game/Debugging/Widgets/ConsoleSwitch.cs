/*
 * Keeps its own on/off state, reports each flip through a callback and draws the track and knob
 * over the button's box.
 */
namespace Game.Debugging.Widgets;

/// <summary>A row with a caption and an on/off switch. A click anywhere on it flips the switch.</summary>
public sealed class ConsoleSwitch : ConsoleButton
{
    const float TrackWidth = 72;
    const float TrackHeight = 36;

    readonly Action<bool> changed;
    bool isOn;

    public ConsoleSwitch(string caption, bool isOn, Action<bool> changed)
        : base(caption)
    {
        // Set directly, so building the row does not invoke the callback.
        this.isOn = isOn;
        this.changed = changed;
        // Darker than a plain button, whose colour the track takes when off and would otherwise
        // vanish into.
        Color = ConsoleTheme.Bar;
        Label.Align = TextAlign.Left;
        Label.OffsetMin = new(ConsoleTheme.Margin, 0);
    }

    public override void OnClick(Pointer pointer)
    {
        isOn = !isOn;
        // The state is flipped first, so the callback receives the new value.
        changed(isOn);
    }

    protected override Vector2 Measure(float width) => Size with { X = width };

    protected override void Draw(Painter on, SKRect r)
    {
        base.Draw(on, r);
        var left = r.Right - ConsoleTheme.Margin - TrackWidth;
        var track = SKRect.Create(left, r.MidY - TrackHeight / 2, TrackWidth, TrackHeight);
        // The knob's square is as wide as the track is high, so switching on moves it 72 - 36 = 36
        // units to the right.
        var knob = SKRect.Create(isOn ? track.Right - TrackHeight : left, track.Top, TrackHeight, TrackHeight);
        on.Box(track, TrackHeight / 2, isOn ? ConsoleTheme.Selected : ConsoleTheme.Normal);
        on.Box(SKRect.Inflate(knob, -4, -4), TrackHeight / 2, isOn ? ConsoleTheme.Ink : ConsoleTheme.Faint);
    }
}
