/*
 * Lets two sliders set the count and the pause, each copying its value into a label when it
 * changes. The button reads both sliders at the moment of the tap and passes them to Vibration.
 */
using Game.Debugging.Widgets;
using Game.Platform.Haptics;

namespace Game.Debugging.Panels;

/// <summary>Vibrates a chosen number of times, with a chosen pause in between.</summary>
public sealed class VibrationTest : TestPanel
{
    public readonly ConsoleSlider Times = new(max: 10, steps: 10);
    public readonly ConsoleSlider Interval = new(max: 1, steps: 20);
    public readonly ConsoleText TextTimes = new("0");
    public readonly ConsoleText TextInterval = new("0");

    public VibrationTest()
        : base("Vibration")
    {
        AddRows(
            NewRow().With(new ConsoleText("Times:"), TextTimes),
            Times,
            NewRow().With(new ConsoleText("Seconds in between:"), TextInterval),
            Interval,
            Buttons(("Vibrate", () => Vibration.Instance.Vibrate((int)Times.Value, Interval.Value, this)))
        );
        // Changed fires only on a change, so the labels get their first "0" from their
        // initializers.
        Times.Changed = value => TextTimes.Value = $"{value}";
        Interval.Changed = value => TextInterval.Value = $"{value}";
    }
}
