/*
 * Shows a puzzle's goal on a banner over a dimmed screen, then takes it away by itself. A delay
 * started in OnShow, or a click anywhere, plays the out animation, and its end closes the screen.
 * The back button closes it at once, without the animation.
 */
namespace Game.Modes.Puzzle.Dialogs;

public sealed class PuzzleTaskGuideUI : Box
{
    public readonly Label puzzleDesc = new("", Theme.ButtonFont);
    public readonly Image Goal = new(null) { Size = new(176), BlocksPointer = false };
    public readonly UIButton Skip = new() { Anchor = Anchor.Fill, playClickSound = false };

    public PuzzleTaskGuideUI()
        : base(Theme.Scrim.Faded(.6f))
    {
        Anchor = Anchor.Fill;
        var banner = new Panel(gap: Theme.GapSmall) { Size = new(760, 0) };
        banner.With(new Label(TextString.ui_challenge_target, Theme.TitleFont), Goal, puzzleDesc);
        banner.Add(new Motion("in", static n => n.MoveYTo(84, .36f, Ease.OutBack, from: 320)));
        banner.Add(new Motion("out", static n => n.MoveYTo(240, .16f, Ease.InQuad)));
        Goal.Add(new Motion("in", static n => n.ScaleTo(1, .5f, Ease.OutBack, from: .4f)));
        Add(new Motion("in", static n => n.FadeTo(1, .18f, from: 0)));
        Add(new Motion("out", static n => n.FadeTo(0, .16f, Ease.InQuad, from: 1)));
        this.With(banner, Skip);
    }
}

/// <summary>Shows the goal of the puzzle that is its argument for a moment, whenever a puzzle starts.</summary>
public sealed class PuzzleTaskGuideLogic : BaseUI<PuzzleTaskGuideUI>
{
    /// <summary>
    /// The whole time on screen, with the out animation included.
    /// </summary>
    public const float ANIM_TIME_LENGTH = 2.5f;

    /// <summary>
    /// Has to match the length of the "out" motions above. The banner waits 2.5 - .16 = 2.34
    /// seconds and then leaves for .16; if just one of them changes, the total is no longer 2.5.
    /// </summary>
    const float OutSeconds = .16f;
    const string DESC_COLLECT_MASK = "{14}";

    protected override void OnCreate() => UI.Skip.actionClick = PlayOutAnimation;

    protected override void OnShow(bool reshow)
    {
        // The argument is required: another type throws here, and null throws as soon as the goal
        // picture is looked up.
        var puzzle = (PuzzleData)Arg!;
        UI.Goal.Sprite = puzzle.GoalPicture();
        UI.puzzleDesc.Value = puzzle.Describe(
            clean: TextString.ui_challenge_target_block,
            collect: TextString.ui_challenge_target_flower.Replace(DESC_COLLECT_MASK, $"{puzzle.collect_total}"),
            nameof(PuzzleTaskGuideLogic)
        );
        new Sequence(this).AppendDelay(ANIM_TIME_LENGTH - OutSeconds).Then(PlayOutAnimation);
    }

    protected override bool OnBackClicked()
    {
        UIManager.Instance.Close(Type);
        return true;
    }

    protected override void OnOutAnimationFinished() => UIManager.Instance.Close(Type);
}
