/*
 * Shows a hint bubble over the home page, opened by TotalScoreManager. The close button and the
 * back key both only start the out animation, and the UI is closed once that animation has
 * finished, so the bubble is seen shrinking before it goes.
 */
using Game.Shell.Dialogs;

namespace Game.Progression.Statistics;

/// <summary>Points once at the home page's statistics button. The page stays usable under it.</summary>
public sealed class TotalScoreBubbleUI : Node
{
    public readonly UIButton closeBtn = new(Sprites.IconClose, 72) { Position = new(364, -88) };

    /// <summary>Low enough to fit between the buttons and the logo.</summary>
    readonly BubblePopUpUI hint = new(Theme.CaptionFont, padding: 16, width: 632);

    public TotalScoreBubbleUI()
    {
        Anchor = Anchor.Fill;
        hint.CloseBg.Active = false;
        hint.Bubble.With(
            closeBtn,
            new Motion("in", static n => n.ScaleTo(1, .3f, Ease.OutBack, from: 0)),
            new Motion("out", static n => n.ScaleTo(0, .16f, Ease.InQuad, from: 1))
        );
        Add(hint);
    }

    protected override void OnWake()
    {
        hint.Set(TextString.ui_stats_bubble, BubblePopUpArgs.Corner.Top, Page.AtStart(340, 152));
        // Mirrors the close button for right-to-left languages: its x goes from 364 to -364 while
        // y stays at -88.
        if (App.Terms.RightToLeft)
            closeBtn.Position *= new Vector2(-1, 1);
    }
}

public sealed class TotalScoreBubbleLogic : BaseUI<TotalScoreBubbleUI>
{
    protected override void OnCreate() => UI.closeBtn.actionClick = PlayOutAnimation;

    protected override bool OnBackClicked()
    {
        PlayOutAnimation();
        return true;
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
