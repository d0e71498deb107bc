namespace Engine.Drawing;

/// <summary>Many sprites of one sheet in one call. Fill it when something changes; drawing it again costs nothing.</summary>
public sealed class SpriteGrid(int count)
{
    readonly Sprite?[] sprites = new Sprite?[count];
    readonly SKRect[] sources = new SKRect[count];
    readonly SKRotationScaleMatrix[] places = new SKRotationScaleMatrix[count];
    Sheet? sheet;
    int density = 1;

    public int Count => count;

    public void Put(int i, Sprite sprite, Vector2 center, float width, float turn = 0)
    {
        sheet = sprite.Sheet;
        sprites[i] = sprite;
        sources[i] = sprite.At(density);
        places[i] = View.ToSkia(center, width / sources[i].Width, turn, sources[i]);
    }

    public void Hide(int i) => (sprites[i], sources[i]) = (null, default);

    public void Draw(Painter on)
    {
        if (sheet == null) return;
        var wanted = sheet.DensityFor(on.Scale);
        if (wanted != density) Change(wanted);
        on.Canvas.DrawAtlas(sheet.At(density), sources, places, Painter.Sharp, on.Paint(SKColors.White));
    }

    void Change(int wanted)
    {
        var coarser = (float)density / wanted;
        density = wanted;
        for (var i = 0; i < count; i++)
        {
            sources[i] = sprites[i]?.At(density) ?? default;
            (places[i].SCos, places[i].SSin) = (places[i].SCos * coarser, places[i].SSin * coarser);
        }
    }
}
