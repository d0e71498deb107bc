using Game.Board.Pieces;
using Game.Modes.Tray;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Suggests a cell for a piece, and goes on wherever it is put. It skips itself when the piece does not fit.</summary>
/// <param name="onFill">Receives the target and the drop's row and column, -1 both, when the piece goes to the holder.</param>
public sealed class DragBlockHintNode(int slotIndex, IntVector2 toTarget, Action<IntVector2, int, int>? onFill)
    : TutorialNode
{
    DraggableView? piece;

    protected override void OnEnter(TutorialStage stage)
    {
        piece = Controller.GetSlotsContainer().GetSlotView(slotIndex).DraggableView;
        if (piece == null || !DragBlockNode.Fits(Controller, piece.BlockType, toTarget, out _))
        {
            Next();
            return;
        }
        piece.SetDragOnly(true);
        EventBus.Register(this, RefactoringTempEventDef.BlockHandlerOnPutHolder, slot => OnPutHolder((BlockSlot)slot!));
        var offsets = piece.BlockShape.offsetList;
        Controller
            .GetBoardPanel()
            .ShowTutorialBlock(toTarget, offsets, useOnlyPossibleSprite: true, hasAnimation: true, withBreath: false);
        Controller.SetOnTutorialFillSuccess(DoNext);
    }

    public void OnPutHolder(BlockSlot slot)
    {
        onFill?.Invoke(toTarget, -1, -1);
        Next();
    }

    public void DoNext() => Next();

    public void Skip() => Next();

    protected override void OnExit()
    {
        piece?.SetDragOnly(false);
        EventBus.Unregister(this);
        Controller.GetBoardPanel().ClearTutorialBlock();
        Controller.SetOnTutorialFillSuccess(null);
    }
}
