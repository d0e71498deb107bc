/*
 * Guides one placement: OnEnter settles the target cell, tests the fit, then puts up the finger,
 * the board hint and a guide mode for that slot and cell. The board's fill callback runs
 * OnDragComplete, which records the drop and removes the hints. DoNext then moves the stage on, at
 * once or when the clear effect ends. The callbacks are held by the board and the controller,
 * which outlast the step, so OnExit sets them to null and cancels the guide mode.
 */
using Game.Board.Grid;
using Game.Modes;
using Game.Modes.Tray;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>
/// Lets the player drop one piece on one cell only, and goes on when the lines that it fills have cleared. It skips
/// itself when the piece does not fit there.
/// </summary>
/// <param name="toTarget">Null for the piece's best position.</param>
/// <param name="onDragCallback">Receives true when a drag begins and false when it ends.</param>
public class DragBlockNode(
    int slotIndex,
    IntVector2? toTarget,
    bool useOnlyPossibleSprite,
    Action? onFillCallback = null,
    Action<bool>? onDragCallback = null
) : TutorialNode
{
    const float FingerSpeed = 300;

    DraggableView? piece;
    DraggableListener? listener;
    /// <summary>
    /// Set by the drop and reset on entry, because a node can be entered again.
    /// </summary>
    bool hasPut;

    SlotView Slot => Controller.GetSlotsContainer().GetSlotView(slotIndex);

    protected override void OnEnter(TutorialStage stage)
    {
        hasPut = false;
        piece = Slot.DraggableView;
        if (piece == null || !TryFit(piece.BlockType, out var target, out var clearsLines))
        {
            Next();
            return;
        }
        if (onDragCallback != null)
        {
            listener = piece.Add(new DraggableListener());
            listener.AddDragListener(onDragCallback);
        }
        piece.SetDragOnly(true);

        var board = Controller.GetBoardPanel();
        TutorialUI.Instance.SetYinDaoDi(Slot);
        TutorialUI.Instance.ShowFinger(Slot, piece, board.GetBlockWorldPosition(target.x, target.y), FingerSpeed);
        var offsets = piece.BlockShape.offsetList;
        board.ShowTutorialBlock(target, offsets, useOnlyPossibleSprite, hasAnimation: true, withBreath: false);

        // When the drop fills lines, the clear effect calls DoNext; otherwise the fill callback
        // below has to do it.
        if (clearsLines)
            board.clearEffectPlayFinish = DoNext;
        Controller.SetOnTutorialFillSuccess(() =>
        {
            // Must run before DoNext, which does nothing until hasPut is set.
            OnDragComplete();
            if (!clearsLines)
                DoNext();
        });
        Controller.GetBlockSlotHandler().SetGuideMode(null, slotIndex, target);
    }

    /// <summary>Returns whether a piece fits on a cell of the game's board.</summary>
    internal static bool Fits(IGameController game, int blockId, IntVector2 target, out bool clearsLines)
    {
        var result = ObjectPool<FillResult>.Get();
        var block = game.GetBlockStateHandler().GetBlockById(blockId).At(target);
        var fits = game.GetGameGridHandler().TryFill(block, ref result);
        // Read before the release, since the pool may hand the same result to another caller.
        clearsLines = result.ClearCount > 0;
        ObjectPool<FillResult>.Release(result);
        return fits;
    }

    bool TryFit(int blockId, out IntVector2 target, out bool clearsLines)
    {
        target = toTarget ?? Controller.GetBlockStateHandler().FindBestSolution(blockId);
        return Fits(Controller, blockId, target, out clearsLines);
    }

    public virtual void OnDragComplete()
    {
        hasPut = true;
        onFillCallback?.Invoke();
        CleanHint();
    }

    /// <summary>
    /// The clear callback is set on entry, so an effect that ends before the drop also arrives
    /// here; hasPut keeps it from ending the step.
    /// </summary>
    public void DoNext()
    {
        if (hasPut)
            Next();
    }

    public void Skip() => Next();

    /// <summary>
    /// Runs at the drop, so that no hint stays up while lines clear, and again from OnExit, which
    /// covers a skip. Each call in it must bear being repeated.
    /// </summary>
    public void CleanHint()
    {
        TutorialUI.Instance.CancelHighLight(Slot);
        TutorialUI.Instance.CancelHighLight(Slot.Zone.RotateImage);
        TutorialUI.Instance.HideFinger();
        TutorialUI.Instance.UnLoadYinDaoDi();
    }

    protected override void OnExit()
    {
        piece?.SetDragOnly(false);
        listener?.Destroy();
        Controller.GetBlockSlotDataManager().CancelGuideMode();
        Controller.GetBoardPanel().ClearTutorialBlock();
        CleanHint();
        Controller.GetBoardPanel().clearEffectPlayFinish = null;
        Controller.SetOnTutorialFillSuccess(null);
    }
}
