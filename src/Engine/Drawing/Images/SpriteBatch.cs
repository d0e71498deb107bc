namespace Engine.Drawing.Images;

/// <summary>
/// Many sprites in one call, or one call for each atlas they come from. Fill it when something changes; drawing it again costs
/// nothing. Each place has as many layers as asked for, and a higher one lies over all lower ones.
/// </summary>
public sealed class SpriteBatch(int count, int layers = 1)
{
    readonly List<QuadMesh> meshes = [];

    public int Count => count;

    public void Set(
        int i,
        Sprite sprite,
        Vector2 center,
        float width,
        float degrees = 0,
        float alpha = 1,
        int layer = 0
    ) =>
        SetTransformed(
            i,
            sprite,
            Matrix3x2.CreateScale(width, width * sprite.Size.Y / sprite.Size.X)
                * Matrix3x2.CreateRotation(degrees * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(center),
            SKColors.White.WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255 + .5f)),
            layer
        );

    /// <summary>The matrix takes a box of the size 1 around (0, 0) to the sprite's place.</summary>
    public void SetTransformed(int i, Sprite sprite, in Matrix3x2 place, SKColor color, int layer = 0)
    {
        i += layer * count;
        QuadMesh? sheet = null;
        foreach (var known in meshes)
            if (known.Sheet == sprite.Sheet)
                sheet = known;
            else
                known.Hide(i);
        if (sheet == null)
            meshes.Add(sheet = new(sprite.Sheet, count * layers));
        sheet.Set(
            i,
            sprite.Source,
            Corner(place, -.5f, .5f),
            Corner(place, .5f, .5f),
            Corner(place, .5f, -.5f),
            Corner(place, -.5f, -.5f),
            color
        );
    }

    static SKPoint Corner(in Matrix3x2 place, float x, float y) => Viewport.ToSkia(Vector2.Transform(new(x, y), place));

    public void Hide(int i, int layer = 0)
    {
        foreach (var sheet in meshes)
            sheet.Hide(i + layer * count);
    }

    public void Draw(Painter on)
    {
        foreach (var sheet in meshes)
            sheet.Draw(on);
    }
}
