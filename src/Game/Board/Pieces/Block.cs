namespace Game.Board.Pieces;

/// <summary>
/// The shape of a piece, and where its anchor lies on the board. The anchor need not be one of the cells.
/// </summary>
public struct Block(IntVector2[] offsets)
{
    public Block(string shape)
        : this(ColumnFirst.Cells(shape)) { }

    /// <summary>The anchor's cell, as (row, column).</summary>
    public IntVector2 Position { get; set; }

    /// <summary>The cells as (row, column) offsets from the anchor. All copies of a piece share the array.</summary>
    public readonly IntVector2[] Offsets => offsets ?? [];
    public readonly int Length => Offsets.Length;

    /// <summary>The bounding box, as offsets from the anchor.</summary>
    public readonly (int minRow, int minColumn, int maxRow, int maxColumn) Bound =>
        Length == 0
            ? default
            : (Offsets.Min(c => c.x), Offsets.Min(c => c.y), Offsets.Max(c => c.x), Offsets.Max(c => c.y));

    public readonly Block At(IntVector2 position) => this with { Position = position };
}
