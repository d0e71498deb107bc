using System.Diagnostics.CodeAnalysis;
using Game.Board.Records;

namespace Game.Board;

/// <summary>
/// The cells of one board, [row, column], and what can be measured on them.
/// 0 is an empty cell; a filled one says how many clears it still needs.
/// </summary>
public class GameGridDataManager
{
    int[,] cells;
int[,] before;
    bool[,]? snapshot;

    public GameGridDataManager(int gridSize) => InitGridData(gridSize);

    public int Length => cells.GetLength(1);
    internal UInt128 Filled => Bits.Filled(cells);
    internal UInt128 Free => Bits.Board(Length, Length) & ~Filled;

    /// <summary>An empty board.</summary>
    [MemberNotNull(nameof(cells), nameof(before))]
    public void InitGridData(int gridSize) {
cells = new int[gridSize, gridSize];
before = new int[gridSize, gridSize];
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

    protected void SaveToTemp() => Array.Copy(cells, before, cells.Length);
    /// <summary>The board as it was before the last move.</summary>
    public void RestoreFormTemp() => Array.Copy(before, cells, cells.Length);

    public bool IsClear() => Filled == 0;
    public int FillCount() => Bits.Count(Filled);
    public float FillRate() => (float)FillCount() / cells.Length;

    /// <summary>The straight strokes that the outline of the filled cells draws inside the board. A stroke ends where filled and empty change sides.</summary>
    public int LineCount()
    {
        var board = Bits.Board(Length, Length);
        UInt128 filled = Filled, right = filled >> 1, below = filled >> Bits.Side;
        var withRight = (board & ~Bits.FirstColumn) >> 1;
        var withBelow = board >> Bits.Side;
        return Down(filled & ~right & withRight) + Down(right & ~filled & withRight)
             + Along(filled & ~below & withBelow) + Along(below & ~filled & withBelow);

        // A stroke is counted at its first cell: the one before lacks this edge.
        static int Down(UInt128 edges) => Bits.Count(edges & ~(edges << Bits.Side));
        static int Along(UInt128 edges) => Bits.Count(edges & ~(edges << 1 & ~Bits.FirstColumn));
    }

    /// <summary>How hard the board looks, from 0 to 1.</summary>
    public float ComplexValue() => 1 / (1 + MathF.Exp((.5f * FillCount() + 1.5f * LineCount() - 52) / -13));

    /// <summary>Which cells are filled. The same array every time.</summary>
    public bool[,] Snapshot()
    {
        snapshot ??= new bool[Length, Length];
        for (var row = 0; row < Length; row++)
            for (var column = 0; column < Length; column++) snapshot[row, column] = cells[row, column] > 0;
        return snapshot;
    }

    /// <summary>The cells, row by row.</summary>
    public void Snapshot(List<int> grid) => cells.WriteData(grid);
}
