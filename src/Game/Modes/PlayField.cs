using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Records;

namespace Game.Modes;

/// <summary>The grid and the tray of a game in any mode, and what a drag shows on them before it changes anything.</summary>
sealed class PlayField
{
    BoardView view = null!;

    /// <param name="pieces">The pieces that the mode deals.</param>
    public PlayField(int slotCount, IReadOnlyList<BlockConfig> pieces)
    {
        Slots = new(slotCount);
        Solver = new(Grid, Slots, pieces, Config<NormalBlockConfig>.Instance.GetDataList());
        Tray = new(Slots, Solver);
    }

    public GameGridHandler Grid { get; } = new(GameDataHandler.GRID_SIZE);
    public BlockSlotDataManager Slots { get; }
    public BlockStateHandler Solver { get; }
    public BlockSlotHandler Tray { get; }
    public SlotsContainer SlotViews { get; private set; } = null!;

    public void InitUI(BoardView boardView, IReadOnlyList<SlotView> slotViews, HolderView? holder)
    {
        view = boardView;
        SlotViews = new(slotViews, holder);
    }

    public Block PieceAt(BlockSlot slot, IntVector2 cell) => Solver.GetBlockById(slot.BlockId).At(cell);

    public bool FitsAnywhere(BlockSlot slot) => Solver.IsPossibleFill(slot.BlockId);

    /// <summary>Shows where the piece would land and what it would clear. Returns whether it fits there.</summary>
    public bool ShowPreview(SlotView slotView, BlockSlot slot, IntVector2 cell)
    {
        var result = ObjectPool<FillResult>.Get();
        var fits = cell != BoardView.OffBoard && Grid.TryFill(PieceAt(slot, cell), ref result);
        if (fits)
            view.ShowPreview(slotView, cell, result);
        else
            slotView.ClearHint(FitsAnywhere(slot));
        ObjectPool<FillResult>.Release(result);
        return fits;
    }

    /// <summary>Flies a piece that could not be placed back to its slot.</summary>
    public void ReturnPiece(SlotView slotView, BlockSlot slot)
    {
        slotView.BackToZone();
        slotView.ClearHint(FitsAnywhere(slot));
        slotView.ClearDragEnd(false);
    }

    /// <summary>Keeps a piece from being dropped behind a dialog or in a window that lost the focus.</summary>
    public void CancelDrag()
    {
        SlotViews.OnApplicationPause();
        view.ClearAllBoardEffect();
        SlotViews.GetHolderView()?.ShowCanPutHolder(false);
    }

    /// <summary>Greys out the pieces that fit nowhere.</summary>
    public void UpdateSlotsState() => SlotViews.GreyOutMisfits(Slots, Solver);
}
