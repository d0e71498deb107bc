namespace Game.Board.Grid;

/// <summary>
/// Operations on a board stored as one bit per cell, ten to a row. A smaller board uses the upper left corner; no mode
/// has a larger one.
/// </summary>
public static class Bitboard
{
    public const int Side = 10;
    public static readonly UInt128 FirstRow = Rectangle(1, Side);
    public static readonly UInt128 FirstColumn = Rectangle(Side, 1);

    public static UInt128 Cell(int row, int column) => UInt128.One << row * Side + column;

    public static UInt128 Row(int row) => FirstRow << row * Side;

    public static UInt128 Column(int column) => FirstColumn << column;

    public static UInt128 Rectangle(int rows, int columns)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(rows, Side);
        ArgumentOutOfRangeException.ThrowIfGreaterThan(columns, Side);
        var board = UInt128.Zero;
        for (var row = 0; row < rows; row++)
            board = board << Side | (uint)(1 << columns) - 1;
        return board;
    }

    public static UInt128 Filled(int[,] data)
    {
        var filled = UInt128.Zero;
        for (var row = data.GetLength(0) - 1; row >= 0; row--)
        {
            var cells = 0u;
            for (var column = data.GetLength(1) - 1; column >= 0; column--)
                cells = cells << 1 | (data[row, column] > 0 ? 1u : 0);
            filled = filled << Side | cells;
        }
        return filled;
    }

    public static int Count(UInt128 cells) =>
        BitOperations.PopCount((ulong)cells) + BitOperations.PopCount((ulong)(cells >> 64));

    /// <summary>The index of the lowest set bit, which is the first cell in row order.</summary>
    public static int First(UInt128 cells) => (int)UInt128.TrailingZeroCount(cells);

    public static int TakeFirst(ref UInt128 cells)
    {
        var first = First(cells);
        cells &= cells - 1;
        return first;
    }

    public static IntVector2 ToCell(int cell) => new(cell / Side, cell % Side);
}
