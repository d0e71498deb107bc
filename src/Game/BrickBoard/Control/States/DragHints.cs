using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Control.States;

/// <summary>Shows, while a piece is dragged, where it would land and what it would clear.</summary>
sealed class DragHints(GameController game)
{
    readonly BlockSlot piece = new();
    readonly FillResult trial = new();
    readonly List<IntVector2> cells = [];
    readonly List<int> brickIds = [];
    (int SlotIndex, IntVector2 Cell)? shown;

    SlotHandler Slots => game.SlotHandler;

    public void Show(DragCommand drag, int pieceId)
    {
        Slots.TryCancelHolderHighLight();
        TryShowOnlyTip(pieceId);
        var cell = game.BoardView.GetRowColWithWorldPos(drag.Pos);
        if (shown == (drag.SlotIndex, cell))
            return;
        trial.OnRecycle();
        if (game.BoardHandler.TestFill(cell.x, cell.y, piece.SetShape(pieceId), trial))
        {
            ShowHint(drag.SlotIndex, pieceId, cell);
            return;
        }
        ClearDragHint(drag.SlotIndex);
        if (Slots.IsInHolder(drag.GeoPos))
            Slots.HighLightHolder();
    }

    public void Clear(int slotIndex)
    {
        game.BoardView.ClearTipEffect();
        ClearDragHint(slotIndex);
    }

    /// <summary>Makes the next drag show its hint anew.</summary>
    public void Forget() => shown = null;

    void TryShowOnlyTip(int pieceId)
    {
        if (
            game.StateHandler.GetFillCount(pieceId) == 1
            && game.StateHandler.TryGetBestFillPos(pieceId, out var x, out var y)
        )
            game.BoardView.SetBlocksTip(CoveredCells(pieceId, new(x, y)));
    }

    void ShowHint(int slotIndex, int pieceId, IntVector2 origin)
    {
        Slots.ShowTip(slotIndex, cells: null);
        shown = (slotIndex, origin);
        game.BoardView.SetBlocksCanPut(CoveredCells(pieceId, origin));

        brickIds.Clear();
        game.BoardHandler.GetBrickOnLine(brickIds, trial.ClearLineX, trial.ClearLineY);
        game.BoardView.SetBlocksHint(brickIds);

        cells.Clear();
        foreach (var (x, y) in Pieces.Cells(pieceId))
            if (trial.ClearLineX.Contains(origin.x + x) || trial.ClearLineY.Contains(origin.y + y))
                cells.Add(new(x, y));
        Slots.ShowTip(slotIndex, cells);
    }

    void ClearDragHint(int slotIndex)
    {
        Slots.TryCancelHolderHighLight();
        if (shown == null)
            return;
        Forget();
        game.BoardView.ClearBlocksEffect();
        Slots.ShowTip(slotIndex, cells: null);
    }

    List<IntVector2> CoveredCells(int pieceId, IntVector2 origin)
    {
        cells.Clear();
        foreach (var (x, y) in Pieces.Cells(pieceId))
            cells.Add(new(origin.x + x, origin.y + y));
        return cells;
    }
}
