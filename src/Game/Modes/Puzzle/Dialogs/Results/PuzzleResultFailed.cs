/*
 * Shows a lost puzzle with its goal and progress, and lets the player retry, look at the board or
 * leave. OnCreate wires the buttons, and OnShow fills the summary from the puzzle passed as Arg.
 * Retry closes the dialog and starts a new game at once, while the back button and OnBackClicked
 * share a transition that ends in LeavePuzzle. Holding the review button fades out the group that
 * contains the visible parts, and releasing it brings them back.
 */
using Game.Analytics.Senders;
using Game.Modes.Puzzle.Dialogs.List;

namespace Game.Modes.Puzzle.Dialogs.Results;

public sealed class PuzzleResultFailedUI : Node, IResultView
{
    public readonly PuzzleSummary Summary = new(TextString.ui_challenge_fail, won: false)
    {
        Position = Page.At(540, 840),
    };
    public readonly UIButton againBtn = new(
        TextString.ui_challenge_again,
        ButtonStyle.Primary,
        fontSize: Theme.TitleFont
    )
    {
        Position = Page.At(540, 1148),
        Size = new(640, 148),
    };
    public readonly UIButton backBtn = new(Sprites.IconPuzzle, 156);
    public readonly ReviewButton reviewBtn = new();
    public readonly Box reviewFadeGroup = new(Theme.DarkScrim) { Anchor = Anchor.Fill };

    public PuzzleResultFailedUI()
    {
        Anchor = Anchor.Fill;
        AddIconButton(backBtn, TextString.ui_home_puzzles, x: 380);
        AddIconButton(reviewBtn, TextString.ui_result_review, x: 700);
        // The hot area stays outside the fade group, so it is still there while review makes the
        // group transparent.
        this.With(new HotArea { Anchor = Anchor.Fill }, reviewFadeGroup.With(Summary, againBtn));
        Add(new Motion("in", static n => n.FadeTo(1, .3f, from: 0)));
    }

    /// <summary>
    /// Multiplies the entrance fade by the review fade: after the entrance, holding review gives 1
    /// * 0 = 0, so the shade goes with the content.
    /// </summary>
    public float Shade => Alpha * reviewFadeGroup.Alpha;

    void AddIconButton(UIButton button, string caption, float x)
    {
        button.Position = Page.AtStart(x, 1344);
        reviewFadeGroup.With(button, new PageText(caption) { Position = Page.AtStart(x, 1472), Size = new(300, 96) });
    }
}

/// <summary>Follows a lost puzzle, which is its argument.</summary>
public sealed class PuzzleResultFailedLogic : BaseUI<PuzzleResultFailedUI>
{
    PuzzleData Puzzle => (PuzzleData)Arg!;

    protected override void OnCreate()
    {
        UI.againBtn.actionClick = Restart;
        UI.reviewBtn.actionPress = () =>
        {
            UI.reviewFadeGroup.Alpha = 0;
            AnalyticsBtnClick.Click("view_btn", "puzzle_ending_scr");
        };
        UI.reviewBtn.actionRelease = () => UI.reviewFadeGroup.Alpha = 1;
        UI.backBtn.actionClick = () =>
        {
            AnalyticsBtnClick.Click("back_btn", "puzzle_ending_scr");
            BackWithTransform();
        };
    }

    protected override void OnShow(bool reshow)
    {
        var description = Puzzle.Describe(
            clean: TextString.ui_challenge_block_fail,
            collect: TextString.ui_challenge_flower_fail,
            nameof(PuzzleResultFailedLogic)
        );
        UI.Summary.Show(Puzzle, description, " / ");
        // Undoes a review press whose release never arrived, which would otherwise leave the
        // content invisible.
        UI.reviewFadeGroup.Alpha = 1;
        PlayInAnimation();
        AnalyticsCommon.SendScrShow("puzzle_ending_scr", Source);
    }

    protected override bool OnBackClicked()
    {
        BackWithTransform();
        return true;
    }

    void Restart()
    {
        UIManager.Instance.Close(Type);
        PuzzleManager.Instance.NewGame(EPuzzleSource.PuzzleEnding);
        // Puzzle reads Arg here after Close, so Arg has to outlive the close.
        AnalyticsPuzzle.StartPuzzle(Puzzle, "puzzle_ending_scr", "main_scr");
        AnalyticsBtnClick.Click("refresh_btn", "puzzle_ending_scr");
    }

    void BackWithTransform() => UIManager.Instance.StartTransformUI(new(LeavePuzzle));

    void LeavePuzzle()
    {
        // The transition calls this later, when the dialog may already be closed. Without the
        // check the mode could be left a second time.
        if (!IsActive)
            return;
        UIManager.Instance.Close(Type);
        GameMode.Instance.BackToLastMode();
        if (PuzzleManager.Instance.GetAllPuzzles().Count > 0)
            PuzzleTaskLogic.OpenAfterPuzzle();
    }
}
