using System.Globalization;

namespace Game.Board.Pieces;

/// <summary>The offered pieces and the holder, and the one cell that a tutorial leaves open.</summary>
public sealed class BlockSlotDataManager
{
    /// <summary>No guide cell.</summary>
    public static readonly IntVector2 InvalidPos = new(-1, -1);

    readonly int[] snapshot;
    int guidedBlock = -1;
    IntVector2 guideCell;

    public BlockSlotDataManager(int slotCount)
    {
        Slots = new BlockSlot[slotCount];
        for (var i = 0; i < slotCount; i++)
            Slots[i] = new(i, false, BlockSlot.ID_EMPTY);
        snapshot = new int[slotCount];
    }

    public BlockSlot[] Slots { get; }
    public BlockSlot Holder { get; } = new(GameConst.HolderSlotIndex, true, BlockSlot.ID_EMPTY);
    public bool IsGuideMode { get; private set; }

    public int GetHolderBlock() => Holder.BlockId;

    public int GetHolderOriginBlock() => Holder.OriginBlockId;

    public bool IsHolderEmpty() => Holder.IsEmpty;

    public BlockSlot GetBlockSlot(int slotIndex) => slotIndex == GameConst.HolderSlotIndex ? Holder : Slots[slotIndex];

    public int[] GetSlotBlocks() => [.. Slots.Where(s => !s.IsEmpty).Select(s => s.BlockId)];

    /// <summary>Offers a new piece; 0 empties the slot.</summary>
    public void UpdateSlot(int index, int blockId) => Slots[index].Update(blockId, blockId, 0);

    public void UpdateSlot(BlockSlot slot, int blockId, int originBlockId, int rotateCount) =>
        slot.Update(blockId, originBlockId, rotateCount);

    public void UpdateHolder(int blockId, int originBlockId, int rotateCount) =>
        Holder.Update(blockId, originBlockId, rotateCount);

    public void RotateSlot(BlockSlot slot) => slot.Rotate();

    public void ResetRotateSlot(BlockSlot slot) => slot.Reset();

    /// <summary>The pieces as they were offered, for the save. The same array every time.</summary>
    public int[] Snapshot()
    {
        for (var i = 0; i < snapshot.Length; i++)
            snapshot[i] = Slots[i].OriginBlockId;
        return snapshot;
    }

    /// <summary>Offers the pieces that a tester wrote down.</summary>
    public void ChessBoardToolSetSlotsAndHolder(string slotA, string slotB, string slotC, string holder)
    {
        int[] ids =
        [
            .. new[] { slotA, slotB, slotC, holder }.Select(id => int.Parse(id, CultureInfo.InvariantCulture)),
        ];
        for (var i = 0; i < Slots.Length; i++)
            UpdateSlot(i, i < 3 ? ids[i] : BlockSlot.ID_EMPTY);
        UpdateHolder(ids[3], ids[3], 0);
    }

    /// <summary>From now on, the piece of this slot (-1: none) may go to this cell only.</summary>
    public void SetGuideMode(int slotIndex, IntVector2 targetPosition)
    {
        guidedBlock = slotIndex == -1 ? -1 : GetBlockSlot(slotIndex).BlockId;
        guideCell = targetPosition;
        IsGuideMode = targetPosition != InvalidPos;
    }

    public void CancelGuideMode() => IsGuideMode = false;

    public bool IsGuideBlock(int blockId) => blockId == guidedBlock;

    public IntVector2 GetGuidePosition() => guideCell;
}
