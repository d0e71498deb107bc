using Game.Board.Grid;
using Game.Board.Pieces;

namespace Game.Board.Solving;

/// <summary>A piece as bit masks, for testing it against a whole <see cref="Bitboard"/> at once.</summary>
sealed class PieceMask
{
    // The cells as bits, moved so that the first one is bit 0, and the same read backwards from the last one.
    readonly UInt128 cells;
    readonly UInt128 mirrored;
    readonly int first;
    readonly int last;

    public PieceMask(Block block)
    {
        Block = block;
        BitOffsets = Array.ConvertAll(block.Offsets, static o => o.x * Bitboard.Side + o.y);
        if (BitOffsets.Length > 0)
        {
            first = BitOffsets.Min();
            last = BitOffsets.Max();
        }
        foreach (var step in BitOffsets)
        {
            cells |= UInt128.One << step - first;
            mirrored |= UInt128.One << last - step;
        }
        var (top, left, bottom, right) = block.Bound;
        for (var row = Math.Max(0, -top); row < Bitboard.Side - Math.Max(0, bottom); row++)
        for (var column = Math.Max(0, -left); column < Bitboard.Side - Math.Max(0, right); column++)
            AnchorsInBounds |= Bitboard.Cell(row, column);
        MaxCellsInRow = MaxCellsInLine(static o => o.x);
        MaxCellsInColumn = MaxCellsInLine(static o => o.y);
    }

    public Block Block { get; }

    /// <summary>The anchors that keep all cells on the board.</summary>
    public UInt128 AnchorsInBounds { get; }

    /// <summary>How far each cell lies from the anchor, in bits.</summary>
    public int[] BitOffsets { get; }

    /// <summary>The most cells that lie in one row.</summary>
    public int MaxCellsInRow { get; }
    public int MaxCellsInColumn { get; }

    public UInt128 At(int anchor) => cells << anchor + first;

    /// <summary>The anchors at which the piece covers this cell. Some may be out of bounds.</summary>
    public UInt128 AnchorsCovering(int cell) => cell < last ? mirrored >> last - cell : mirrored << cell - last;

    int MaxCellsInLine(Func<IntVector2, int> line) =>
        Block.Offsets.CountBy(line).Select(static cells => cells.Value).DefaultIfEmpty().Max();
}
