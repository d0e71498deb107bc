using Game.Board.Grid;
using Game.Board.Pieces;

namespace Dev.Balance;

/// <summary>An offered piece at a place on the board.</summary>
readonly record struct PlannedMove(int Slot, Placement Placement);

/// <summary>Where a piece is anchored, and the cells that it covers there as a bitboard.</summary>
readonly record struct Placement(IntVector2 Anchor, UInt128 Cells)
{
    /// <summary>Lists every placement of the piece on an empty board.</summary>
    public static Placement[] AllOf(Block piece)
    {
        var found = new List<Placement>();
        var empty = new GameGridHandler(Bitboard.Side);
        for (var cell = 0; cell < Bitboard.Side * Bitboard.Side; cell++)
        {
            var anchor = Bitboard.ToCell(cell);
            if (!empty.TryFill(piece.At(anchor)))
                continue;
            var cells = UInt128.Zero;
            foreach (var offset in piece.Offsets)
                cells |= Bitboard.Cell(anchor.x + offset.x, anchor.y + offset.y);
            found.Add(new(anchor, cells));
        }
        return [.. found];
    }
}
