namespace Game.Board.Pieces;

/// <summary>The shape of a piece, and where its anchor lies on the board. The anchor need not be one of the cells.</summary>
public struct Block(IntVector2[] offsets)
{
    public Block(string shape)
        : this(ColumnFirst.Cells(shape)) { }

    /// <summary>(row, column)</summary>
    public IntVector2 Position { get; set; }

    /// <summary>The cells as steps of (row, column) from the anchor. All copies of a piece share them.</summary>
    public readonly IntVector2[] Offsets => offsets ?? [];
    public readonly int Length => Offsets.Length;

    /// <summary>The outermost cells, as steps from the anchor.</summary>
    public readonly (int minRow, int minColumn, int maxRow, int maxColumn) Bound =>
        Length == 0
            ? default
            : (Offsets.Min(c => c.x), Offsets.Min(c => c.y), Offsets.Max(c => c.x), Offsets.Max(c => c.y));

    public readonly Block At(IntVector2 position) => this with { Position = position };
}
