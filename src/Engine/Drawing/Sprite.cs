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

    /// <summary>A whole PNG, decoded when it is first drawn; null if the bytes are no picture. It takes the data over.</summary>
    public static Sprite? FromPng(SKData? png, SKData? doubleDensity = null)
    {
        if (Open(png) is not { } picture)
            return null;
        return new(
            Open(doubleDensity) is { } finer ? new(Decoder(picture), Decoder(finer)) : new(Decoder(picture)),
            SKRect.Create(picture.Width, picture.Height)
        );

        static SKImage? Open(SKData? bytes)
        {
            using (bytes)
                return bytes == null ? null : SKImage.FromEncodedData(bytes);
        }

        // A file that is cut short stays encoded, and draws what it can.
        static Func<SKImage> Decoder(SKImage encoded) =>
            () => encoded.ToRasterImage(ensurePixelData: true) ?? SKImage.FromEncodedData(encoded.EncodedData);
    }

    public SKRect SourceInPixels(int density) => SpriteSheet.InPixels(Source, density);
}
