using System.Diagnostics.CodeAnalysis;

namespace Game.Board.Grid;

/// <summary>Owns the <see cref="GameGrid"/> of one board and measures it. Cells are (row, column).</summary>
public class GameGridDataManager
{
    bool[,]? snapshot;

    public GameGridDataManager(int gridSize) => InitGridData(gridSize);

    public GameGrid Grid { get; private set; }
    public int Length => Grid.Data.GetLength(1);
    internal UInt128 Filled => Bitboard.Filled(Grid.Data);
    internal UInt128 Free => Bitboard.Rectangle(Length, Length) & ~Filled;

    /// <summary>Replaces the board with an empty one of this size.</summary>
    [MemberNotNull(nameof(Grid))]
    public void InitGridData(int gridSize)
    {
        Grid = new(gridSize);
        snapshot = null;
    }

    /// <summary>Returns the live array, not a copy.</summary>
    public int[,] GetBoardData() => Grid.Data;

    public int GetLength(int dimension) => Grid.Data.GetLength(dimension == 1 ? 1 : 0);

    public int GetChessValue(int x, int y) => Grid.Data[x, y];

    public bool IsFilled(int i, int j) => Grid.Data[i, j] > 0;

    public void LoadData(int[,] data)
    {
        CopyCells(data, Grid.Data);
        SaveToTemp();
    }

    /// <summary>Copies the board to the scratch grid; <see cref="ReverseCopy"/> copies it back.</summary>
    public void Copy() => CopyCells(Grid.Data, Grid.Scratch);

    public void ReverseCopy() => CopyCells(Grid.Scratch, Grid.Data);

    /// <summary>Remembers the board for <see cref="RestoreFormTemp"/>.</summary>
    public void SaveToTemp() => CopyCells(Grid.Data, Grid.Undo);

    /// <summary>Restores the board to its state before the last move.</summary>
    public void RestoreFormTemp() => CopyCells(Grid.Undo, Grid.Data);

    static void CopyCells(int[,] from, int[,] to) => Array.Copy(from, to, to.Length);

    public bool IsClear() => Filled == 0;

    public int FillCount() => FillCount(Grid.Data);

    public static int FillCount(int[,] data) => Bitboard.Count(Bitboard.Filled(data));

    public float FillRate() => (float)FillCount() / Grid.Data.Length;

    public int LineCount() => LineCount(Grid.Data);

    /// <summary>
    /// Counts the straight segments of the outline between filled and empty cells. A segment also ends where filled and
    /// empty swap sides.
    /// </summary>
    public static int LineCount(int[,] data)
    {
        var board = Bitboard.Rectangle(data.GetLength(0), data.GetLength(1));
        var filled = Bitboard.Filled(data);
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
            snapshot[row, column] = IsFilled(row, column);
        return snapshot;
    }

    /// <summary>Replaces the list's contents with the cell values, row by row.</summary>
    public void Snapshot(List<int> grid)
    {
        grid.Clear();
        foreach (var cell in Grid.Data)
            grid.Add(cell);
    }
}
