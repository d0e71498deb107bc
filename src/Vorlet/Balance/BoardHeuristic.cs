using Game.Board.Grid;

namespace Vorlet.Balance;

/// <summary>What a player sees in a board.</summary>
static class BoardHeuristic
{
    static readonly UInt128 all = Bitboard.Rectangle(Bitboard.Side, Bitboard.Side);
    static readonly UInt128 notLast = all & ~Bitboard.Column(Bitboard.Side - 1);
    static readonly UInt128 notFirst = all & ~Bitboard.FirstColumn;

    public static UInt128 ClearLines(UInt128 filled, out int lines)
    {
        var full = UInt128.Zero;
        lines = 0;
        for (var i = 0; i < Bitboard.Side; i++)
        {
            UInt128 row = Bitboard.Row(i),
                column = Bitboard.Column(i);
            if ((filled & row) == row)
            {
                full = full | row;
                lines = lines + 1;
            }
            if ((filled & column) == column)
            {
                full = full | column;
                lines = lines + 1;
            }
        }
        return filled & ~full;
    }

    /// <summary>Full, ragged boards are hard, and more so those where one of the big pieces would end the game.</summary>
    public static float Penalty(UInt128 board)
    {
        var unease = Edges(board) + .5f * Bitboard.Count(board);
        if (!HasRoom(board, 3, 3))
            unease += 15;
        if (!HasRoom(board, 1, 5))
            unease += 8;
        if (!HasRoom(board, 5, 1))
            unease += 8;
        return unease;
    }

    /// <summary>The sides of empty cells that touch a filled one or the rim.</summary>
    static int Edges(UInt128 filled)
    {
        var empty = all & ~filled;
        return Bitboard.Count(empty & ~(empty >> 1 & notLast))
            + Bitboard.Count(empty & ~(empty << 1 & notFirst))
            + Bitboard.Count(empty & ~(empty >> Bitboard.Side))
            + Bitboard.Count(empty & ~(empty << Bitboard.Side));
    }

    static bool HasRoom(UInt128 filled, int rows, int columns)
    {
        var room = all & ~filled;
        for (var i = 1; i < rows; i++)
            room &= room >> Bitboard.Side;
        for (var i = 1; i < columns; i++)
            room &= room >> 1 & notLast;
        return room != 0;
    }
}
