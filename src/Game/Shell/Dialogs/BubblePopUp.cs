/*
 * Shows a hint in a bubble whose tail points at a world position, then removes it after a delay or
 * a tap. BubblePopUpUI builds and places the nodes; BubblePopUpLogic fills them from its argument,
 * animates them and starts the timer. Tap and timer both end in Hide, where isAnimation lets the
 * first one through and turns the other away.
 */
namespace Game.Shell.Dialogs;

/// <summary>A speech bubble with a hint.</summary>
public sealed class BubblePopUpUI : Node
{
    const float PanelEdge = 12;

    public readonly UIButton CloseBg = new() { Anchor = Anchor.Fill, playClickSound = false };
    public readonly Node Bubble = new();
    readonly Label tips;
    readonly Panel panel;
    readonly Tail tail = new();

    public BubblePopUpUI()
        : this(Theme.BodyFont, padding: 32, width: 600) { }

    public BubblePopUpUI(float fontSize, float padding, float width)
    {
        tips = new("", fontSize);
        panel = new(radius: 36, padding: padding) { Size = new(width, 0) };
        Anchor = Anchor.Fill;
        Bubble.With(panel.With(tips), tail);
        this.With(CloseBg, Bubble);
    }

    /// <param name="at">The world position that the tail points at.</param>
    public void Set(string text, BubblePopUpArgs.Corner pointer, Vector2 at)
    {
        var below = pointer == BubblePopUpArgs.Corner.Bottom;
        tips.Value = text;
        tail.Below = below;
        // The pivot puts the panel's tail-side edge at the offset below, so the panel extends away
        // from the tip.
        panel.Pivot = new(.5f, below ? 0 : 1);
        // With the tail below, the offset is 30 + 12 = 42; otherwise it is -30.
        panel.Position = new(0, below ? Tail.Height + PanelEdge : -Tail.Height);
        // The tail's tip is the origin of Bubble, so moving Bubble there puts the tip on the
        // target.
        Bubble.WorldPosition = at;
    }

    /// <summary>The triangle below or above the panel, with its tip at (0, 0).</summary>
    sealed class Tail : Graphic
    {
        public const float Height = 30;
        static readonly SKPath down = SKPath.ParseSvgPathData("M-34,-31 H34 L6,-4 Q0,1 -6,-4 Z");
        static readonly SKPath up = SKPath.ParseSvgPathData("M-34,31 H34 L6,4 Q0,-1 -6,4 Z");

        public Tail() => BlocksPointer = false;

        public bool Below { get; set; }

        protected override void Draw(Painter on, SKRect r) =>
            on.Canvas.DrawPath(Below ? down : up, on.Paint(Below ? Theme.PorcelainEdge : Theme.Porcelain));
    }
}

/// <summary>Closes the bubble after two seconds, or when the player taps anywhere.</summary>
public sealed class BubblePopUpLogic : BaseUI<BubblePopUpUI>
{
    const float PopUpTime = .3f;
    const float Seconds = 2;

    /// <summary>
    /// True while the bubble opens, and from the start of closing until the next OnShow. A tap in
    /// the first 0.3 seconds is therefore ignored.
    /// </summary>
    bool isAnimation;

    protected override void OnCreate() => UI.CloseBg.actionClick = Hide;

    protected override void OnShow(bool reshow)
    {
        if (Arg is BubblePopUpArgs args)
            UI.Set(args.tipsText, args.corner, args.position);
        isAnimation = true;
        UI.FadeTo(1, PopUpTime, from: 0);
        UI.Bubble.ScaleTo(1, PopUpTime, Ease.OutBack, from: 0).Then(() => isAnimation = false);
        Run(HideLater());
    }

    IEnumerator<Wait> HideLater()
    {
        // Must be longer than PopUpTime, or Hide would come during the opening and be ignored,
        // leaving the bubble open until a tap.
        yield return Wait.Seconds(Seconds);
        Hide();
    }

    void Hide()
    {
        if (isAnimation)
            return;
        isAnimation = true;
        UI.FadeTo(0, PopUpTime, Ease.InQuad);
        // The manager closes the bubble after the animation, so that it can be seen shrinking.
        UI.Bubble.ScaleTo(0, PopUpTime, Ease.InBack).Then(() => UIManager.Instance.Close(Type));
    }
}
