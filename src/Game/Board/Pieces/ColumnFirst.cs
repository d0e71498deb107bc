namespace Game.Board.Pieces;

/// <summary>
/// Converts between the board's (row, column) and the (column, row) of shape texts, the rotation map and the markers on
/// a piece.
/// </summary>
public static class ColumnFirst
{
    public static IntVector2 ToCell(int column, int row) => new(row, column);

    public static IntVector2 ToCell(IntVector2 columnFirst) => new(columnFirst.y, columnFirst.x);

    public static IntVector2 FromCell(IntVector2 cell) => new(cell.y, cell.x);

    /// <summary>The cells of a shape text such as <c>0:0,1:0,1:1</c>, in its order, as (row, column).</summary>
    public static IntVector2[] Cells(string shape) =>
        Array.ConvertAll(PairText.Parse(shape, ',', ':'), static pair => ToCell(pair.Item1, pair.Item2));
}
