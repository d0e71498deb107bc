/*
 * Carries a dragged piece from its first hint to the last effect of its drop. TryFill redraws the
 * hints during the drag, and Fill tries the board first, then the holder, and otherwise returns
 * the piece to its zone. A board drop runs in two stages: FillToBoard changes the grid and the
 * score while the slot still holds its piece, then AfterPlacement empties the slot and settles
 * costs, dealing, failure and keys. Rotation and the magnet act outside this path, but they too
 * are refused once IsEnding is true.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Effects;
using Game.Props.Holder;
using Game.Props.Markers;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

public abstract partial class ScoreGameController
{
    /// <summary>What the steps after a placement need to know once its slot has been emptied.</summary>
    protected readonly record struct Placement(int Piece, int OriginalPiece, int Lines, bool VideoOffered, int KeysWon);

    public void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position)
    {
        View.ClearAllBoardEffect();
        ShowDragHint(slotView, blockSlot, View.CellAt(position));
        if (GuideManager.Instance.IsFirstGiftTutorial && !IsOverHolder(slotView))
            View.ClearBlockShadow();
    }

    /// <summary>
    /// The single-position hint appears wherever the piece is dragged, as soon as the solver knows
    /// exactly one place for its current rotation. The preview depends on the cell under the piece.
    /// </summary>
    void ShowDragHint(SlotView slotView, BlockSlot slot, IntVector2 cell)
    {
        var positions = solver.GetPossible(slot.BlockId);
        if (positions.Count == 1)
            View.ShowOnlyPossible(positions[0], slotView.BlockShape!.offsetList);

        // Borrowed from the pool for this call only, so the preview must not keep it after the
        // release below.
        var result = ObjectPool<FillResult>.Get();
        var canPutToHolder = false;
        if (
            cell != BoardView.OffBoard
            && !IsEnding
            && grid.TryFill(solver.GetBlockById(slot.BlockId).At(cell), ref result)
        )
            View.ShowPreview(slotView, cell, result);
        else
        {
            canPutToHolder = CanPutToHolder(slotView, slot);
            slotView.ClearHint(positions.Count > 0);
        }
        // Runs for both outcomes, so a highlighted holder goes dark again once the piece previews
        // on the board.
        HolderView.ShowCanPutHolder(canPutToHolder);
        ObjectPool<FillResult>.Release(result);
    }

    bool IsOverHolder(SlotView slotView) => HolderView.IsHoveredBy(slotView.BlockShape!);

    /// <summary>
    /// Both the drag hint and the drop ask this, so the holder lights up under the same conditions
    /// that let it take the piece.
    /// </summary>
    bool CanPutToHolder(SlotView slotView, BlockSlot slot) =>
        !IsEnding
        && !GameTutorial.IsPlayingTutorial
        && !IsDropForced
        && IsOverHolder(slotView)
        && tray.CanMoveSlotToHolder(slot);

    /// <summary>A guide that waits for a piece on a cell would wait for ever if the holder took it.</summary>
    bool IsDropForced => slots.IsGuideMode && slots.GetGuidePosition() != BlockSlotDataManager.UnreachablePos;

    public void Fill(SlotView slotView, BlockSlot blockSlot, Vector2 shapePosition)
    {
        View.ClearAllBoardEffect();
        HolderView.ShowCanPutHolder(false);
        var cell = View.CellAt(shapePosition);
        if (cell != BoardView.OffBoard && FillToBoard(blockSlot, cell, out var placement))
            AfterPlacement(slotView, blockSlot, placement);
        else if (CanPutToHolder(slotView, blockSlot))
            PutToHolder(slotView, blockSlot);
        else
        {
            // Neither place took the piece. Its hint then depends on whether it fits anywhere on
            // the board, not on the cell where it was dropped.
            slotView.BackToZone();
            slotView.ClearHint(solver.IsPossibleFill(blockSlot.BlockId));
            slotView.ClearDragEnd(false);
        }
        NewbieTargetStatistics.OnDraggableDown();
        View.OnFillEnd();
    }

    /// <summary>
    /// Returns false with a default placement, and without scoring, if the game is ending, a guide
    /// forbids the drop or the grid refuses it. On success the slot is still full; the caller must
    /// go on to AfterPlacement.
    /// </summary>
    bool FillToBoard(BlockSlot slot, IntVector2 cell, out Placement placement)
    {
        placement = default;
        if (IsEnding || !CheckGuideMode(slot.BlockId, cell))
            return false;

        var result = ObjectPool<FillResult>.Get();
        var block = solver.GetBlockById(slot.BlockId).At(cell);
        Reporter.BeforePlacement();
        if (!grid.Fill(block, ref result))
        {
            ObjectPool<FillResult>.Release(result);
            return false;
        }
        // Points come from the piece's cells and the cleared lines: four cells that clear two
        // lines ask for PointsFor(4, 2). The score must be updated before OnAddScore and the view
        // read it from the result.
        var piece = slot.BlockId;
        var originalPiece = slot.OriginBlockId;
        var lines = result.ClearCount;
        UpdateScore(ScoreKeeper.PointsFor(block.Offsets.Length, lines), result.FillScore);
        Markers?.Collect(result);
        result.IsBoardClear = grid.IsClear();

        // The placement is built after these steps, so it carries the video flag and the gift keys
        // as they leave them in the result.
        var fill = new FillEvent(slot, cell, lines, Modify: true);
        EventBus.Call(EventDef.OnFill, fill);
        Markers?.OnFill(fill);
        NewbieTargetStatistics.OnFill(fill);
        Reporter.OnFilled(lines);
        OnAddScore(result.FillScore);
        View.OnFill(result);
        placement = new(piece, originalPiece, lines, result.ShowFloatWindow, result.FillScore.RewardGift);
        Reporter.ReportPlacement(slot, lines, Round);
        // The result does not go back to its pool: the board's animations may still read it.
        return true;
    }

    /// <summary>A tutorial step accepts only its own piece on its own cell.</summary>
    bool CheckGuideMode(int blockId, IntVector2 cell) =>
        (!slots.IsGuideMode || slots.IsGuideBlock(blockId) && slots.GetGuidePosition() == cell)
        && !GuideManager.Instance.IsFirstGiftTutorial
        && solver.IsPossibleFill(blockId);

    /// <summary>Adds the points of a placement and updates the bests, by the steps of <see cref="Scores"/>.</summary>
    protected abstract void UpdateScore(int points, FillScore score);

    /// <summary>Passes the counted points on, before the board view shows them.</summary>
    protected virtual void OnAddScore(FillScore score)
    {
        // Points and unlocks count even for a losing move; only the puzzles are left out then.
        var failed = CheckFailure();
        RoundInfo.Instance.AddScore(score.AddedScore);
        Scores.AdvanceUnlocks(score, includePuzzles: !failed);
    }

    /// <summary>
    /// The order matters: the slot is emptied before the tray is tested for a new deal, and the
    /// solver is refreshed before misfits are greyed out and the loss is checked.
    /// </summary>
    void AfterPlacement(SlotView slotView, BlockSlot slot, Placement placement)
    {
        LastFillHelper.OnFill(placement.Piece, placement.OriginalPiece);
        View.ClearTutorialBlock();
        slotView.RemoveSlot();
        if (slot.InHolder)
            HolderView.RefreshHolderTitle();
        DropInfo.Instance.EndDrag();
        slots.UpdateSlot(slot, 0, 0, 0);
        // Dealing a new set refreshes the solver anyway.
        if (!CheckSlotForGenerate())
            solver.UpdateBlockState(false);
        UpdateSlotsState();

        // A rotation is paid for here, on placement. A piece turned back to its original id costs
        // nothing.
        if (placement.Piece != placement.OriginalPiece)
            CostRotateItem(placement);
        TryGiveOldUserComboRotate(placement.Lines);
        onTutorialFill?.Invoke();
        Data.SetDirty();
        UpdateMagnetAvailability();

        // If the newly dealt set ends the game, lost is false but IsEnding is true. The steps
        // below therefore read IsEnding again, and the keys skip their dialog.
        var lost = CheckState(placement.VideoOffered);
        RotateManager.Instance.OnFillSuccess(IsEnding);
        PropManager.Instance.OnBoardFillSuccess(IsEnding);
        OnPlacementEnd(lost);
        HandOverKeys(placement.KeysWon, inDialog: !IsEnding && !placement.VideoOffered);
        if (!lost)
            CheckMagnetGuide();
    }

    /// <summary>Called when a placement has had all its effects, before its keys are handed over.</summary>
    protected abstract void OnPlacementEnd(bool lost);

    /// <summary>
    /// Takes the cost before paying and the item count after it, and reports only a payment that
    /// succeeded.
    /// </summary>
    void CostRotateItem(Placement placement)
    {
        var rotate = RotateManager.Instance;
        var cost = rotate.RotateCost;
        var (piece, originalPiece, lines, _, _) = placement;
        if (rotate.CostRotateItem(cost))
            AnalyticsItem.SenRotatePropUse(Mode, cost, rotate.ItemCount, originalPiece, piece, lines);
    }

    /// <summary>
    /// Two lines earn nothing; from three on, the line count picks the effect type, which decides
    /// the number of rotations and their source.
    /// </summary>
    void TryGiveOldUserComboRotate(int lines)
    {
        if (lines <= 2 || !OldUserComboRotateUtil.IsCombReward(Mode))
            return;
        var type = OldUserComboRotateUtil.GetComboEffectType(lines);
        var count = OldUserComboRotateUtil.GetCombAddedRotateCount(type);
        var source = OldUserComboRotateUtil.GetCombAddedRotateType(type, Mode);
        if (count <= 0 || source == "")
            return;
        RotateManager.Instance.AddFromComb(source, count);
        BoardEffectManager.Instance.PlayCombRewardEffect(
            count,
            View.GetExposedTrans(UIExposeTransType.BlockBoard_ROTATE_ICON)
        );
    }

    /// <param name="inDialog">False when something else needs the screen; the keys are then added at once.</param>
    void HandOverKeys(int keys, bool inDialog)
    {
        if (keys <= 0)
            return;
        // The dialog receives the keys in its arguments, so returning here keeps them from being
        // added twice. If a gift dialog is already open, they are added directly.
        if (inDialog && !UIManager.Instance.IsUIOpened(UIType.GiftReward))
        {
            var args = new RewardGiftUIArgs(keys, GetBlockBoardUI().GetKeyFallTarget());
            UIManager.Instance.Show(UIType.GiftReward, args, audioType: GameAudioType.AudioDlgShow);
            return;
        }
        HolderManager.Instance.AddKeyForGift(keys);
        RewardGiftLogic.ShowOnBoard(keys);
    }

    /// <summary>
    /// Reports the slot before the move changes it, and shows the holder's view after the tray has
    /// filled the holder. CheckState may then deal a new set, if this was the last piece in the
    /// tray.
    /// </summary>
    void PutToHolder(SlotView slotView, BlockSlot slot)
    {
        DropInfo.Instance.Result = DropInfo.IntoHolder;
        DropInfo.Instance.EndDrag();
        Reporter.ReportPutToHolder(slot);
        tray.MoveSlotToHolder(slot);
        View.OnPutToHolder();
        Markers?.Manager.OnPutHolder(slot);
        EventBus.Call(RefactoringTempEventDef.BlockHandlerOnPutHolder, slot);
        slotView.MoveToHolder(HolderView, slots.Holder);
        HolderView.OnPutHolder();
        CheckState(false);
        Data.SetDirty();
    }

    public void RotateBlock(SlotView slotView, BlockSlot blockSlot)
    {
        // The game or the rotate mode may have ended during the rotation's animation.
        if (IsEnding || !RotateManager.Instance.InRotateMode)
            return;
        // The tray turns the piece first, because the view and the fit test below both read the
        // new id from the slot.
        tray.RotateBlock(blockSlot);
        slotView.RotateSlot(blockSlot.BlockId);
        slotView.ProcessBlockState(solver.IsPossibleFill(blockSlot.BlockId));
    }

    /// <summary>
    /// Returns false if the game is ending or the magnet gives no result. True means that it was
    /// used, even if the game is lost right afterwards. Only failure is checked, so no new set is
    /// dealt here.
    /// </summary>
    public bool UseMagnet(string? source = null)
    {
        if (IsEnding || magnet.Apply() is not { } result)
            return false;
        UpdateSlotsState();
        View.OnUseMagnet(result, grid.GetBoardData());
        Data.SetDirty();
        if (CheckFailure())
            ProcessFailure();
        magnet.ReportUse(source);
        return true;
    }

    protected virtual void UpdateMagnetAvailability() => magnet.UpdateAvailability();

    /// <summary>
    /// Tests IsEnding itself, since a new set can end the game although CheckState returned false.
    /// </summary>
    protected void CheckMagnetGuide()
    {
        if (!IsEnding && magnet.TryStartGuide())
            View.OnStartMagnetGuide();
    }

    /// <summary>
    /// Judges the slots by the solver's current state, so refresh the solver first after a change
    /// to the board.
    /// </summary>
    protected void UpdateSlotsState() => container.GreyOutMisfits(slots, solver);
}
