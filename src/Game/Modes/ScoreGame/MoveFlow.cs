/*
 * Handles a dragged piece in two phases. TryFill only updates hints for the current position,
 * while Fill settles the drop: FillToBoard changes the grid and the score and returns a Placement,
 * and AfterPlacement then empties the slot, charges rotations, checks whether the game goes on and
 * hands over keys. A piece the board does not take goes to the holder if allowed, or else back to
 * its slot. Later steps read state that earlier ones leave behind, so their order matters.
 */
using Game.Analytics.Counters;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Progression.Today;
using Game.Props;
using Game.Props.Holder;
using Game.Props.Markers;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>Follows a piece from its drag to the board or the holder, and fixes the order of a move's effects.</summary>
sealed class MoveFlow(ScoreGameController game, PlayField board)
{
    /// <summary>What the steps after a placement need to know once its slot has been emptied.</summary>
    readonly record struct Placement(int Piece, int OriginalPiece, int Lines, bool VideoOffered, int KeysWon);

    public Action? OnTutorialFillSuccess { get; set; }

    ScoreBoardView View => game.View;
    BlockSlotDataManager Slots => board.Slots;
    HolderView Holder => board.SlotViews.GetHolderView()!;

    public void TryFill(SlotView slotView, BlockSlot slot, Vector2 position)
    {
        View.ClearAllBoardEffect();
        ShowDragHint(slotView, slot, View.CellAt(position));
        // CheckGuideMode refuses every board cell during this tutorial, so a shadow there would
        // promise a drop that cannot happen.
        if (GuideManager.Instance.IsFirstGiftTutorial && !IsOverHolder(slotView))
            View.ClearBlockShadow();
    }

    void ShowDragHint(SlotView slotView, BlockSlot slot, IntVector2 cell)
    {
        var positions = board.Solver.GetPossible(slot.BlockId);
        // Only a piece with exactly one place left gets it pointed out; with two or more the
        // player is left to search.
        if (positions.Count == 1)
            View.ShowOnlyPossible(positions[0], slotView.BlockShape!.offsetList);
        // Once the game is ending, the preview is asked for a cell off the board, whatever the
        // piece hovers over.
        var fits = board.ShowPreview(slotView, slot, game.IsEnding ? BoardView.OffBoard : cell);
        // The board goes first, as in Fill, so the holder lights up only when a drop would not
        // land on the board.
        Holder.ShowCanPutHolder(!fits && CanPutToHolder(slotView, slot));
    }

    bool IsOverHolder(SlotView slotView) => Holder.IsHoveredBy(slotView.BlockShape!);

    bool CanPutToHolder(SlotView slotView, BlockSlot slot) =>
        !game.IsEnding
        && !GameTutorial.IsPlayingTutorial
        && !IsDropForced
        && IsOverHolder(slotView)
        && board.Tray.CanMoveSlotToHolder(slot);

    /// <summary>A guide that waits for a piece on a cell would wait for ever if the holder took it.</summary>
    bool IsDropForced => Slots.IsGuideMode && Slots.GetGuidePosition() != BlockSlotDataManager.UnreachablePos;

    public void Fill(SlotView slotView, BlockSlot slot, Vector2 shapePosition)
    {
        View.ClearAllBoardEffect();
        Holder.ShowCanPutHolder(false);
        var cell = View.CellAt(shapePosition);
        // Off the board, FillToBoard is not even called; on it, a null result still lets the
        // holder be tried before the piece is returned.
        if (cell != BoardView.OffBoard && FillToBoard(slot, cell, shapePosition) is { } placement)
            AfterPlacement(slotView, slot, placement);
        else if (CanPutToHolder(slotView, slot))
            PutToHolder(slotView, slot);
        else
            board.ReturnPiece(slotView, slot);
        NewbieTargetStatistics.OnDraggableDown();
        View.OnFillEnd();
    }

    /// <summary>Returns null, having changed nothing, when the piece may not go there.</summary>
    Placement? FillToBoard(BlockSlot slot, IntVector2 cell, Vector2 shapePosition)
    {
        // Checked before the grid is touched, because a piece could fit the cell and still be
        // barred by a tutorial or an ending game.
        if (game.IsEnding || !CheckGuideMode(slot, cell))
            return null;

        var result = new FillResult { DropOffset = View.OffsetFromCell(cell, shapePosition) };
        var block = board.PieceAt(slot, cell);
        game.Reporter.BeforePlacement();
        if (!board.Grid.Fill(block, ref result))
            return null;
        // Both ids are copied now because AfterPlacement sets the slot to zeros before it compares
        // them.
        var piece = slot.BlockId;
        var originalPiece = slot.OriginBlockId;
        var lines = result.ClearCount;
        // Needs the number of cleared lines, so it can only follow the grid's Fill.
        game.UpdateScore(ScoreKeeper.CalculateScoreForAdd(block.Offsets.Length, lines), result.FillScore);
        game.Markers?.Collect(result);
        // Asked after the lines have cleared, and before the view gets the result.
        result.IsBoardClear = board.Grid.IsClear();

        var fill = new FillEvent(slot, cell, lines, Modify: true);
        EventBus.Call(EventDef.OnFill, fill);
        game.Markers?.OnFill(fill);
        NewbieTargetStatistics.OnFill(fill);
        game.Reporter.OnFilled(lines);
        game.OnAddScore(result.FillScore);
        View.OnFill(result);
        game.Reporter.ReportPlacement(slot, lines, game.Round);
        return new(piece, originalPiece, lines, result.ShowFloatWindow, result.FillScore.RewardGift);
    }

