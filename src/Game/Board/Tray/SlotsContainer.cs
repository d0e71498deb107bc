/*
 * Groups the tray's zones with an optional holder and finds a zone by its slot index.
 */
namespace Game.Board.Tray;

/// <summary>The whole tray. Puzzle levels have no holder.</summary>
[Unbuilt]
public sealed class SlotsContainer(IReadOnlyList<SlotView> slots, HolderView? holder)
{
    /// <summary>Fills the zones, one shortly after the other.</summary>
    public void FillZone(BlockSlot[] blockSlots, bool modeCanRotate) { }
    public void FillHolder(BlockSlot blockSlot, bool modeCanRotate) { }
    public void ClearHolder() { }
    public void ResetAllBlockRotate(BlockSlot[] blockSlots, BlockSlot holderSlot) { }
    public void OnRotateModeChange(bool state) { }
    public void OnApplicationPause() { }
    public void ProcessAllBlockState(SlotState slotState) { }
    /// <summary>
    /// HolderSlotIndex selects the holder and is tested before the list is read. Without a holder
    /// that index gives null; any other index must lie within slots.
    /// </summary>
    public SlotView GetSlotView(int slotIndex) => slotIndex == GameConst.HolderSlotIndex ? holder! : slots[slotIndex];
    public HolderView? GetHolderView() => holder;
    public Node? GetHolderRect() => holder;
}
