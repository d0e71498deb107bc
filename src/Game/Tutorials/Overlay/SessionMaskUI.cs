namespace Game.Tutorials.Overlay;

/// <summary>Covers a page during a guide, with two backgrounds, two tips and a skip button; all hidden at first.</summary>
public sealed class SessionMaskUI : Node
{
    const float BoardTop = 364;
    const float SkipWidth = 280;

    public readonly GuideScrim Background = new() { Anchor = Anchor.Fill };

    /// <summary>Dims what is above the board, in a window of any shape.</summary>
    readonly Box topBg = new(Theme.Scrim)
    {
        Gradient = Gradient.Vertical(Theme.Scrim, Theme.Scrim.WithAlpha(0)),
        Anchor = new(new(0, .5f), Vector2.One),
        OffsetMin = new(0, Page.At(0, BoardTop).Y),
        OffsetMax = default,
        Alpha = 0,
    };
    public readonly GuideTip TopTips = new()
    {
        Slim = true,
        Pivot = new(.5f, 0),
        Position = Page.At(540, BoardTop - 20),
    };
    public readonly GuideTip CenterTips = new();
    public readonly UIButton Skip = new(
        TextString.ui_skip,
        ButtonStyle.Quiet,
        App.Current.Terms.RightToLeft ? Sprites.IconSkipLeft : Sprites.IconSkip,
        Theme.BodyFont
    )
    {
        Size = new(SkipWidth, Theme.TouchSize),
        CaptionPadding = 48,
        Active = false,
    };

    public SessionMaskUI()
    {
        Anchor = Anchor.Fill;
        // The tips must not be hidden by a raised board.
        var tips = new Node
        {
            TopTips,
            CenterTips,
            new Layer { Order = 7 },
        };
        this.With(Background, topBg, tips, Skip, new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad)));
        ProcessRTL();
    }

    public void ProcessRTL() => Skip.Position = Page.AtStart(1080 - Theme.Margin - SkipWidth / 2, 88);

    public void ShowTopBg(bool show) => topBg.FadeTo(show ? 1 : 0, GuideScrim.FadeSeconds);

    // A slot moves to the front of the page when it is dragged, and must not stay above the mask afterwards.
    protected override void OnLateUpdate()
    {
        if (Parent is Page && Parent.Children[^1] is not SessionMaskUI)
            MoveToFront();
    }
}
