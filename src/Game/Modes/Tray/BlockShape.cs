using Game.Board.Pieces;

namespace Game.Modes.Tray;

/// <summary>The cells of a piece view. Offsets are column first: x to the right of the anchor, y below it.</summary>
public sealed class BlockShape
{
    readonly Draggable piece;
    readonly Vector2 center;

    public BlockShape(BlockShapeConfig row, Draggable piece)
    {
        this.piece = piece;
        blockType = row.id;
        offsetList = Array.ConvertAll(ColumnFirst.Cells(row.shape), static cell => (Vector2)ColumnFirst.FromCell(cell));
        var least = offsetList[0];
        var most = offsetList[0];
        foreach (var offset in offsetList)
        {
            least = Vector2.Min(least, offset);
            most = Vector2.Max(most, offset);
        }
        center = (least + most) / 2;
        Width = (int)(most.X - least.X) + 1;
        Height = (int)(most.Y - least.Y) + 1;
    }

    public int blockType { get; }
    public Vector2[] offsetList { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Where a cell lies in the piece, whose middle is (0, 0).</summary>
    public Vector2 LocalPositionOf(Vector2 offset) =>
        (offset - center) * new Vector2(Draggable.CellSize, -Draggable.CellSize);

    /// <summary>The middle of some cell lies inside that node while the piece is in the hand.</summary>
    public bool ElementInRect(Node rect)
    {
        foreach (var offset in offsetList)
            if (rect.Rect.Contains(rect.ToLocal(piece.DraggedPositionOf(offset))))
                return true;
        return false;
    }
}
