/*
 * Asks the player to confirm before a running puzzle is left, in a dialog that comes with or
 * without a reminder of the chest. Staying just dismisses it. Exit starts a screen transition and
 * hands it LeavePuzzle, which reports the end, closes the dialog and returns to the earlier mode.
 */
using Game.Analytics.Senders;

namespace Game.Modes.Puzzle.Dialogs;

public sealed class PuzzleExitConfirmUI : Dialog
{
    public readonly UIButton exitBtn = new(TextString.ui_challenge_exit_yes, ButtonStyle.Secondary);
    public readonly UIButton cancelBtn = new(TextString.ui_challenge_exit_no, ButtonStyle.Primary);

    /// <param name="isConfirmBox">Also reminds the player of the chest that would be left behind.</param>
    public PuzzleExitConfirmUI(bool isConfirmBox)
        : base(TextString.ui_challenge_exit, isConfirmBox ? Sprites.ChestClosed : Sprites.PicturePuzzle)
    {
        // Fixed when the dialog is built, since the picture and the rows depend on it; the other
        // variant needs a new dialog.
        IsConfirmBox = isConfirmBox;
        if (isConfirmBox)
            AddRows(new Label(TextString.ui_challenge_quit_reward));
        AddRows(new ButtonRow(exitBtn, cancelBtn));
        CloseOnOutsideClick();
    }

    public bool IsConfirmBox { get; }
}

/// <summary>Asks before a running puzzle is left.</summary>
public sealed class PuzzleExitConfirmLogic : DialogLogic<PuzzleExitConfirmUI>
{
    protected override void OnCreate()
    {
        UI.cancelBtn.actionClick = Stay;
        UI.exitBtn.actionClick = Exit;
    }

    protected override void OnShow(bool reshow) => AnalyticsCommon.SendDlgShow("puzzle_back_dlg", ActiveType, Source);

    void Stay()
    {
        Dismiss();
        AnalyticsBtnClick.Click("no_btn", "puzzle_back_dlg");
    }

    void Exit()
    {
        AnalyticsBtnClick.Click("yes_btn", "puzzle_back_dlg");
        UIManager.Instance.StartTransformUI(new(LeavePuzzle));
    }

    void LeavePuzzle()
    {
        // The active puzzle is asked for first, while puzzle mode is still the current one.
        AnalyticsPuzzle.EndPuzzle(PuzzleManager.Instance.GetActivePuzzle(), "exit");
        UIManager.Instance.Close(Type);
        GameMode.Instance.BackToLastMode();
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.PuzzleScr);
    }
}
