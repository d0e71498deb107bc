namespace Game.Modes.Tray;

/// <summary>A still picture of a piece for dialogs. It takes the piece's size.</summary>
public sealed class DraggableImage(float cellSize) : Graphic
{
    SpriteBatch cells = new(0);

    public Sprite Tile { get; init; } = Sprites.TilePorcelain;

    /// <param name="shape">x to the right and y up.</param>
    public void SetDraggableShape(IReadOnlyList<IntVector2> shape)
    {
        cells = new(shape.Count);
        if (shape.Count == 0)
            return;
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var (x, y) in shape)
        {
            min = Vector2.Min(min, new(x, y));
            max = Vector2.Max(max, new(x, y));
        }
        Size = (max - min + Vector2.One) * cellSize;
        var center = (min + max) / 2;
        for (var i = 0; i < shape.Count; i++)
        {
            var offset = new Vector2(shape[i].x, shape[i].y) - center;
            cells.Set(i, Tile, offset * cellSize, cellSize);
        }
    }

    protected override void Draw(Painter on, SKRect r) => cells.Draw(on);
}
