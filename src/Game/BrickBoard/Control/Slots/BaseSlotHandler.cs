/*
 * Routes each update of a slot to the step inherited from SlotHandler that carries it out, and
 * keeps no state of its own.
 */
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control.Slots;

public sealed class BaseSlotHandler : SlotHandler
{
    protected override void UpdateSlot(int index, SlotData slot, UpdateMethod method)
    {
        // There is no default case, so a method that is not listed leaves the slot as it is.
        switch (method)
        {
            case UpdateMethod.Set:
                SetSlot(index, slot);
                break;
            case UpdateMethod.Remove:
                RemoveSlotBlock(index, slot);
                break;
            case UpdateMethod.Rotate:
                RotateSlotBlock(index, slot);
                break;
            case UpdateMethod.FreshState:
                FreshSlotState(index, slot);
                break;
            case UpdateMethod.ExitRotate:
                ExitRotate(index, slot);
                break;
        }
    }
}
