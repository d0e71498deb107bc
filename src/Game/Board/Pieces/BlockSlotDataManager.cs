using System.Globalization;

namespace Game.Board.Pieces;

/// <summary>The state of the tray: its slots, the holder, and the cell to which a tutorial restricts a piece.</summary>
public sealed class BlockSlotDataManager
{
    /// <summary>Stands for "no target cell" in <see cref="SetGuideMode"/>.</summary>
    public static readonly IntVector2 InvalidPos = new(-1, -1);

    /// <summary>A target cell beyond the board, with which the guided piece fits nowhere.</summary>
    public static readonly IntVector2 UnreachablePos = new(11, 11);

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

    /// <summary>Returns the unrotated piece ids, for saving. The array is reused by the next call.</summary>
    public int[] Snapshot()
    {
        for (var i = 0; i < snapshot.Length; i++)
            snapshot[i] = Slots[i].OriginBlockId;
        return snapshot;
    }

    /// <summary>Fills the slots and the holder from piece ids typed into the debug tool.</summary>
    public void ChessBoardToolSetSlotsAndHolder(string slotA, string slotB, string slotC, string holder)
    {
        string[] texts = [slotA, slotB, slotC, holder];
        var ids = Array.ConvertAll(texts, id => int.Parse(id, CultureInfo.InvariantCulture));
        for (var i = 0; i < Slots.Length; i++)
            UpdateSlot(i, i < 3 ? ids[i] : BlockSlot.ID_EMPTY);
        UpdateHolder(ids[3], ids[3], 0);
    }

    /// <summary>Restricts the piece in this slot (-1 for none) to the target cell.</summary>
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
