/*
 * Builds the node tree that the result screens share and offers the steps that ResultLogic and its
 * subclasses call in turn: Reset, Darken, ShowPerformance and ShowButtons. What a held review
 * button must hide sits under ReviewFadeGroup; the game-over banner and the native ad lie beside
 * it. The nodes are reused between showings, so a part that one of these steps activates has to be
 * turned off in Reset.
 */
using Game.Ads.Native;
using Game.Board;

namespace Game.Modes.Results;

/// <summary>
/// The layout shared by all result screens: the game-over banner, then a shade with the summary and the buttons.
/// Holding the review button reveals the board. The screen blocks all input to what lies behind it.
/// </summary>
public abstract class ResultUI : HotArea, IResultView
{
    /// <summary>
    /// The click sound is off here because ResultLogic plays it on press.
    /// </summary>
    public readonly ReviewButton ReviewButton = new() { playClickSound = false };
    public readonly UIButton ContinueButton = new(
        TextString.ui_result_title_1,
        ButtonStyle.Primary,
        fontSize: Theme.PageTitleFont
    )
    {
        Size = new(652, 160),
    };
    public readonly PageText FirstGameHint = new(TextString.endingguide_des2)
    {
        Position = Page.At(540, 1724),
        Size = new(840, 0),
    };

    readonly Row buttons = new(gap: 32) { Position = Page.At(540, 1558) };
    readonly Box shadeBox = new(Theme.DarkScrim) { Anchor = Anchor.Fill };
    readonly Particles petals = new(ParticlePresets.Petals, ParticlePresets.MaxPetals) { Anchor = Anchor.Top };
    readonly Node performanceRoot;

    /// <param name="scoreBottom">The y of the score panel's bottom edge, measured from the top of the page.</param>
    protected ResultUI(float scoreBottom)
    {
        performanceRoot = new() { Position = Page.At(540, scoreBottom) };
        Anchor = Anchor.Fill;
        // The out motion fades the whole screen, while the two in motions act on the summary alone
        // and leave the shade as it is.
        Add(new Motion("out", static n => n.FadeTo(0, .3f, from: 1)));
        MainBoard.Add(new Motion("in", static n => n.FadeTo(1, .24f, from: 0)));
        MainBoard.Add(new Motion("in", static n => n.ScaleTo(1, .24f, Ease.OutBack, from: .92f)));
        MainBoard.With(new BlossomBranch(.8f), performanceRoot);
        buttons.With(ReviewButton, ContinueButton);
        var panels = new Node { Anchor = Anchor.Fill }.With(petals, MainBoard, LeaderBoard);
        var controls = new Node { Anchor = Anchor.Fill }.With(buttons, FirstGameHint, VideoWidget);
        this.With(ReviewFadeGroup.With(shadeBox, panels, controls), NoMoreMoves, NativeBannerWidget);
        this.With(new HideWhenCovered(panels), new HideWhenCovered(controls));
    }

    /// <summary>
    /// Multiplies the alphas of the screen, the review group and the box, so it falls to 0 while
    /// the review button is held. Halfway through the out fade, .5 * 1 * 1 gives .5.
    /// </summary>
    public float Shade => shadeBox.Active ? Alpha * ReviewFadeGroup.Alpha * shadeBox.Alpha : 0;

    public Node ReviewFadeGroup { get; } = new() { Anchor = Anchor.Fill };
    public Node MainBoard { get; } = new() { Anchor = Anchor.Fill, Active = false };

    /// <summary>The parent of the leaderboard widget.</summary>
    public Node LeaderBoard { get; } = new() { Anchor = Anchor.Fill };
    public NoMoreMoves NoMoreMoves { get; } = new() { Position = Page.At(540, 876) };
    public ResultVideoWidget VideoWidget { get; } = new() { Position = Page.At(540, 1724) };
    public NativeBannerWidget NativeBannerWidget { get; } = new();

    /// <summary>Hides everything that the previous result left showing.</summary>
    public void Reset()
    {
        // The last exit faded the screen to 0 and turned off touch, so both are restored before
        // reuse.
        Alpha = 1;
        Touchable = true;
        shadeBox.Active = false;
        NoMoreMoves.Active = false;
        MainBoard.Active = false;
        buttons.Active = false;
        FirstGameHint.Active = false;
    }

    public void Darken(float alpha)
    {
        shadeBox.Active = true;
        NoMoreMoves.Active = false;
        // Starts from the opaque scrim colour, so the argument alone sets the strength of the
        // shade.
        shadeBox.Color = Theme.DarkScrim.WithAlpha(0xff).Faded(alpha);
        shadeBox.FadeTo(1, 1, from: 0);
    }

    public NewResultPerformanceUI ShowPerformance(DashType record)
    {
        // The record type is fixed when the panel is constructed, so each result needs a new one.
        // Without this call the old panel would stay beneath it.
        performanceRoot.DestroyChildren();
        return performanceRoot.Add(new NewResultPerformanceUI(record));
    }

    public void ShowButtons(bool withHint)
    {
        buttons.Active = true;
        FirstGameHint.Active = withHint;
        buttons.FadeTo(1, .24f, from: 0);
        buttons.ScaleTo(1, .24f, Ease.OutBack, from: .92f);
        FirstGameHint.FadeTo(1, .24f, from: 0);
    }

    public void PlayRecordEffect() => petals.Burst(24, new Rect(new(-500, -300), new(1000, 300)));
}
