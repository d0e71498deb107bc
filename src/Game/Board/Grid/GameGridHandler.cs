using Game.Board.Pieces;

namespace Game.Board.Grid;

/// <summary>The rules of one board: what fits, what a move clears, and the magnet.</summary>
public sealed partial class GameGridHandler(int gridSize) : GameGridDataManager(gridSize), IPropHandler
{
    public GameGrid GetGameGrid() => Grid;

    public void SetGridData(int[,] data) => LoadData(data);

    public bool IsTargetHasBlock(int x, int y) => IsFilled(x, y);

    /// <summary>
    /// Puts the piece on the board and clears what it completes. When it does not fit, nothing changes.
    /// </summary>
    public bool Fill(Block block, ref FillResult fillResult)
    {
        if (Fill(block, isRotated: false, modify: true) < 0)
            return false;
        fillResult.RecordMove(block, Grid.ClearedLines, Grid.Data);
        return true;
    }

    /// <summary>Previews a move: the result says what would be cleared, and the board stays unchanged.</summary>
    public bool TryFill(Block block, ref FillResult fillResult)
    {
        if (Fill(block, isRotated: false, modify: false) < 0)
            return false;
        fillResult.RecordPreview(Grid.TriedLines, Grid.Data);
        return true;
    }

    public bool TryFill(Block block) => FillTest(Grid, block);

    /// <summary>
    /// Returns the number of lines that the piece clears, -1 when it does not fit, or -2 when its rotation cannot be
    /// paid for.
    /// </summary>
    public int Fill(Block block, bool isRotated, bool modify)
    {
        if (!FillTest(Grid, block))
            return -1;
        if (isRotated && modify && !BoardHost.Current.TryPayForRotation())
            return -2;
        var lines = ClearTest(Grid, modify);
        if (modify)
        {
            SaveToTemp();
            ReverseCopy();
        }
        return lines;
    }

    /// <summary>Returns the grid with a fresh scratch copy of the board.</summary>
    public GameGrid PrepareTempGrid()
    {
        Copy();
        return Grid;
    }

    /// <summary>Puts the piece on a fresh scratch copy. Returns false when it does not fit.</summary>
    public bool FillTest(GameGrid grid, Block block)
    {
        Copy();
        foreach (var offset in block.Offsets)
        {
            var (row, column) = block.Position + offset;
            if (!OnBoard(row, column) || grid.Scratch[row, column] > 0)
                return false;
            grid.Scratch[row, column] = 1;
        }
        return true;
    }

    /// <summary>Clears the full lines of the scratch copy and returns their number.</summary>
    public int ClearTest(GameGrid grid, bool modify)
    {
        // Find every full line before clearing any: a cell where a row and a column cross loses two clears.
        var cells = grid.Scratch;
        var full = FullLines.Of(Bitboard.Filled(cells), Length);
        for (var row = 0; row < Length; row++)
        for (var column = 0; column < Length; column++)
        {
            var clears = (full.HasRow(row) ? 1 : 0) + (full.HasColumn(column) ? 1 : 0);
            cells[row, column] -= Math.Min(clears, Math.Max(0, cells[row, column]));
        }
        grid.TriedLines = full;
        if (modify)
            grid.ClearedLines = full;
        return full.Count;
    }

    bool OnBoard(int row, int column) => (uint)row < (uint)Length && (uint)column < (uint)Length;

    /// <summary>True when the magnet would move something: a filled cell lies above an empty one.</summary>
    public bool IsFit(PropType type) => (Filled & Free >> Bitboard.Side) != 0;

    public object? ResponseToProp(PropType type) => type == PropType.Magnet ? MagnetTheBlocks() : null;

    public MagnetResult MagnetTheBlocks()
    {
        var result = MagnetRule.Apply(GetBoardData());
        SaveToTemp();
        return result;
    }

    /// <summary>Moves every filled cell down by that many rows, and notes the moves in the result.</summary>
    public static void GridMoveDown(int[,] grid, int step, MagnetResult result) =>
        MagnetRule.MoveDown(grid, step, result);
}