    /// <summary>A tutorial step accepts only its own piece on its own cell.</summary>
    bool CheckGuideMode(BlockSlot slot, IntVector2 cell) =>
        (!Slots.IsGuideMode || Slots.IsGuideBlock(slot.BlockId) && Slots.GetGuidePosition() == cell)
        && !GuideManager.Instance.IsFirstGiftTutorial
        && board.FitsAnywhere(slot);

    void AfterPlacement(SlotView slotView, BlockSlot slot, Placement placement)
    {
        LastFillHelper.OnFill(placement.Piece, placement.OriginalPiece);
        View.ClearTutorialBlock();
        slotView.RemoveSlot();
        if (slot.InHolder)
            Holder.RefreshHolderTitle();
        DropInfo.Instance.EndDrag();
        // Must come before the check below, which asks whether the tray is empty: after the last
        // piece of a set it then finds no piece left, and the solver update is skipped.
        Slots.UpdateSlot(slot, 0, 0, 0);
        // Dealing a new set refreshes the solver anyway.
        if (!game.Dealer.CheckSlotForGenerate())
            board.Solver.UpdateBlockState(false);
        board.UpdateSlotsState();

        // The ids differ only if the piece lies turned from how it was dealt; an unturned one, or
        // one turned back to its first id, costs nothing.
        if (placement.Piece != placement.OriginalPiece)
            game.Rotation.CostRotateItem(placement.OriginalPiece, placement.Piece, placement.Lines);
        game.Rotation.TryGiveOldUserComboRotate(placement.Lines);
        OnTutorialFillSuccess?.Invoke();
        game.Data.SetDirty();
        game.OnBoardChanged();

        // Comes after the rotations are paid and won, since both affect whether a move is left.
        // Paying may end rotate mode, and BoardRotation then skips its own check and relies on
        // this one.
        var lost = game.CheckState(placement.VideoOffered);
        // IsEnding is read afresh from here on, because CheckState may just have ended the game.
        RotateManager.Instance.OnFillSuccess(game.IsEnding);
        PropManager.Instance.OnBoardFillSuccess(game.IsEnding);
        game.OnPlacementEnd(lost);
        HandOverKeys(placement.KeysWon, inDialog: !game.IsEnding && !placement.VideoOffered);
        if (!lost)
            game.Magnet.CheckMagnetGuide();
    }

    /// <param name="inDialog">False when something else needs the screen; the keys are then added at once.</param>
    public void HandOverKeys(int keys, bool inDialog)
    {
        if (keys <= 0)
            return;
        // A gift dialog that is already open is not shown twice; these keys then take the direct
        // way below.
        if (inDialog && !UIManager.Instance.IsUIOpened(UIType.GiftReward))
        {
            var args = new RewardGiftUIArgs(keys, game.GetBlockBoardUI().GetKeyFallTarget());
            UIManager.Instance.Show(UIType.GiftReward, args, audioType: GameAudioType.AudioDlgShow);
            return;
        }
        HolderManager.Instance.AddKeyForGift(keys);
        RewardGiftLogic.ShowOnBoard(keys);
    }

    void PutToHolder(SlotView slotView, BlockSlot slot)
    {
        // Set before EndDrag, just as a placement on the board has its result reported before its
        // drag ends.
        DropInfo.Instance.Result = DropInfo.IntoHolder;
        DropInfo.Instance.EndDrag();
        game.Reporter.ReportPutToHolder(slot);
        board.Tray.MoveSlotToHolder(slot);
        View.OnPutToHolder();
        game.Markers?.Manager.OnPutHolder(slot);
        EventBus.Call(RefactoringTempEventDef.BlockHandlerOnPutHolder, slot);
        // The data has moved by now, so Slots.Holder already describes the piece that the view is
        // to show there.
        slotView.MoveToHolder(Holder, Slots.Holder);
        Holder.OnPutHolder();
        // Holding a piece can leave the tray empty or without a move, so the state is checked as
        // after a placement, but no video is on offer.
        game.CheckState(false);
        game.Data.SetDirty();
    }
}
