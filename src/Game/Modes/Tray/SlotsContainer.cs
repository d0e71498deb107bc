using Game.Board;
using Game.Board.Pieces;

namespace Game.Modes.Tray;

/// <summary>The whole tray. Puzzle levels have no holder.</summary>
public sealed class SlotsContainer(IReadOnlyList<SlotView> slots, HolderView? holder)
{
    /// <summary>Seconds from one new piece to the next.</summary>
    const float BornAnimDelayTime = .2f;

    public void FillZone(BlockSlot[] blockSlots, bool modeCanRotate)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i]
                .FillZone(
                    blockSlots[i],
                    modeCanRotate && blockSlots[i].CanRotate,
                    i * BornAnimDelayTime,
                    isNeedBornAnim: true
                );
    }

    public void FillHolder(BlockSlot blockSlot, bool modeCanRotate) =>
        holder?.FillZone(
            blockSlot,
            modeCanRotate && blockSlot.CanRotate,
            slots.Count * BornAnimDelayTime,
            isNeedBornAnim: true
        );

    public void ClearHolder()
    {
        holder?.RemoveSlot();
        holder?.RefreshHolderTitle();
    }

    /// <summary>Shows all pieces as they were offered.</summary>
    public void ResetAllBlockRotate(BlockSlot[] blockSlots, BlockSlot holderSlot)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].RefreshSlot(blockSlots[i].OriginBlockId, blockSlots[i].CanRotate);
        holder?.RefreshSlot(holderSlot.OriginBlockId, holderSlot.CanRotate);
    }

    public void OnRotateModeChange(bool state)
    {
        foreach (var slot in slots)
            slot.OnRotateModeChange(state);
        holder?.OnRotateModeChange(state);
    }

    public void OnApplicationPause()
    {
        foreach (var slot in slots)
            slot.OnPauseDrag();
        holder?.OnPauseDrag();
    }

    public void ProcessAllBlockState(SlotState slotState)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].ProcessBlockState(slotState.SlotsState[i]);
        holder?.ProcessBlockState(slotState.HolderState);
    }

    public SlotView GetSlotView(int slotIndex) => slotIndex == GameConst.HolderSlotIndex ? holder! : slots[slotIndex];

    public Node GetZoneOrHolder(int slotIndex) => GetSlotView(slotIndex);

    public Node GetZoneOrHolderRotateImg(int slotIndex) => GetSlotView(slotIndex).Zone.RotateImage;

    public HolderView? GetHolderView() => holder;

    public Node? GetHolderRect() => holder;
}
