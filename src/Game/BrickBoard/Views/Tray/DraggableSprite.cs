using Game.BrickBoard.Views.Quads;

namespace Game.BrickBoard.Views.Tray;

/// <summary>Draws the cells of a piece, centred on the node. Cells are column and row; rows grow downwards.</summary>
public sealed class DraggableSprite : QuadGraphic
{
    /// <summary>Two quads for each cell: its tile, then the totem on it. Those of larger shapes are kept hidden.</summary>
    readonly List<GridSpriteBlock> quads = [];
    (int x, int y)[] cells = [];
    Vector2 cellSpace;

    public DraggableSprite(float cellSize)
    {
        CellSize = new(cellSize);
        BlocksPointer = false;
    }

    public ReadOnlySpan<(int x, int y)> Cells => cells;
    public Vector2 CellSize { get; private set; }
    public float Width { get; private set; }
    public float Height { get; private set; }

    /// <summary>The number of cells along the longer side of the shape.</summary>
    public float Length { get; private set; }

    /// <summary>The centre of the cell (0, 0).</summary>
    public Vector2 Offset { get; private set; }

    /// <summary>From the centre of a cell to that of the next column and row.</summary>
    Vector2 Step => (CellSize + cellSpace) * new Vector2(1, -1);

    /// <summary>The tile of a cell; null when the shape has no such cell.</summary>
    public GridSpriteBlock? this[int x, int y] => QuadAt(x, y, 0);

    /// <summary>The picture that lies on the tile of a cell.</summary>
    public GridSpriteBlock? TotemAt(int x, int y) => QuadAt(x, y, 1);

    GridSpriteBlock? QuadAt(int x, int y, int layer) =>
        Cells.IndexOf((x, y)) is >= 0 and var i ? quads[2 * i + layer] : null;

    public override IReadOnlyList<GridSpriteBlock> All() => quads;

    public Vector2 GetPosition(IntVector2 cell) => Offset + Step * (Vector2)cell;

    /// <summary>The new shape starts without sprites.</summary>
    public void SetShapes((int x, int y)[] shape)
    {
        cells = shape;
        while (quads.Count < 2 * cells.Length)
            quads.Add(new(this, default, 0, 0));
        for (var i = 0; i < quads.Count; i++)
        {
            quads[i].Visible = i < 2 * cells.Length;
            quads[i].SetSprite(null);
        }
        UpdateCalculate();
    }

    public void SetSpaceSize(float x, float y)
    {
        cellSpace = new(x, y);
        UpdateCalculate();
    }

    public void SetCellSize(float x, float y)
    {
        CellSize = new(x, y);
        UpdateCalculate();
    }

    public void UpdateCalculate()
    {
        if (cells.Length == 0)
            return;
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var (x, y) in cells)
        {
            min = Vector2.Min(min, new(x, y));
            max = Vector2.Max(max, new(x, y));
        }
        var size = CellSize + (CellSize + cellSpace) * (max - min);
        (Width, Height) = (size.X, size.Y);
        Length = 1 + Math.Max(max.X - min.X, max.Y - min.Y);
        Offset = -(min + max) / 2 * Step;
        for (var i = 0; i < cells.Length; i++)
        {
            var center = GetPosition(new(cells[i].x, cells[i].y));
            quads[2 * i].UpdateRect(center, CellSize.X, CellSize.Y);
            quads[2 * i + 1].UpdateRect(center, CellSize.X, CellSize.Y);
        }
    }
}
