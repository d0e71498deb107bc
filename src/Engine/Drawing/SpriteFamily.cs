namespace Engine.Drawing;

/// <summary>Sprites whose names differ only in a number, indexed by that number.</summary>
public sealed class SpriteFamily(int first, params Sprite[] sprites)
{
    public int First => first;
    public int Last => first + sprites.Length - 1;
    public Sprite this[int number] => sprites[number - first];
}
