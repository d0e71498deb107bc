/*
 * Keeps common waits in static fields, so that routines can yield a ready-made value instead of
 * calling Wait.Seconds at each step. The durations run in tenths up to 0.9 seconds and in whole
 * seconds from 1 to 10, with a few single values besides. A routine that needs another length has
 * to call Wait.Seconds itself.
 */
namespace Game.Foundation.Scheduling;

/// <summary>Ready-made waits for routines, in seconds of game time.</summary>
public static class CycleUtils
{
    /// <summary>
    /// Tied to the frame, not to a duration, unlike the other fields.
    /// </summary>
    public static readonly Wait EndOfFrame = Wait.EndOfFrame;
    public static readonly Wait WFSDot1x = Wait.Seconds(.1f);
    public static readonly Wait WFSDot2x = Wait.Seconds(.2f);
    public static readonly Wait WFSDot3x = Wait.Seconds(.3f);
    public static readonly Wait WFSDot4x = Wait.Seconds(.4f);
    public static readonly Wait WFSDot5x = Wait.Seconds(.5f);
    public static readonly Wait WFSDot6x = Wait.Seconds(.6f);
    public static readonly Wait WFSDot7x = Wait.Seconds(.7f);
    public static readonly Wait WFSDot8x = Wait.Seconds(.8f);
    public static readonly Wait WFSDot9x = Wait.Seconds(.9f);
    public static readonly Wait WFS1x = Wait.Seconds(1);
    public static readonly Wait WFS1Dot5x = Wait.Seconds(1.5f);
    public static readonly Wait WFS2x = Wait.Seconds(2);
    public static readonly Wait WFS3x = Wait.Seconds(3);
    public static readonly Wait WFS4x = Wait.Seconds(4);
    public static readonly Wait WFS5x = Wait.Seconds(5);
    public static readonly Wait WFS6x = Wait.Seconds(6);
    public static readonly Wait WFS7x = Wait.Seconds(7);
    public static readonly Wait WFS8x = Wait.Seconds(8);
    public static readonly Wait WFS9x = Wait.Seconds(9);
    public static readonly Wait WFS10x = Wait.Seconds(10);
    public static readonly Wait WFS28x = Wait.Seconds(28);
    public static readonly Wait WFS60x = Wait.Seconds(60);
    /// <summary>
    /// Given in seconds like the others: 300 seconds are five minutes.
    /// </summary>
    public static readonly Wait WFM5x = Wait.Seconds(300);
}
