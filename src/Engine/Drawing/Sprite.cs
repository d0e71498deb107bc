namespace Engine.Drawing;

/// <summary>A rectangle of a sprite sheet, in canvas units.</summary>
public sealed record Sprite(SpriteSheet Sheet, SKRect Source)
{
    public Vector2 Size => new(Source.Width, Source.Height);

    /// <summary>The nine-slice margins that are not stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Wraps a whole image at one pixel per unit. The image must outlive the sprite.</summary>
    public static Sprite Of(SKImage picture) =>
        new(new SpriteSheet(picture), SKRect.Create(picture.Width, picture.Height));

    public SKRect SourceInPixels(int density) => SpriteSheet.InPixels(Source, density);
}
