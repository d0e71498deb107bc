using System.Collections.Frozen;

namespace Engine.Drawing;

/// <summary>The sprites made by the content build, by name. Their sheets are loaded when first drawn.</summary>
public sealed class Atlas
{
    /// <summary>The file that maps sprite names to their places; the sheets are in the same folder.</summary>
    public const string IndexFile = "sprites.json";

    /// <summary>Each sheet comes with one pixel per canvas unit, and with two.</summary>
    public const int Densities = 2;

    public static string FileOf(int sheet, int density) => $"{sheet}@{density}.png";

    /// <summary>A sprite's sheet number and its rectangle there, in canvas units.</summary>
    public readonly record struct Place(int Sheet, int X, int Y, int Width, int Height);

    readonly FrozenDictionary<string, Sprite> sprites;

    /// <exception cref="InvalidDataException">The index or a sheet is missing or damaged.</exception>
    public Atlas(string folder)
    {
        var places = ContentFile.ReadJson<Dictionary<string, Place>>(Path.Combine(folder, IndexFile));
        var sheets = Enumerable
            .Range(0, places.Values.Max(p => p.Sheet) + 1)
            .Select(number => SheetAt(folder, number))
            .ToArray();
        sprites = places.ToFrozenDictionary(
            p => p.Key,
            p => new Sprite(sheets[p.Value.Sheet], SKRect.Create(p.Value.X, p.Value.Y, p.Value.Width, p.Value.Height))
        );
    }

    public IEnumerable<string> Names => sprites.Keys;
    public Sprite this[string name] =>
        Find(name)
        ?? throw new KeyNotFoundException($"There is no sprite '{name}'. Add content/sprites/{name}.svg and build.");

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);

    static SpriteSheet SheetAt(string folder, int number) =>
        new([
            .. Enumerable
                .Range(1, Densities)
                .Select(density => ContentFile.RequireWholePng(Path.Combine(folder, FileOf(number, density))))
                .Select(file => (Func<SKImage>)(() => Read(file))),
        ]);

    static SKImage Read(string file)
    {
        using var encoded = SKImage.FromEncodedData(file);
        return encoded.ToRasterImage(ensurePixelData: true);
    }
}
