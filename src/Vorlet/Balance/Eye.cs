using Game.Board;

namespace Vorlet.Balance;

/// <summary>What a player sees in a board.</summary>
static class Eye
{
    static readonly UInt128 all = Bits.Board(Bits.Side, Bits.Side);
    static readonly UInt128 notLast = all & ~Bits.Column(Bits.Side - 1);
static readonly UInt128 notFirst = all & ~Bits.FirstColumn;

    public static UInt128 Clear(UInt128 filled, out int lines)
    {
        var full = UInt128.Zero;
        lines = 0;
        for (var i = 0; i < Bits.Side; i++)
        {
            UInt128 row = Bits.Row(i), column = Bits.Column(i);
            if ((filled & row) == row) {
full = full | row;
lines = lines + 1;
}
            if ((filled & column) == column) {
full = full | column;
lines = lines + 1;
}
        }
        return filled & ~full;
    }

    /// <summary>Full, ragged boards are hard, and more so those where one of the big pieces would end the game.</summary>
    public static float Unease(UInt128 board)
    {
        var unease = Edges(board) + .5f * Bits.Count(board);
        if (!HasRoom(board, 3, 3)) unease += 15;
        if (!HasRoom(board, 1, 5)) unease += 8;
        if (!HasRoom(board, 5, 1)) unease += 8;
        return unease;
    }

    /// <summary>The sides of empty cells that touch a filled one or the rim.</summary>
    static int Edges(UInt128 filled)
    {
        var empty = all & ~filled;
        return Bits.Count(empty & ~(empty >> 1 & notLast)) + Bits.Count(empty & ~(empty << 1 & notFirst))
             + Bits.Count(empty & ~(empty >> Bits.Side)) + Bits.Count(empty & ~(empty << Bits.Side));
    }

    static bool HasRoom(UInt128 filled, int rows, int columns)
    {
        var room = all & ~filled;
        for (var i = 1; i < rows; i++) room &= room >> Bits.Side;
        for (var i = 1; i < columns; i++) room &= room >> 1 & notLast;
        return room != 0;
    }
}
