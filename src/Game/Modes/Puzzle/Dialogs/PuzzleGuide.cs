/*
 * Offers a puzzle in a dialog that either starts it at once or folds away into the puzzle button
 * of the page behind. The argument may be missing, and then a general explanation is shown, which
 * cannot start anything. PlayNow checks that the puzzle still exists, starts it and closes the
 * screens in the way. Dismiss looks for a visible puzzle button to fold into, and OnClose undoes
 * the fold and tells the rest of the game.
 */
using Game.Analytics.Senders;

namespace Game.Modes.Puzzle.Dialogs;

public sealed class PuzzleGuideUI : FoldingDialog
{
    public readonly Label ContentText = new("");
    public readonly UIButton ChallegeButton = new(TextString.ui_challenge_now, ButtonStyle.Primary);
    public readonly UIButton RecieveButton = new(TextString.ui_challenge_later, ButtonStyle.Secondary);

    public PuzzleGuideUI()
        : base(TextString.ui_challenge_mode, Sprites.PicturePuzzle)
    {
        // Without the corner button, the two buttons in the row are the choices on the panel.
        Close.Active = false;
        AddRows(ContentText, new ButtonRow(RecieveButton, ChallegeButton));
    }
}

/// <summary>Announces a puzzle, which is its argument, and offers to play it at once.</summary>
public sealed class PuzzleGuideLogic : DialogLogic<PuzzleGuideUI>
{
    const int FromEndingPush = 1;

    static int ShowFrom => PuzzleManager.Instance.Popups.ShowFrom;
    static UIManager Screens => UIManager.Instance;

    protected override void OnCreate()
    {
        UI.ChallegeButton.actionClick = PlayNow;
        UI.RecieveButton.actionClick = Dismiss;
    }

    protected override void OnShow(bool reshow)
    {
        base.OnShow(reshow);
        // The description comes back as the key of a text, which is looked up below. It is null
        // without a puzzle, and the explanation takes its place.
        var pushText = Arg is PuzzleData puzzle
            ? PuzzleManager.Instance.GetPushDesc(puzzle.puzzle_type, puzzle.difficulty)
            : null;
        UI.Title.Value =
            ShowFrom == PuzzlePopups.FromGame ? TextString.ui_challenge_mode : TextString.ui_challenge_pushtitle;
        UI.ContentText.Value = pushText == null ? TextString.ui_unlock_challenge_explain : App.Terms[pushText];
        PuzzleManager.Instance.ClearGuide();
        AnalyticsCommon.SendDlgShow("puzzle_guide_dlg", ActiveType, Source);
    }

    protected override void OnClose()
    {
        // The same dialog can be shown again. Left folded, its panel would still lie at the button
        // and IsFolding would stay true, so that Dismiss would do nothing but report the click.
        UI.Unfold();
        EventBus.Call(EventDef.PUZZLE_TASK_CHANGED);
        EventBus.Call(EventDef.PUZZLE_GUIDE_FLY);
    }

    void PlayNow()
    {
        // This has to be read before the loop below closes the home page, or the report would name
        // the wrong screen.
        var fromHome = Screens.IsUIOpened(UIType.HomePage);
        var source = ShowFrom == FromEndingPush ? EPuzzleSource.PuzzleEndingPush : EPuzzleSource.PuzzleGuide;
        // The conditions run from left to right, so StartPuzzle is tried just for a puzzle that is
        // still in the list. If it refuses, the dialog leaves and the screens behind stay open.
        var puzzles = PuzzleManager.Instance;
        // The list is searched for the record itself, because a newer puzzle may have taken its id.
        if (
            Arg is not PuzzleData puzzle
            || !puzzles.GetAllPuzzles().Contains(puzzle)
            || !puzzles.StartPuzzle(puzzle.id, source)
        )
        {
            PlayOutAnimation(); // the puzzle expired while the dialog was open
            return;
        }
        AnalyticsCommon.SendScrShow("puzzle_scr", UISourceType.PuzzleGuideScr);
        // The screens close only after the puzzle has started. The dialog itself is among them, so
        // OnClose runs here too.
        foreach (var screen in new[] { Type, UIType.Result, UIType.NewResult, UIType.ResultHell, UIType.HomePage })
            if (Screens.IsUIOpened(screen))
                Screens.Close(screen);
        AnalyticsPuzzle.StartPuzzle(puzzle, "puzzle_guide_dlg", fromHome ? "home_scr" : "main_scr");
        AnalyticsBtnClick.Click("puzzle_btn", "puzzle_guide_dlg");
    }

    protected override void Dismiss()
    {
        AnalyticsBtnClick.Click("later_btn", "puzzle_guide_dlg");
        // A second fold would compete with the first for the same panel.
        if (UI.IsFolding)
            return;
        if (FindPuzzleButton() is { } button)
            UI.FoldInto(button, degrees: 0, () => Screens.Close(Type));
        else
            Screens.Close(Type);
    }

    /// <summary>
    /// Gives the first button found, with the home page before the two play pages, or null if none
    /// is on show; the dialog then closes without folding.
    /// </summary>
    static Node? FindPuzzleButton() =>
        Screens.GetTransformInActiveUI(UIType.HomePage, UIExposeTransType.HomePage_PUZZLE_BTN)
        ?? Screens.GetTransformInActiveUI(UIType.NormalPlayPage, UIExposeTransType.BlockBoard_PUZZLE_BTN)
        ?? Screens.GetTransformInActiveUI(UIType.HellPlayPage, UIExposeTransType.BlockBoard_PUZZLE_BTN);
}
