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
        var min = offsetList[0];
        var max = offsetList[0];
        foreach (var offset in offsetList)
        {
            min = Vector2.Min(min, offset);
            max = Vector2.Max(max, offset);
        }
        center = (min + max) / 2;
        Width = (int)(max.X - min.X) + 1;
        Height = (int)(max.Y - min.Y) + 1;
    }

    public int blockType { get; }
    public Vector2[] offsetList { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>The position of a cell relative to the piece's centre.</summary>
    public Vector2 LocalPositionOf(Vector2 offset) =>
        (offset - center) * new Vector2(Draggable.CellSize, -Draggable.CellSize);

    /// <summary>Whether the centre of any cell of the dragged piece lies inside that node.</summary>
    public bool ElementInRect(Node rect)
    {
        foreach (var offset in offsetList)
            if (rect.Rect.Contains(rect.ToLocal(piece.DraggedPositionOf(offset))))
                return true;
        return false;
    }

    public bool AnchorInRect(Node rect) => rect.Rect.Contains(rect.ToLocal(piece.AnchorPosition));

    /// <summary>The window pixel at the centre of the middle cell.</summary>
    public Vector2 GetScoreEffectScrPos() =>
        ScreenHelper.WorldToScreen(piece.BlockViews[offsetList.Length / 2].WorldPosition);
}
