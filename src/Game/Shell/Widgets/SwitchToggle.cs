/*
 * Builds a switch from a track and a knob. Switch stores the state, restyles both at once and
 * slides the knob, so only the movement is animated. The constructor leaves everything in the off
 * look, which matches curState's initial false.
 */
using Game.Shell.Rtl;

namespace Game.Shell.Widgets;

/// <summary>An on/off switch. A click does not flip it: the listener calls <see cref="Switch"/>.</summary>
public sealed class SwitchToggle : UIButton
{
    static readonly SurfaceLayer[] on = [new(0, -5, new SKColor(0xff245a6b)), new(0, 0, Theme.Lake)];
    static readonly SurfaceLayer[] off = [new(0, -5, new SKColor(0xffb5a992)), new(0, 0, new SKColor(0xffc9bea9))];

    readonly Surface track = new(new(36, off)) { Size = new(136, 71), BlocksPointer = false };
    readonly Surface handle = new(KnobStyle(0xff9d917b)) { Size = new(66, 62), BlocksPointer = false };
    bool curState;

    public SwitchToggle()
    {
        Size = new(136, Theme.TouchSize);
        Add(track);
        Add(handle);
        // The language direction is read here and in each Switch, so a later change of language
        // moves the knob only at the next Switch.
        handle.Position = KnobPosition(on: false);
    }

    public bool GetCurState() => curState;

    public void Switch(bool toState, bool withAnim)
    {
        curState = toState;
        track.Style = new(36, toState ? on : off);
        handle.Style = KnobStyle(toState ? 0xff1f4a58 : 0xff9d917b);
        var move = handle.MoveTo(KnobPosition(toState), .2f);
        if (!withAnim)
            move.Finish();
    }

    static SurfaceStyle KnobStyle(SKColor edge) =>
        new(
            30,
            new SurfaceLayer(0, 6, edge) { IsEdge = true },
            new SurfaceLayer(0, 0, SKColors.White, new(0xfff8edda))
        );

    /// <summary>
    /// The xor mirrors the switch: on is at 29 in left-to-right languages and at -29 in
    /// right-to-left ones, and off is opposite.
    /// </summary>
    static Vector2 KnobPosition(bool on) => new(on ^ RTLManager.IsRtl() ? 29 : -29, 4);
}
