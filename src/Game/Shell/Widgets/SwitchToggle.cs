using Game.Shell.Kit;
using Game.Shell.Rtl;

namespace Game.Shell.Widgets;

/// <summary>On or off: lake water with the knob where a line of text ends, dry clay with it where one begins.</summary>
public sealed class SwitchToggle : UIButton
{
    static readonly Coat[] on = [new(0, -5, new SKColor(0xff245a6b)), new(0, 0, Look.Lake)];
static readonly Coat[] off = [new(0, -5, new SKColor(0xffb5a992)), new(0, 0, new SKColor(0xffc9bea9))];

    readonly Ware track = new(new(36, off)) { Size = new(136, 71), Solid = false };
    readonly Ware handle = new(Knob(0xff9d917b)) { Size = new(66, 62), Solid = false };
    bool curState;

    public SwitchToggle()
    {
        Size = new(136, Look.Touch);
        Add(track);
        Add(handle);
        handle.Position = Place(on: false);
    }

    public bool GetCurState() => curState;

    public void Switch(bool toState, bool withAnim)
    {
        curState = toState;
        track.Finish = new(36, toState ? on : off);
handle.Finish = Knob(toState ? 0xff1f4a58 : 0xff9d917b);
        var move = handle.MoveTo(Place(toState), .2f);
        if (!withAnim) move.Finish();
    }

    static Finish Knob(SKColor side) => new(30, new Coat(0, 6, side) { Side = true }, new Coat(0, 0, SKColors.White, new(0xfff8edda)));
    static Vector2 Place(bool on) => new(on ^ RTLManager.IsRtl() ? 29 : -29, 4);
}
