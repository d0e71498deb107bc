/*
 * Takes a dragged piece from hint to placement, parking or return to the tray. During the drag
 * TryFill only draws hints. On release Fill tries the board through FillToBoard, then the holder
 * through PutToHolder, and otherwise sends the piece back. A placement has two halves: FillToBoard
 * changes the grid, counts the score and reports while the slot still holds the piece;
 * AfterPlacement then empties the slot, pays for a turn and lets CheckState deal a new set or end
 * the game. Placed carries what the second half can no longer read from the slot.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Tray;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Markers;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes;

public abstract partial class ScoreGameController
{
    /// <summary>
    /// A cell equal to this counts as off the board: neither a hint nor a placement is tried there.
    /// </summary>
    static readonly IntVector2 nowhere = new(-1, -1);

    /// <summary>What a placement leaves to the steps after it.</summary>
    protected readonly record struct Placed(int Piece, int Origin, int Lines, bool VideoOffered, int KeysWon);

    public void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position)
    {
        view.ClearAllBoardEffect();
        ShowDragHint(slotView, blockSlot, CellUnder(position));
        if (GuideManager.Instance.IsFirstGiftTutorial && !OverHolder(slotView))
            view.ClearBlockShadow();
    }

    void ShowDragHint(SlotView slotView, BlockSlot slot, IntVector2 cell)
    {
        var places = solver.GetPossible(slot.BlockId);
        if (places.Count == 1)
            view.ShowOnlyPossible(places[0], slotView.BlockShape!.offsetList);

        var result = ObjectPool<FillResult>.Get();
        var parks = false;
        if (cell != nowhere && !IsEnding && grid.TryFill(solver.GetBlockById(slot.BlockId).At(cell), ref result))
        {
            ShowShadow(slotView.BlockShape!, cell);
            view.ShowLineClearHint(result.Efx, result.Efy, grid.GetBoardData());
            slotView.SetClearHint(cell, result.Efx, result.Efy, canPut: true);
        }
        else
        {
            // The holder is asked only when the board refuses, the same order of preference as in
            // Fill.
            parks = CanPark(slotView, slot);
            slotView.ClearHint(places.Count > 0);
        }
        HolderView.ShowCanPutHolder(parks);
        ObjectPool<FillResult>.Release(result);
    }

    void ShowShadow(BlockShape shape, IntVector2 cell)
    {
        var cells = ListPool<IntVector2>.Get();
        foreach (var offset in shape.offsetList)
            cells.Add(ColumnFirst.FromCell(cell) + new IntVector2(offset));
        view.ShowShadow(cells);
        ListPool<IntVector2>.Release(cells);
    }

    IntVector2 CellUnder(Vector2 place)
    {
        view.GetRowColWithShapePosition(place, out var column, out var row);
        return ColumnFirst.ToCell(column, row);
    }

    bool OverHolder(SlotView slotView) => HolderView.IsHoveredBy(slotView.BlockShape!);

    bool CanPark(SlotView slotView, BlockSlot slot) =>
        !IsEnding && !GameTutorial.IsPlayingTutorial && OverHolder(slotView) && tray.CanMoveSlotToHolder(slot);

    public void Fill(SlotView slotView, BlockSlot blockSlot, Vector2 shapePosition)
    {
        view.ClearAllBoardEffect();
        HolderView.ShowCanPutHolder(false);
        var cell = CellUnder(shapePosition);
        if (cell != nowhere && FillToBoard(blockSlot, cell, out var placed))
            AfterPlacement(slotView, blockSlot, placed);
        else if (CanPark(slotView, blockSlot))
            PutToHolder(slotView, blockSlot);
        else
        {
            slotView.BackToZone();
            slotView.ClearHint(solver.IsPossibleFill(blockSlot.BlockId));
            slotView.ClearDragEnd(false);
        }
        NewbieTargetStatistics.OnDraggableDown();
        view.OnFillEnd();
    }

    /// <summary>
    /// False means that nothing was scored or sent out, so Fill can still try the holder. True
    /// leaves the slot for AfterPlacement to empty.
    /// </summary>
    bool FillToBoard(BlockSlot slot, IntVector2 cell, out Placed placed)
    {
        placed = default;
        if (IsEnding || !CheckGuideMode(slot.BlockId, cell))
            return false;

        var result = ObjectPool<FillResult>.Get();
        var block = solver.GetBlockById(slot.BlockId).At(cell);
        // Measured before grid.Fill changes the board, so that OnReported can compare.
        var before = BoardMetrics.Of(grid, tray);
        if (!grid.Fill(block, ref result))
        {
            ObjectPool<FillResult>.Release(result);
            return false;
        }
        var piece = slot.BlockId;
        var origin = slot.OriginBlockId;
        var lines = result.ClearCount;
        // Four cells give 4 points with no line, 14 with one, 24 with two and 2 * (4 + 30) = 68
        // with three: the factor grows only from the third line on.
        // ScoreKeeper.CalculateScoreForAdd holds the same formula, so the two must change
        // together.
        UpdateScore(Math.Max(1, lines - 1) * (block.Offsets.Length + 10 * lines), result.FillScore);
        OnScored(result);
        result.IsBoardClear = grid.IsClear();

        // Listeners get the slot while the piece is still in it.
        var fill = new FillEvent(slot, cell, lines, Modify: true);
        EventBus.Call(EventDef.OnFill, fill);
        OnFilled(fill);
        NewbieTargetStatistics.OnFill(fill);
        DropInfo.Instance.Result = lines;
        OnAddScore(result.FillScore);
        view.OnFill(result);
        placed = new(piece, origin, lines, result.ShowFloatWindow, result.FillScore.RewardGift);
        Report(slot, lines, before);
        // The board may still be playing with the result: it is not given back.
        return true;
    }

    /// <summary>A guide leaves one cell open for one piece.</summary>
    bool CheckGuideMode(int blockId, IntVector2 cell) =>
        (!slots.IsGuideMode || slots.IsGuideBlock(blockId) && slots.GetGuidePosition() == cell)
        && !GuideManager.Instance.IsFirstGiftTutorial
        && solver.IsPossibleFill(blockId);

    void AfterPlacement(SlotView slotView, BlockSlot slot, Placed placed)
    {
        LastFillHelper.OnFill(placed.Piece, placed.Origin);
        view.ClearTutorialBlock();
        slotView.RemoveSlot();
        if (slot.InHolder)
            HolderView.RefreshHolderTitle();
        DropInfo.Instance.EndDrag();
        // Only now is the slot emptied, since the events and the report needed its piece. It must
        // happen before the next check, which looks for an empty tray.
        slots.UpdateSlot(slot, 0, 0, 0);
        if (!CheckSlotForGenerate())
            solver.UpdateBlockState(false); // else the new set looks at the board anyway
        UpdateSlotsState();

        // A piece whose id equals its origin again costs nothing, however often it was turned.
        if (placed.Piece != placed.Origin)
            PayTurn(placed);
        GiveComboTurns(placed.Lines);
        onTutorialFill?.Invoke();
        data.SetDirty();
        UpdateMagnetCase();

        var gameOver = CheckState(placed.VideoOffered);
        // These calls ask IsEnding and not gameOver, because CheckState returns false even when
        // the set it has just dealt fits nowhere and starts the end.
        RotateManager.Instance.OnFillSuccess(IsEnding);
        PropManager.Instance.OnBoardFillSuccess(IsEnding);
        OnMoveEnded(IsEnding);
        if (gameOver)
            return;
        OfferKeys(placed);
        CheckMagnetGuide();
    }

    void PayTurn(Placed placed)
    {
        var rotate = RotateManager.Instance;
        // The cost is read before paying and the item count after it, so analytics get what is
        // left.
        var cost = rotate.RotateCost;
        if (rotate.CostRotateItem(cost))
            AnalyticsItem.SenRotatePropUse(Mode, cost, rotate.ItemCount, placed.Origin, placed.Piece, placed.Lines);
    }

    void PutToHolder(SlotView slotView, BlockSlot slot)
    {
        DropInfo.Instance.Result = DropInfo.IntoHolder;
        DropInfo.Instance.EndDrag();
        // The hook and the count run before the move, while the slot still holds the piece.
        OnParking(slot);
        if (!GuideManager.Instance.IsTutorialRunning)
            Count(DataKind.USE_HOLDER, 1, slot.BlockId);
        tray.MoveSlotToHolder(slot);
        view.OnPutToHolder();
        OnParked(slot);
        slotView.MoveToHolder(HolderView, slots.Holder);
        HolderView.OnPutHolder();
        // Parking the last piece empties the tray, so this may deal a new set.
        CheckState(false);
        data.SetDirty();
    }

    public void RotateBlock(SlotView slotView, BlockSlot blockSlot)
    {
        if (IsEnding || !RotateManager.Instance.InRotateMode)
            return; // either may have come while it turned
        // Turning puts another id into the slot, and the view and the solver below need the new
        // one.
        tray.RotateBlock(blockSlot);
        slotView.RotateSlot(blockSlot.BlockId);
        slotView.ProcessBlockState(solver.IsPossibleFill(blockSlot.BlockId));
    }

    /// <summary>Greys the pieces that fit nowhere.</summary>
    void UpdateSlotsState()
    {
        var state = ObjectPool<SlotState>.Get();
        // An empty slot gets false without asking the solver. The flags follow the order of
        // slots.Slots, so the container can match them to its views.
        foreach (var slot in slots.Slots)
            state.SlotsState.Add(!slot.IsEmpty && solver.IsPossibleFill(slot.BlockId));
        state.HolderState = !slots.IsHolderEmpty() && solver.IsPossibleFill(slots.GetHolderBlock());
        container.ProcessAllBlockState(state);
        ObjectPool<SlotState>.Release(state);
    }

    /// <summary>The lines are known and the score has been counted.</summary>
    protected virtual void OnScored(FillResult result) { }

    protected virtual void OnFilled(FillEvent fill) { }

    protected virtual void OnMoveEnded(bool gameOver) { }

    /// <summary>
    /// Not reached when CheckState reports the game over; a placement that won no keys shows
    /// nothing.
    /// </summary>
    protected virtual void OfferKeys(Placed placed)
    {
        if (placed.KeysWon > 0)
            ShowKeyGift(placed.KeysWon);
    }

    void ShowKeyGift(int keys) =>
        UIManager.Instance.Show(
            UIType.GiftReward,
            new RewardGiftUIArgs(keys, GetBlockBoardUI().GetKeyFallTarget()),
            audioType: GameAudioType.AudioDlgShow
        );

    protected virtual void OnParking(BlockSlot slot) { }

    protected virtual void OnParked(BlockSlot slot) { }
}
