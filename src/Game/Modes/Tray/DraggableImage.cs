namespace Game.Modes.Tray;

/// <summary>A picture of a whole piece, as dialogs show it. It is as large as the piece, which lies in its middle.</summary>
public sealed class DraggableImage(float cell) : Graphic
{
    SpriteBatch cells = new(0);

    /// <param name="shape">x to the right and y up.</param>
    public void SetDraggableShape(IReadOnlyList<IntVector2> shape)
    {
        cells = new(shape.Count);
        if (shape.Count == 0)
            return;
        var least = new Vector2(float.MaxValue);
        var most = new Vector2(float.MinValue);
        foreach (var (x, y) in shape)
        {
            least = Vector2.Min(least, new(x, y));
            most = Vector2.Max(most, new(x, y));
        }
        Size = (most - least + Vector2.One) * cell;
        for (var i = 0; i < shape.Count; i++)
            cells.Set(
                i,
                Sprites.TilePorcelain,
                (new Vector2(shape[i].x, shape[i].y) - (least + most) / 2) * cell,
                cell
            );
    }

    protected override void Draw(Painter on, SKRect r) => cells.Draw(on);
}
