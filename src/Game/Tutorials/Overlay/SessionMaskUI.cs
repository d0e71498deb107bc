namespace Game.Tutorials.Overlay;

/// <summary>Covers a page during a guide, with two backgrounds, two tips and a skip button; all hidden at first.</summary>
public sealed class SessionMaskUI : Node
{
    const float BoardTop = 364;

    public readonly GuideScrim Background = new() { Anchor = Anchor.Fill };

    /// <summary>Dims what is above the board, in a window of any shape.</summary>
    public readonly Box TopBg = new(Theme.DarkScrim)
    {
        Anchor = new(new(0, .5f), Vector2.One),
        OffsetMin = new(0, Page.At(0, BoardTop).Y),
        OffsetMax = default,
        Active = false,
    };
    public readonly GuideTip TopTips = new() { Position = Page.At(540, 256) };
    public readonly GuideTip CenterTips = new();
    public readonly UIButton Skip = new(TextString.ui_skip, ButtonStyle.Secondary, Sprites.IconSkip, Theme.BodyFont)
    {
        Size = new(340, Theme.TouchSize),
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
        this.With(Background, TopBg, tips, Skip, new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad)));
        ProcessRTL();
    }

    public void ProcessRTL() => Skip.Position = Page.AtStart(870, 88);

    // A slot moves to the front of the page when it is dragged, and must not stay above the mask afterwards.
    protected override void OnLateUpdate()
    {
        if (Parent is Page && Parent.Children[^1] is not SessionMaskUI)
            MoveToFront();
    }
}
