namespace Engine.Drawing.Images;

/// <summary>
/// A fixed number of sprite slots, drawn with one call per sprite sheet and cached until one changes. Each slot has the
/// given number of layers; among sprites of one sheet, higher layers are drawn over lower ones.
/// </summary>
public sealed class SpriteBatch(int count, int layers = 1)
{
    readonly List<QuadMesh> meshes = [];

    public int Count => count;

    /// <summary>
    /// Fills a slot. The centre is in local coordinates (y up), the height follows the sprite's proportions, and
    /// degrees are anticlockwise.
    /// </summary>
    public void Set(
        int i,
        Sprite sprite,
        Vector2 center,
        float width,
        float degrees = 0,
        float alpha = 1,
        int layer = 0
    )
    {
        var transform =
            Matrix3x2.CreateScale(width, width * sprite.Size.Y / sprite.Size.X)
            * Matrix3x2.CreateRotation(degrees * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(center);
        var color = SKColors.White.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255 + .5f));
        SetTransformed(i, sprite, transform, color, layer);
    }

    /// <summary>Fills a slot; the matrix maps a 1 x 1 box centred on the origin to the sprite's place.</summary>
    public void SetTransformed(int i, Sprite sprite, in Matrix3x2 transform, SKColor color, int layer = 0)
    {
        i += layer * count;
        QuadMesh? mesh = null;
        foreach (var known in meshes)
            if (known.Sheet == sprite.Sheet)
                mesh = known;
            else
                known.Hide(i);
        if (mesh == null)
            meshes.Add(mesh = new(sprite.Sheet, count * layers));
        mesh.Set(
            i,
            sprite.Source,
            Corner(transform, -.5f, .5f),
            Corner(transform, .5f, .5f),
            Corner(transform, .5f, -.5f),
            Corner(transform, -.5f, -.5f),
            color
        );
    }

    static SKPoint Corner(in Matrix3x2 transform, float x, float y) =>
        Viewport.ToSkia(Vector2.Transform(new(x, y), transform));

    public void Hide(int i, int layer = 0)
    {
        foreach (var mesh in meshes)
            mesh.Hide(i + layer * count);
    }

    public void Draw(Painter on)
    {
        foreach (var mesh in meshes)
            mesh.Draw(on);
    }
}
