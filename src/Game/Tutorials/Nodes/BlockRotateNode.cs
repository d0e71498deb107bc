using Game.Board.Pieces;
using Game.Modes.Tray;
using Game.Props.Rotate;
using Game.Tutorials.Overlay;
using Game.Tutorials.Stages;

namespace Game.Tutorials.Nodes;

/// <summary>Lets the player turn a piece, and nothing else, until it has the wanted shape. It skips an empty slot.</summary>
public sealed class BlockRotateNode(int slotIndex, int targetBlockId, Action? onRotate, FingerType fingerType)
    : TutorialNode
{
    static readonly Vector2 fingerOffset = new(0, -58.88f);

    SlotView Slot => Controller.GetSlotsContainer().GetSlotView(slotIndex);

    protected override void OnEnter(TutorialStage stage)
    {
        Slot.OnPauseDrag(); // the slot was raised a frame ago, and a piece taken then could be placed unturned
        RotateManager.Instance.EnterRotateMode();
        fingerType.ShowOn(Slot, fingerOffset, speed: 100);
        EventBus.Register(
            this,
            RefactoringTempEventDef.BlockSlotHandlerOnBlockRotated,
            slot => OnRotate((BlockSlot)slot!)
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
            Scheduler.Delay(WhileCurrent(() => SetBlockRotateOnly(true))); // its new view comes after this event
    }

    /// <summary>Returns whether the slot has a piece.</summary>
    public bool SetBlockRotateOnly(bool state)
    {
        Slot.DraggableView?.SetRotateOnly(state);
        return !Slot.IsEmpty;
    }

    public void Complete() => Next();

    protected override void OnInterrupt() => Next();

    protected override void OnExit()
    {
        SetBlockRotateOnly(false);
        EventBus.Unregister(this);
        TutorialUI.Instance.HideFinger();
    }
}
