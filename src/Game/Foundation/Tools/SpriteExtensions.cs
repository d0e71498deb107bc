namespace Game.Foundation.Tools;

public static class SpriteExtensions
{
    /// <summary>
    /// The sprite's texture coordinates in the order bottom left, top left, top right, bottom right. (0, 0) is the
    /// bottom left of the atlas.
    /// </summary>
    public static Vector2[] GetUvInAtlas(this Sprite? sprite)
    {
        if (sprite == null)
        {
            D.Error("GetUvInAtlas: sprite is null!!");
            return new Vector2[4];
        }
        var sheet = sprite.Sheet.ImageAt(1);
        var left = sprite.Source.Left / sheet.Width;
        var right = sprite.Source.Right / sheet.Width;
        var bottom = 1 - sprite.Source.Bottom / sheet.Height;
        var top = 1 - sprite.Source.Top / sheet.Height;
        return [new(left, bottom), new(left, top), new(right, top), new(right, bottom)];
    }
}
