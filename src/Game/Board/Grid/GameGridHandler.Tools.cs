using Game.Board.Pieces;

namespace Game.Board.Grid;

/// <summary>Editing and inspection helpers that normal play does not use.</summary>
public partial class GameGridHandler
{
    /// <summary>
    /// Empties the cells under a shape, however many clears they need. Returns how many were filled, -1 when the shape
    /// lies partly off the board.
    /// </summary>
    public int Bomb(Block block, bool modify)
    {
        var hit = new List<IntVector2>();
        foreach (var offset in block.Offsets)
        {
            var cell = block.Position + offset;
            if (!OnBoard(cell.x, cell.y))
                return -1;
            if (IsTargetHasBlock(cell.x, cell.y))
                hit.Add(cell);
        }
        if (!modify)
            return hit.Count;
        SaveToTemp();
        foreach (var (row, column) in hit)
            GetBoardData()[row, column] = 0;
        return hit.Count;
    }

    /// <summary>
    /// The cells of a shape that would lie on a cell with one clear left; none when the shape lies partly off the
    /// board.
    /// </summary>
    public Dictionary<IntVector2, int> SliceBlock(Block block, IntVector2 pos)
    {
        var slice = new Dictionary<IntVector2, int>();
        foreach (var offset in block.Offsets)
        {
            var (row, column) = pos + offset;
            if (!OnBoard(row, column))
                return [];
            if (GetChessValue(row, column) == 1)
                slice[offset] = 1;
        }
        return slice;
    }

    /// <summary>Returns false when the cell already has this value.</summary>
    public bool UpdateChessValue(int x, int y, int value)
    {
        if (GetChessValue(x, y) == value)
            return false;
        GetBoardData()[x, y] = value;
        return true;
    }

    /// <summary>
    /// Loads a board from a text of 0s and 1s, row by row. Any other character stops it and returns false; the cells
    /// before it are kept.
    /// </summary>
    public bool ChessBoardToolSetGrid(string griddata)
    {
        var cells = new int[Length, Length];
        var known = griddata.AsSpan().IndexOfAnyExcept('0', '1') is >= 0 and var bad ? bad : griddata.Length;
        for (var i = 0; i < Math.Min(known, cells.Length); i++)
            cells[i / Length, i % Length] = griddata[i] - '0';
        SetGridData(cells);
        return known >= Math.Min(griddata.Length, cells.Length);
    }
}
