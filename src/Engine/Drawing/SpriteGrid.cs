namespace Engine.Drawing;

/// <summary>Many sprites of one atlas in one call. Fill it when something changes; drawing it again costs nothing.</summary>
public sealed class SpriteGrid(int count)
{
    readonly SKRect[] sources = new SKRect[count];
    readonly SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[count];
    SKImage? sheet;

    public int Count => count;

    public void Put(int i, Sprite sprite, Vector2 center, float width, float turn = 0)
    {
        sheet = sprite.Sheet;
        sources[i] = sprite.Source;
        places[i] = View.ToSkia(center, width / sprite.Source.Width, turn, sprite.Source);
    }

    public void Hide(int i) => sources[i] = default;

    public void Draw(Painter on)
    {
        if (sheet != null) on.Canvas.DrawAtlas(sheet, sources, places, Painter.Sharp, on.Paint(SKColors.White));
    }
}
