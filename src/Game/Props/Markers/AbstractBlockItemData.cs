using Game.Board;
using Game.Board.Pieces;

namespace Game.Props.Markers;

/// <summary>Markers on the cells of a board and on the pieces beside it.</summary>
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

    public virtual void Enter() { }

    public virtual void BeforeNewGame() => ClearItemData();

    public virtual void AfterNewGame() { }

    public virtual void OnGenBlocks(bool gen, float blankRate) { }

    public virtual void SaveGrid() { }

    public virtual void SaveSlots() { }

    public virtual void LoadGrid(Dictionary<IntVector2, int>? board) { }

    public virtual int CheckExist(int x, int y, bool take)
    {
        if (!Grid.TryGetValue(new(x, y), out var kind) || !take)
            return kind;
        Grid.Remove(new(x, y));
        SaveGrid();
        return kind;
    }

    /// <summary>The kind that comes with the piece, and its cell as the piece lies now, column first.</summary>
    public int GetOffset(BlockSlot slot, out IntVector2 cell)
    {
        if (!slots[slot.SlotIndex].GetOffset(out cell, out var kind))
            return BlockItemRewardManager.None;
        var turns = BlockRotateRelationships.Instance;
        if (
            turns.RelationshipMap.TryGetValue(
                turns.GetKey(slot.OriginBlockId, slot.RotateCount % 4, cell.x, cell.y),
                out var turned
            )
        )
            cell = turned;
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
