/*
 * Plays one table row as a tutorial step. OnEnter deals the board, then adds the mask, highlight,
 * finger and target, and hooks MoveOn to the event that completes the drag. MoveOn advances the
 * stage or ends the tutorial, Skip ends it early, and OnExit takes down what OnEnter put up.
 */
using Game.Modes.Tray;
using Game.Tutorials.Nodes;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Earlier;

/// <summary>
/// A whole step of the earlier tutorial: its board, its title and one forced drag. The last one ends the tutorial.
/// </summary>
public sealed class SwipeFingerNode(NewGuideConfig config) : TutorialNode
{
    readonly EarlierStep step = EarlierStep.Parse(config);

    public NewGuideConfig Config => config;

    SlotView Slot => Controller.GetSlotsContainer().GetSlotView(config.drag_target);

    protected override void OnEnter(TutorialStage stage)
    {
        var (cells, pieces, target) = step;
        Controller.GetBlockBoardUI().StartTutorial();
        Controller.NewTutorialGame(
            pieces,
            config.drag_target,
            target,
            EarlierStep.ToCells(cells),
            config.if_refresh == 1,
            blockReward: null,
            needClearScore: true
        );

        var ui = TutorialUI.Instance;
        var board = Controller.GetBoardPanel();
        // Read only after the new game has been dealt, since the slot must already hold its piece.
        var piece = Slot.DraggableView!;
        ui.LoadMask(config.title == "" ? "" : App.Current.Terms[config.title], Skip, withBg: false);
        ui.ShowHighLight(Slot, 8);
        ui.ShowFinger(Slot, piece, board.GetBlockWorldPosition(target.x, target.y), speed: 300);
        ui.SetYinDaoDi(Slot);
        Draggable.OnDraggableClickDown += HideFinger;
        board.ShowTutorialBlock(
            target,
            piece.BlockShape.offsetList,
            useOnlyPossibleSprite: true,
            hasAnimation: true,
            withBreath: false
        );
        // A row that clears lines waits for the clear effect to finish, so the next board does not
        // cut it short. Other rows go on once the piece is placed.
        if (config.if_clean == 1)
            board.clearEffectPlayFinish = MoveOn;
        else
            Controller.SetOnTutorialFillSuccess(MoveOn);
    }

    static void HideFinger(Draggable pressed) => TutorialUI.Instance.HideFinger();

    void MoveOn()
    {
        // False means that the stage has no further step, so this was the last one.
        if (!Stage.Next())
            EndTutorial(skipped: false);
    }

    void Skip()
    {
        if (Stage.IsFinished())
            return; // The button is still fading out.
        // Finishing the stage first is what lets the check above turn away another click.
        Stage.Finish();
        EndTutorial(skipped: true);
    }

    void EndTutorial(bool skipped)
    {
        TutorialUI.Instance.Clear();
        Controller.GetGameDataHandler()?.ClearBest();
        GameManager.Instance.OnTutorialComplete(skipped);
    }

    protected override void OnExit()
    {
        // The event is static and would otherwise keep calling the handler after this step, once
        // more for each step entered.
        Draggable.OnDraggableClickDown -= HideFinger;
        TutorialUI.Instance.UnLoadYinDaoDi();
        TutorialUI.Instance.CancelHighLight(Slot);
        Controller.GetBoardPanel().ClearTutorialBlock();
        Controller.GetBoardPanel().clearEffectPlayFinish = null;
        Controller.SetOnTutorialFillSuccess(null);
    }
}
