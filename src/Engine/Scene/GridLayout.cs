namespace Engine.Scene;

/// <summary>Arranges its children in equal cells, row by row; mirrored in right-to-left languages.</summary>
public class GridLayout(int columns, float gap = 24, Vector2 padding = default) : LayoutGroup(gap, padding)
{
    /// <summary>The height of every cell; 0 uses the tallest child of the first row.</summary>
    public float CellHeight { get; init; }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var cell = new Vector2((width - 2 * Padding.X - Gap * (columns - 1)) / columns, CellHeight);
        if (cell.Y <= 0)
            for (var i = 0; i < Math.Min(columns, children.Count); i++)
                cell.Y = Math.Max(cell.Y, children[i].Measure(cell.X).Y);
        var mirrored = App.Terms.RightToLeft;
        for (var i = 0; i < children.Count; i++)
        {
            var column = mirrored ? columns - 1 - i % columns : i % columns;
            var corner = Padding + new Vector2(column, i / columns) * (cell + new Vector2(Gap));
            PlaceChild(children[i], corner + cell / 2, cell);
        }
        var rows = (children.Count + columns - 1) / columns;
        return new(width, 2 * Padding.Y + rows * cell.Y + Math.Max(0, rows - 1) * Gap);
    }
}
