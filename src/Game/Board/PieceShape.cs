namespace Game.Board;

/// <summary>A piece made ready for questions to a whole board at once.</summary>
sealed class PieceShape
{
    // The cells as bits, moved so that the first one is bit 0, and the same read backwards from the last one.
    readonly UInt128 cells;
readonly UInt128 mirrored;
    readonly int first;
readonly int last;

    public PieceShape(Block block)
    {
        Block = block;
        Steps = Array.ConvertAll(block.Offsets, static o => o.x * Bits.Side + o.y);
        if (Steps.Length > 0) {
first = Steps.Min();
last = Steps.Max();
}
        foreach (var step in Steps)
        {
            cells |= UInt128.One << step - first;
            mirrored |= UInt128.One << last - step;
        }
        for (var row = 0; row < Bits.Side; row++)
            for (var column = 0; column < Bits.Side; column++)
                if (Array.TrueForAll(block.Offsets, o => (uint)(row + o.x) < Bits.Side && (uint)(column + o.y) < Bits.Side)) Room |= Bits.Cell(row, column);
        InRow = Most(static o => o.x);
        InColumn = Most(static o => o.y);
    }

    public Block Block { get; }
    /// <summary>The anchors that keep all cells on the board.</summary>
    public UInt128 Room { get; }
    /// <summary>How far each cell lies from the anchor, in bits.</summary>
    public int[] Steps { get; }
    /// <summary>The most cells that lie in one row.</summary>
    public int InRow { get; }
    public int InColumn { get; }

    public UInt128 At(int anchor) => cells << anchor + first;
    /// <summary>The anchors from which the piece reaches a cell. Some may not be in its room.</summary>
    public UInt128 Reaching(int cell) => cell < last ? mirrored >> last - cell : mirrored << cell - last;

    int Most(Func<IntVector2, int> line) => Block.Offsets.GroupBy(line).Select(cells => cells.Count()).DefaultIfEmpty().Max();
}
