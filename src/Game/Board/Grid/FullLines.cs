/*
 * Finds the lines without a gap in a bitboard and keeps them as two masks, bit i for index i.
 */
namespace Game.Board.Grid;

/// <summary>The full rows and columns of a board, a bit for each.</summary>
readonly record struct FullLines(int Rows, int Columns)
{
    public int Count => BitOperations.PopCount((uint)Rows) + BitOperations.PopCount((uint)Columns);

    /// <summary>
    /// False for a row past the board's size, since Of leaves its bit 0.
    /// </summary>
    public bool HasRow(int row) => (Rows >> row & 1) != 0;

    public bool HasColumn(int column) => (Columns >> column & 1) != 0;

    public static FullLines Of(UInt128 filled, int size)
    {
        // Only cells within size can be gaps, so at size 8 a row is full with 8 cells, not 10.
        var gaps = Bitboard.Rectangle(size, size) & ~filled;
        var rows = 0;
        var columns = 0;
        for (var i = 0; i < size; i++)
        {
            if ((gaps & Bitboard.Row(i)) == 0)
                rows |= 1 << i;
            if ((gaps & Bitboard.Column(i)) == 0)
                columns |= 1 << i;
        }
        return new(rows, columns);
    }
}
