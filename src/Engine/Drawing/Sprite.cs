namespace Engine.Drawing;

/// <summary>A piece of a sheet, in units of the canvas.</summary>
public sealed record Sprite(SpriteSheet Sheet, SKRect Source)
{
    public Vector2 Size => new(Source.Width, Source.Height);

    /// <summary>What a sliced image leaves unstretched at the left, bottom, right and top.</summary>
    public Vector4 Border { get; init; }

    public static Sprite Of(SKImage picture) =>
        new(new SpriteSheet(picture), SKRect.Create(picture.Width, picture.Height));

    /// <summary>The piece in pixels of the sheet of that density.</summary>
    public SKRect SourceInPixels(int density) => SpriteSheet.InPixels(Source, density);
}

/// <summary>Sprites that differ in a number, by that number.</summary>
public sealed class SpriteFamily(int first, params Sprite[] sprites)
{
    public int First => first;
    public int Last => first + sprites.Length - 1;
    public Sprite this[int number] => sprites[number - first];
}
