/*
 * Shows a short tip that grows out of a point and shrinks back into it. OnShow fills the view from
 * its arguments, plays the opening and starts a timer; the timer and a tap on the full-screen
 * button both end in Hide, which closes the UI only once the bubble has shrunk.
 */
using Game.Shell.Kit;
using Game.Shell.Ui;
using Game.Shell.Widgets;

namespace Game.Shell.Screens;

/// <summary>A tip in a bubble that points at something.</summary>
public sealed class BubblePopUpUI : Node
{
    const float Reach = 40;

    public readonly UIButton CloseBg = new() { Anchor = Anchor.Fill, playClickSound = false };
    public readonly Node Bubble = new();
    readonly Label tips = new("");
    readonly Panel panel = new(radius: 36, padding: 32) { Size = new(600, 0) };
    readonly Corner corner = new();

    public BubblePopUpUI()
    {
        Anchor = Anchor.Fill;
        Bubble.With(panel.With(tips), corner);
        this.With(CloseBg, Bubble);
    }

    /// <param name="at">What the tip of the bubble touches.</param>
    public void Set(string text, BubblePopUpArgs.Corner pointer, Vector2 at)
    {
        tips.Value = text;
        // Any corner but Bottom puts the panel below the point. For Bottom the panel's lower edge
        // lies 40 above it and the pointer's centre 20 above.
        var side = pointer == BubblePopUpArgs.Corner.Bottom ? 1 : -1;
        corner.Scale = new(1, side);
        corner.Position = new(0, side * Reach / 2);
        panel.Pivot = new(.5f, pointer == BubblePopUpArgs.Corner.Bottom ? 0 : 1);
        panel.Position = new(0, side * Reach);
        Bubble.WorldPosition = at;
    }

    /// <summary>Points down.</summary>
    sealed class Corner : Graphic
    {
        static readonly SKPath triangle = SKPath.ParseSvgPathData("M-34,-22 L34,-22 L6,16 Q0,22 -6,16 Z");

        public Corner() => Solid = false;

        protected override void Draw(Painter on, SKRect r) => on.Canvas.DrawPath(triangle, on.Paint(Look.PorcelainSide));
    }
}

/// <summary>Leaves by itself after two seconds, or when the player taps anywhere.</summary>
public sealed class BubblePopUpLogic : BaseUI<BubblePopUpUI>
{
    const float PopUpTime = .3f, Seconds = 2;

    /// <summary>
    /// True while the bubble grows or shrinks. It stays true after Hide, so a later tap or the
    /// timer can't begin a second closing.
    /// </summary>
    bool isAnimation;

    protected override void OnCreate() => UI.CloseBg.actionClick = Hide;

    protected override void OnShow(bool reshow)
    {
        if (Arg is BubblePopUpArgs args) UI.Set(args.tipsText, args.corner, args.position);
        isAnimation = true;
        UI.FadeTo(1, PopUpTime, from: 0);
        UI.Bubble.ScaleTo(1, PopUpTime, Ease.OutBack, from: 0).Then(() => isAnimation = false);
        Run(HideLater());
    }

    IEnumerator<Wait> HideLater()
    {
        // Counted from OnShow, so the opening's .3 seconds are part of it.
        yield return Wait.Seconds(Seconds);
        Hide();
    }

    void Hide()
    {
        // A tap during the opening is dropped, not saved for later.
        if (isAnimation) return;
        isAnimation = true;
        UI.FadeTo(0, PopUpTime, Ease.InQuad);
        UI.Bubble.ScaleTo(0, PopUpTime, Ease.InBack).Then(() => UIManager.Instance.Close(Type));
    }
}
