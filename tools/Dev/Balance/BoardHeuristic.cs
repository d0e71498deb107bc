/*
 * Clears full lines from a board held as bits and rates what is left; a lower penalty is better. A
 * shift by 1 moves to the next column and a shift by Side to the next row. The column masks remove
 * bits that a shift by 1 carries over into a neighbouring row.
 */
using Game.Board.Grid;

namespace Dev.Balance;

/// <summary>Rates a board for the simulated players.</summary>
static class BoardHeuristic
{
    static readonly UInt128 all = Bitboard.Rectangle(Bitboard.Side, Bitboard.Side);
    static readonly UInt128 notLastColumn = all & ~Bitboard.Column(Bitboard.Side - 1);
    static readonly UInt128 notFirstColumn = all & ~Bitboard.FirstColumn;

    public static UInt128 ClearLines(UInt128 filled, out int lines)
    {
        // Full lines are only marked in the loop and removed at the end, so a row and a column
        // that cross both count.
        var full = UInt128.Zero;
        lines = 0;
        for (var i = 0; i < Bitboard.Side; i++)
        {
            var row = Bitboard.Row(i);
            var column = Bitboard.Column(i);
            if ((filled & row) == row)
            {
                full |= row;
                lines++;
            }
            if ((filled & column) == column)
            {
                full |= column;
                lines++;
            }
        }
        return filled & ~full;
    }

    /// <summary>Full and ragged boards are penalized, and more so those without room for a big piece.</summary>
    public static float Penalty(UInt128 board)
    {
        var penalty = Edges(board) + .5f * Bitboard.Count(board);
        if (!HasRoom(board, 3, 3))
            penalty += 15;
        if (!HasRoom(board, 1, 5))
            penalty += 8;
        if (!HasRoom(board, 5, 1))
            penalty += 8;
        return penalty;
    }

    /// <summary>Counts the sides of empty cells that touch a filled cell or the border.</summary>
    static int Edges(UInt128 filled)
    {
        var empty = all & ~filled;
        // Each term counts the empty cells without an empty neighbour on one side. The border
        // counts as filled, so an empty board gives 4 * Side.
        return Bitboard.Count(empty & ~(empty >> 1 & notLastColumn))
            + Bitboard.Count(empty & ~(empty << 1 & notFirstColumn))
            + Bitboard.Count(empty & ~(empty >> Bitboard.Side))
            + Bitboard.Count(empty & ~(empty << Bitboard.Side));
    }

    static bool HasRoom(UInt128 filled, int rows, int columns)
    {
        var room = all & ~filled;
        // After each step a bit stays only if the next row is free there too. For three rows, two
        // steps leave the cells that start three free ones.
        for (var i = 1; i < rows; i++)
            room &= room >> Bitboard.Side;
        for (var i = 1; i < columns; i++)
            room &= room >> 1 & notLastColumn;
        return room != 0;
    }
}
