using System.Diagnostics.CodeAnalysis;

namespace Game.Board.Grid;

/// <summary>
/// The cells of one board, [row, column], and what can be measured on them.
/// 0 is an empty cell; a filled one says how many clears it still needs.
/// </summary>
public class GameGridDataManager
{
    int[,] cells;
    int[,] previousCells;
    bool[,]? snapshot;

    public GameGridDataManager(int gridSize) => InitGridData(gridSize);

    public int Length => cells.GetLength(1);
    internal UInt128 Filled => Bitboard.Filled(cells);
    internal UInt128 Free => Bitboard.Rectangle(Length, Length) & ~Filled;

    /// <summary>Replaces the board with an empty one of this size.</summary>
    [MemberNotNull(nameof(cells), nameof(previousCells))]
    public void InitGridData(int gridSize)
    {
        cells = new int[gridSize, gridSize];
        previousCells = new int[gridSize, gridSize];
        snapshot = null;
    }

    /// <summary>Returns the live array, not a copy.</summary>
    public int[,] GetBoardData() => cells;

    public int GetLength(int dimension) => cells.GetLength(dimension == 1 ? 1 : 0);

    public int GetChessValue(int x, int y) => cells[x, y];

    public bool IsTargetHasBlock(int x, int y) => cells[x, y] > 0;

    public void SetGridData(int[,] data)
    {
        Array.Copy(data, cells, cells.Length);
        SaveToTemp();
    }

    protected void SaveToTemp() => Array.Copy(cells, previousCells, cells.Length);

    /// <summary>Restores the board to its state before the last move.</summary>
    public void RestoreFormTemp() => Array.Copy(previousCells, cells, cells.Length);

    public bool IsClear() => Filled == 0;

    public int FillCount() => Bitboard.Count(Filled);

    public float FillRate() => (float)FillCount() / cells.Length;

    /// <summary>
    /// Counts the straight segments of the outline between filled and empty cells. A segment also ends where filled and
    /// empty swap sides.
    /// </summary>
    public int LineCount()
    {
        var board = Bitboard.Rectangle(Length, Length);
        var filled = Filled;
        var right = filled >> 1;
        var below = filled >> Bitboard.Side;
        var withRight = (board & ~Bitboard.FirstColumn) >> 1;
        var withBelow = board >> Bitboard.Side;
        return Vertical(filled & ~right & withRight)
            + Vertical(right & ~filled & withRight)
            + Horizontal(filled & ~below & withBelow)
            + Horizontal(below & ~filled & withBelow);

        // A segment is counted at its first cell, whose predecessor lacks this edge.
        static int Vertical(UInt128 edges) => Bitboard.Count(edges & ~(edges << Bitboard.Side));
        static int Horizontal(UInt128 edges) => Bitboard.Count(edges & ~(edges << 1 & ~Bitboard.FirstColumn));
    }

    /// <summary>How hard the board looks, from 0 to 1.</summary>
    public float ComplexValue() => 1 / (1 + MathF.Exp((.5f * FillCount() + 1.5f * LineCount() - 52) / -13));

    /// <summary>Returns which cells are filled. The array is reused by the next call.</summary>
    public bool[,] Snapshot()
    {
        snapshot ??= new bool[Length, Length];
        for (var row = 0; row < Length; row++)
        for (var column = 0; column < Length; column++)
            snapshot[row, column] = cells[row, column] > 0;
        return snapshot;
    }

    /// <summary>Replaces the list's contents with the cell values, row by row.</summary>
    public void Snapshot(List<int> grid)
    {
        grid.Clear();
        foreach (var cell in cells)
            grid.Add(cell);
    }
}
