/*
 * Keeps reward markers in two stores: one record for each tray slot and the holder, and Grid for
 * the board. A marker starts in a slot, goes along to the holder in OnPutHolder, and moves to Grid
 * in OnFill when its piece lands. CheckExist then reads it there or takes it. Subclasses decide
 * how markers arise and are saved by overriding the hooks, which save nothing by default.
 */
using Game.Board;
using Game.Board.Pieces;

namespace Game.Props.Markers;

/// <summary>Stores the reward markers on a board's cells and on the pieces in its tray.</summary>
public abstract class AbstractBlockItemData
{
    readonly Dictionary<int, SlotSerializedData> slots = [];

    protected AbstractBlockItemData(int slotCount)
    {
        for (var slot = 0; slot < slotCount; slot++)
            slots[slot] = new(slot);
        slots[GameConst.HolderSlotIndex] = new(GameConst.HolderSlotIndex);
    }

    public Dictionary<IntVector2, int> Grid { get; } = [];
    protected IReadOnlyDictionary<int, SlotSerializedData> Slots => slots;

    public Dictionary<IntVector2, int> GetGridData() => Grid;

    public virtual void Enter() { }

    public virtual void BeforeNewGame() => ClearItemData();

    public virtual void AfterNewGame() { }

    public virtual void OnGenBlocks(bool gen, float blankRate) { }

    public virtual void SaveGrid() { }

    public virtual void SaveSlots() { }

    public virtual void LoadGrid(Dictionary<IntVector2, int>? board) { }

    public virtual int CheckExist(int x, int y, bool take)
    {
        // A cell without a marker leaves kind at 0, which is BlockItemRewardManager.None, so
        // nothing is removed or saved.
        if (!Grid.TryGetValue(new(x, y), out var kind) || !take)
            return kind;
        Grid.Remove(new(x, y));
        SaveGrid();
        return kind;
    }

    /// <summary>
    /// Returns the kind of the piece's marker, and its cell (column first) in the piece's current rotation.
    /// </summary>
    public int GetOffset(BlockSlot slot, out IntVector2 cell)
    {
        if (!slots[slot.SlotIndex].GetOffset(out cell, out var kind))
            return BlockItemRewardManager.None;
        var rotations = BlockRotateRelationships.Instance;
        // The slot keeps the cell as the piece was offered, so it is mapped by the turns modulo 4:
        // 5 turns count as 1. Without a mapping the cell stays as it is.
        var key = rotations.GetKey(slot.OriginBlockId, slot.RotateCount % 4, cell.x, cell.y);
        if (rotations.RelationshipMap.TryGetValue(key, out var rotated))
            cell = rotated;
        return kind;
    }

    public bool OnFill(FillEvent fill)
    {
        if (fill.FillResult < 0)
            return false;
        var kind = GetOffset(fill.BlockSlot, out var cell);
        slots[fill.BlockSlot.SlotIndex].Clear();
        if (kind == BlockItemRewardManager.None)
            return false;
        // Slot cells are column first and board cells row first: a marker at column 1, row 0 of a
        // piece anchored at (3, 4) lands on (3, 5).
        Grid[fill.Position + ColumnFirst.ToCell(cell)] = kind;
        return true;
    }

    public void OnPutHolder(BlockSlot slot)
    {
        if (slots[slot.SlotIndex].IsEmpty)
            return;
        slots[slot.SlotIndex].MoveTo(slots[GameConst.HolderSlotIndex]);
        SaveSlots();
    }

    public void ClearItemData()
    {
        foreach (var slot in slots.Values)
            slot.Clear();
        Grid.Clear();
    }
}
