namespace Game.BrickBoard.Views.Quads;

/// <summary>Lays quads out in rows and columns over its rectangle. Row 0 is the bottom one.</summary>
public sealed class GridSprite : QuadGraphic
{
    /// <summary>A smaller change of the gap or the margin is ignored.</summary>
    const float MinChange = 1e-4f;

    readonly List<GridSpriteBlock> quads = [];

    /// <summary>What the quads were last placed for.</summary>
    (Rect Rect, int Rows, int Columns, float Space, float Padding) layout;

    /// <summary>The sheet of the board that the grid stands for. Each quad draws from the sheet of its own sprite.</summary>
    public SpriteSheet? Grid { get; set; }

    public int Row
    {
        get;
        set => field = Math.Max(1, value);
    } = 10;

    public int Column
    {
        get;
        set => field = Math.Max(1, value);
    } = 10;

    /// <summary>The gap between cells.</summary>
    public float Space
    {
        get;
        set => field = MathF.Abs(value - field) < MinChange ? field : value;
    } = 10;

    /// <summary>The margin on every side.</summary>
    public float Padding
    {
        get;
        set => field = MathF.Abs(value - field) < MinChange ? field : value;
    } = 10;

    public float CellWidth => CellLength(Rect.Size.X, Column);
    public float CellHight => CellLength(Rect.Size.Y, Row);

    /// <summary>The quad in row <paramref name="x"/> and column <paramref name="y"/>; null outside the grid.</summary>
    public GridSpriteBlock? this[int x, int y] => (uint)x < Row && (uint)y < Column ? All()[x * Column + y] : null;

    public void SetSize(int row, int column)
    {
        (Row, Column) = (row, column);
        LayOut();
    }

    public void SetTexture(SpriteSheet? texture) => Grid = texture;

    /// <summary>Replaces all quads with new ones.</summary>
    public void ResetBlocks()
    {
        quads.Clear();
        LayOut();
    }

    public override IReadOnlyList<GridSpriteBlock> All()
    {
        if (layout != (Rect, Row, Column, Space, Padding))
            LayOut();
        return quads;
    }

    float CellLength(float length, int cells) => (length - Space * (cells - 1) - 2 * Padding) / cells;

    // Spare quads are hidden, and stay so when the grid grows again.
    void LayOut()
    {
        layout = (Rect, Row, Column, Space, Padding);
        var cell = new Vector2(CellWidth, CellHight);
        var first = Rect.Min + new Vector2(Padding) + cell / 2;
        for (var i = 0; i < Row * Column; i++)
        {
            var (row, column) = Math.DivRem(i, Column);
            var center = first + (cell + new Vector2(Space)) * new Vector2(column, row);
            if (i == quads.Count)
                quads.Add(new(this, center, cell.X, cell.Y));
            quads[i].UpdateRect(center, cell.X, cell.Y);
        }
        for (var i = Row * Column; i < quads.Count; i++)
            quads[i].Visible = false;
    }
}
