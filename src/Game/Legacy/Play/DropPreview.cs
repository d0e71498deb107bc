using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Saves;
using Game.Legacy.Boards;
using Game.Legacy.Grid;
using Pieces = Game.BrickBoard.Rules.Pieces;

namespace Game.Legacy.Play;

/// <summary>Where a dragged piece would land, and the tips that show it on the board and on the piece.</summary>
readonly struct DropPreview(GameBoard board, SlotHandler slots, GridHandler grid)
{
    /// <summary>The cells that the piece covers, with its elements. They may lie beside the board.</summary>
    public List<GridCell> GetFillCoordinates(int index, Vector2 pos, out IntVector2 anchor)
    {
        var slot = slots.GetSlot(index)!;
        var elements = slot.GetElements();
        anchor = board.GetCoordinate(pos);
        List<GridCell> cells = [];
        foreach (var (right, down) in Pieces.Cells(slot.Id))
            cells.Add(
                new(anchor.x + down, anchor.y + right, elements.GetValueOrDefault(new(down, right), GridData.Plain))
            );
        return cells;
    }

    public bool IsBlockInBoard(GridCell cell) => board.IsInBoard(cell.Row, cell.Column);

    /// <summary>Marks the piece's place when it has only one.</summary>
    public void ShowOnlyPlace(int index, BlockStateHandler analyser)
    {
        var id = slots.GetSlot(index)!.Id;
        if (analyser.GetSolutionCount(id) != 1)
            return;
        var (row, column) = analyser.GetBestSolution(id);
        foreach (var (right, down) in Pieces.Cells(id))
            board.ShowTipAt(row + down, column + right, GameBoard.OnlyTip);
    }

    /// <summary>Shows the piece's shadow, and highlights the lines that it would clear.</summary>
    public void Show(int index, IntVector2 anchor, FillData fill)
    {
        List<IntVector2> clearedOfPiece = [];
        foreach (var (row, column, _) in fill.FillInfo)
        {
            board.ShowTipAt(row, column, GameBoard.ShadowTip);
            if (fill.ClearInfo.Exists(line => line.x == row || line.y == column))
                clearedOfPiece.Add(new(column - anchor.y, row - anchor.x));
        }
        foreach (var line in fill.ClearInfo)
            ShowGridClearTips(line);
        if (clearedOfPiece.Count > 0)
            slots.ShowTip(index, clearedOfPiece);
    }

    public void Hide(int index)
    {
        board.CancelTip();
        slots.ShowTip(index, null);
    }

    void ShowGridClearTips(IntVector2 line)
    {
        var elements = grid.GetGridData().Elements;
        for (var place = 0; place < grid.GridWith; place++)
        {
            var (row, column) = FillData.CellOn(line, place);
            if (!grid.IsEmpty(row, column))
                board.ShowTipAt(row, column, elements.GetValueOrDefault(new(row, column), GameBoard.ClearTip));
        }
    }
}
