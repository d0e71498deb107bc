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

    /// <summary>An empty board.</summary>
    [MemberNotNull(nameof(cells), nameof(previousCells))]
    public void InitGridData(int gridSize)
    {
        cells = new int[gridSize, gridSize];
        previousCells = new int[gridSize, gridSize];
        snapshot = null;
    }

    /// <summary>The board itself, not a copy.</summary>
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

    /// <summary>The board as it was before the last move.</summary>
    public void RestoreFormTemp() => Array.Copy(previousCells, cells, cells.Length);

    public bool IsClear() => Filled == 0;

    public int FillCount() => Bitboard.Count(Filled);

    public float FillRate() => (float)FillCount() / cells.Length;

    /// <summary>The straight strokes that the outline of the filled cells draws inside the board. A stroke ends where filled and empty change sides.</summary>
    public int LineCount()
    {
        var board = Bitboard.Rectangle(Length, Length);
        UInt128 filled = Filled,
            right = filled >> 1,
            below = filled >> Bitboard.Side;
        var withRight = (board & ~Bitboard.FirstColumn) >> 1;
        var withBelow = board >> Bitboard.Side;
        return Down(filled & ~right & withRight)
            + Down(right & ~filled & withRight)
            + Along(filled & ~below & withBelow)
            + Along(below & ~filled & withBelow);

        // A stroke is counted at its first cell: the one before lacks this edge.
        static int Down(UInt128 edges) => Bitboard.Count(edges & ~(edges << Bitboard.Side));
        static int Along(UInt128 edges) => Bitboard.Count(edges & ~(edges << 1 & ~Bitboard.FirstColumn));
    }

    /// <summary>How hard the board looks, from 0 to 1.</summary>
    public float ComplexValue() => 1 / (1 + MathF.Exp((.5f * FillCount() + 1.5f * LineCount() - 52) / -13));

    /// <summary>Which cells are filled. The same array every time.</summary>
    public bool[,] Snapshot()
    {
        snapshot ??= new bool[Length, Length];
        for (var row = 0; row < Length; row++)
        for (var column = 0; column < Length; column++)
            snapshot[row, column] = cells[row, column] > 0;
        return snapshot;
    }

    /// <summary>The cells, row by row.</summary>
    public void Snapshot(List<int> grid)
    {
        grid.Clear();
        foreach (var cell in cells)
            grid.Add(cell);
    }
}
