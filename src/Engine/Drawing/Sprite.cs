namespace Engine.Drawing;

/// <summary>A piece of a sheet, in units of the canvas.</summary>
public sealed record Sprite(Sheet Sheet, SKRect Source)
{
    public Vector2 Size => new(Source.Width, Source.Height);
    /// <summary>What a sliced image leaves unstretched at the left, bottom, right and top.</summary>
    public Vector4 Border { get; init; }

    public static Sprite Of(SKImage picture) => new(new Sheet(picture), SKRect.Create(picture.Width, picture.Height));

    /// <summary>The piece in pixels of the sheet of that density.</summary>
    public SKRect At(int density) => Sheet.InPixels(Source, density);
}

/// <summary>Sprites that differ in a number, by that number.</summary>
public sealed class SpriteFamily(int first, params Sprite[] sprites)
{
    public int First => first;
    public int Last => first + sprites.Length - 1;
    public Sprite this[int number] => sprites[number - first];
}
