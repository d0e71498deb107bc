using Game.Board.Solving;

namespace Game.Board.Pieces;

/// <summary>The rules of the tray: which pieces can be placed, rotated or moved to the holder.</summary>
public sealed class BlockSlotHandler(BlockSlotDataManager slots, BlockStateHandler solver)
{
    public void Load(List<int> snapshotSlots, int holder)
    {
        slots.CancelGuideMode();
        for (var i = 0; i < slots.Slots.Length; i++)
            slots.UpdateSlot(i, i < snapshotSlots.Count ? ExistingOrEmpty(snapshotSlots[i]) : BlockSlot.ID_EMPTY);
        holder = ExistingOrEmpty(holder);
        slots.UpdateHolder(holder, holder, 0);
    }

    // A piece that no longer exists could never be placed, and its slot would never be free again.
    static int ExistingOrEmpty(int piece) =>
        Config<BlockShapeConfig>.Instance.GetData(piece) == null ? BlockSlot.ID_EMPTY : piece;

    public void Load(List<int> snapshotSlots) => Load(snapshotSlots, BlockSlot.ID_EMPTY);

    /// <summary>
    /// True when the piece fits somewhere; in rotate mode any of its rotations counts. The solver must be up to date.
    /// </summary>
    public bool SlotCanFillBoard(BlockSlot slot)
    {
        if (slot.IsEmpty)
            return false;
        return BoardHost.Current.InRotateMode && AnyRotationFits(slot.BlockId)
            || solver.GetPossible(slot.BlockId).Count > 0;
    }

    /// <summary>True when rotate mode would offer a move, the held piece included.</summary>
    public bool AnyPieceFitsRotated() =>
        slots.Slots.Append(slots.Holder).Any(slot => !slot.IsEmpty && AnyRotationFits(slot.BlockId));

    bool AnyRotationFits(int blockId)
    {
        if (solver.GetRotateChain(blockId) is not { } chain)
            return solver.IsPossibleFill(blockId);
        foreach (var id in chain)
            if (solver.IsPossibleFill(id))
                return true;
        return false;
    }

    public bool IsHolderCanFill() => SlotCanFillBoard(slots.Holder);

    /// <summary>True when the tray has pieces and none of them fits. The holder is not considered.</summary>
    public bool CheckAllSlotsCanNotPut() => !IsAllSlotsEmpty() && !Array.Exists(slots.Slots, SlotCanFillBoard);

    public bool IsAllSlotsEmpty() => GetSlotsNotEmptyCount() == 0;

    public int GetSlotsNotEmptyCount() => slots.Slots.Count(static s => !s.IsEmpty);

    public bool IsHolderEmpty() => slots.IsHolderEmpty();

    /// <summary>Counts the pieces, the held one included, that fit nowhere in their current rotation.</summary>
    public int GetOriginGraySlotCount() =>
        slots.Slots.Append(slots.Holder).Count(s => !s.IsEmpty && solver.GetPossibleCount(s.BlockId) == 0);

    public bool CanMoveSlotToHolder(BlockSlot slot) =>
        !slot.InHolder && !slot.IsEmpty && IsHolderEmpty() && BoardHost.Current.IsHolderAvailable;

    public bool MoveSlotToHolder(BlockSlot slot)
    {
        if (!CanMoveSlotToHolder(slot))
            return false;
        slots.UpdateHolder(slot.BlockId, slot.OriginBlockId, slot.RotateCount);
        slot.Clear();
        BoardHost.Current.OnMovedToHolder(slots.GetHolderBlock());
        return true;
    }

    /// <summary>Rotates the piece. The rotation is paid for when the piece is placed.</summary>
    public void RotateBlock(BlockSlot slot)
    {
        if (!slot.CanRotate || !BoardHost.Current.CanAffordRotation)
            return;
        var fromBlockId = slot.BlockId;
        slots.RotateSlot(slot);
        BoardHost.Current.OnSlotRotate(fromBlockId);
        EventBus.Call(RefactoringTempEventDef.BlockSlotHandlerOnBlockRotated, slot);
    }

    public void ResetBlock(BlockSlot slot)
    {
        if (slot.IsRotated)
            slots.ResetRotateSlot(slot);
    }

    public void ResetAllBlockRotate()
    {
        foreach (var slot in slots.Slots)
            ResetBlock(slot);
        ResetBlock(slots.Holder);
    }

    /// <summary>
    /// Deals a tutorial's pieces, a fourth one into the holder, and restricts one of them to a target cell.
    /// </summary>
    public void SetGuideMode(int[]? blocks, int targetIndex, IntVector2 targetPosition)
    {
        if (blocks != null)
        {
            for (var i = 0; i < Math.Min(3, blocks.Length); i++)
                slots.UpdateSlot(i, blocks[i]);
            var held = blocks.Length > 3 ? blocks[3] : BlockSlot.ID_EMPTY;
            slots.UpdateHolder(held, held, 0);
        }
        slots.SetGuideMode(targetIndex, targetPosition);
        solver.UpdateBlockState(false);
    }

    public bool IsNeedRoundEndStepInfo() =>
        BoardHost.Current.ReportsRoundSteps && BoardHost.Current.Mode == EGameMode.Tradition;
}
