namespace Game.BrickBoard.Views.Quads;

/// <summary>A graphic that is made of quads.</summary>
public interface IGridSprite
{
    /// <summary>The quads in the order in which they are drawn, hidden ones included.</summary>
    IReadOnlyList<GridSpriteBlock> All();

    /// <summary>Tells the graphic that a quad has changed.</summary>
    void SetVerticesDirty();
}

/// <summary>Draws its quads with one call per sprite sheet, and gathers them anew only after a change.</summary>
public abstract class QuadGraphic : Graphic, IGridSprite
{
    SpriteBatch batch = new(0);
    bool isDirty;

    public abstract IReadOnlyList<GridSpriteBlock> All();

    public void SetVerticesDirty() => isDirty = true;

    /// <summary>From 0 (full colour) to 1 (grey).</summary>
    public void SetGrayScale(float amount) => Grey = amount;

    protected override void Draw(Painter on, SKRect r)
    {
        var quads = All();
        if (isDirty)
            Gather(quads);
        batch.Draw(on);
    }

    void Gather(IReadOnlyList<GridSpriteBlock> quads)
    {
        isDirty = false;
        if (batch.Count < quads.Count)
            batch = new(quads.Count);
        for (var i = 0; i < batch.Count; i++)
            if (i < quads.Count && quads[i] is { Visible: true, Sprite: { } sprite } quad)
                batch.SetTransformed(i, sprite, quad.Transform, quad.VertexColor);
            else
                batch.Hide(i);
    }
}
