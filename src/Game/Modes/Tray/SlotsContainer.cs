/*
 * Passes tray-wide operations on to each slot view and, if there is one, to the holder. Views and
 * data are matched by index, so the arrays and lists passed in need at least one entry per slot
 * view, in the same order. The holder is handled after the slots and skipped when null.
 */
using Game.Board;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Hud;

namespace Game.Modes.Tray;

/// <summary>The views of all slots and of the holder, which puzzle levels do not have.</summary>
public sealed class SlotsContainer
{
    /// <summary>The seconds between the appearance of one new piece and the next.</summary>
    const float BornAnimDelayTime = .2f;

    readonly IReadOnlyList<SlotView> slots;
    readonly HolderView? holder;

    public SlotsContainer(IReadOnlyList<SlotView> slots, HolderView? holder)
    {
        this.slots = slots;
        this.holder = holder;
        foreach (var slot in slots)
            slot.Zone.InitZonePos(useHolder: holder != null);
    }

    public void FillZone(BlockSlot[] blockSlots, bool modeCanRotate)
    {
        for (var i = 0; i < slots.Count; i++)
        {
            // Both the mode and the slot's own data must allow rotation.
            var canRotate = modeCanRotate && blockSlots[i].CanRotate;
            // Pieces appear one after another: three slots start at 0, 0.2 and 0.4 seconds, and
            // FillHolder follows at 3 * 0.2 = 0.6.
            slots[i].FillZone(blockSlots[i], canRotate, i * BornAnimDelayTime, isNeedBornAnim: true);
        }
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
        // The title depends on whether the controller reports the holder as empty, not on the
        // view, so the holder's data must be cleared before this method is called.
        holder?.RefreshHolderTitle();
    }

    /// <summary>Shows all pieces unrotated, as they were dealt.</summary>
    public void ResetAllBlockRotate(BlockSlot[] blockSlots, BlockSlot holderSlot)
    {
        // Slots already showing their original id are left untouched, and empty ones stay empty.
        for (var i = 0; i < slots.Count; i++)
            slots[i].ExitRotateSlot(blockSlots[i].OriginBlockId, blockSlots[i].CanRotate);
        holder?.ExitRotateSlot(holderSlot.OriginBlockId, holderSlot.CanRotate);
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

    /// <summary>Greys out the pieces that fit nowhere.</summary>
    public void GreyOutMisfits(BlockSlotDataManager tray, BlockStateHandler solver)
    {
        var state = ObjectPool<SlotState>.Get();
        // An empty slot counts as not fitting, and the solver is not asked about it. Entries are
        // appended, so they match the slot views only if the list starts empty.
        foreach (var slot in tray.Slots)
            state.SlotsState.Add(!slot.IsEmpty && solver.IsPossibleFill(slot.BlockId));
        state.HolderState = !tray.IsHolderEmpty() && solver.IsPossibleFill(tray.GetHolderBlock());
        ProcessAllBlockState(state);
        // Released only after the views have read it, because the pool may hand it out again.
        ObjectPool<SlotState>.Release(state);
    }

    public void ProcessAllBlockState(SlotState slotState)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].ProcessBlockState(slotState.SlotsState[i]);
        holder?.ProcessBlockState(slotState.HolderState);
    }

    /// <summary>
    /// The holder has an index of its own outside the list; ask for it only when the tray has a
    /// holder.
    /// </summary>
    public SlotView GetSlotView(int slotIndex) => slotIndex == GameConst.HolderSlotIndex ? holder! : slots[slotIndex];

    public Node GetZoneOrHolder(int slotIndex) => GetSlotView(slotIndex);

    public Node GetZoneOrHolderRotateImg(int slotIndex) => GetSlotView(slotIndex).Zone.RotateImage;

    public HolderView? GetHolderView() => holder;

    public Node? GetHolderRect() => holder;

    public bool CanClickMenu() => false;

    /// <inheritdoc cref="SlotWidgetUI.GetDraggableInZoneList"/>
    public Node? GetDraggableInZoneList(out int slotIndex) =>
        new SlotWidgetUI(slots).GetDraggableInZoneList(out slotIndex);
}
