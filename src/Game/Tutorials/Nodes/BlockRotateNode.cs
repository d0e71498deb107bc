using Game.Board.Pieces;
using Game.Props.Rotate;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Lets the player only rotate one slot's piece, until it has the wanted shape.</summary>
public sealed class BlockRotateNode(int slotIndex, int targetBlockId, Action? onRotate, FingerType fingerType)
    : TutorialNode
{
    const float FingerSpeed = 100;
    static readonly Vector2 fingerOffset = new(0, -58.88f);

    protected override void OnEnter(TutorialStage stage)
    {
        RotateManager.Instance.EnterRotateMode();
        var slot = Controller.GetSlotsContainer().GetSlotView(slotIndex);
        TutorialUI.Instance.PointAt(slot, fingerOffset, fingerType, FingerSpeed);
        EventBus.Register(
            this,
            RefactoringTempEventDef.BlockSlotHandlerOnBlockRotated,
            rotated => OnRotate((BlockSlot)rotated!)
        );
        if (!SetBlockRotateOnly(true))
            Next();
    }

    public void OnRotate(BlockSlot slot)
    {
        onRotate?.Invoke();
        if (Controller.GetBlockSlotDataManager().GetBlockSlot(slotIndex).BlockId == targetBlockId)
            Next();
        else
            SetBlockRotateOnly(true);
    }

    public void Complete() => Next();

    /// <summary>Returns false when the slot has no piece.</summary>
    public bool SetBlockRotateOnly(bool state)
    {
        var piece = Controller.GetSlotsContainer().GetSlotView(slotIndex).DraggableView;
        piece?.SetRotateOnly(state);
        return piece != null;
    }

    protected override void OnInterrupt() => Next();

    protected override void OnExit()
    {
        SetBlockRotateOnly(false);
        EventBus.Unregister(this);
        TutorialUI.Instance.HideFinger();
    }
}
