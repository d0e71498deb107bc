using System.Text.Json;
using Place = Engine.Drawing.Atlas.Place;

namespace ContentBuilder.Sprites;

/// <summary>
/// Packs the sprites of each folder into sheets of their own, so that a screen decodes only the art of its area. A
/// large sprite gets a sheet to itself.
/// </summary>
static class AtlasBuilder
{
    /// <summary>In canvas units. At the finer density these are the 4096 pixels that every GPU can take.</summary>
    const int SheetSize = 2048;
    const int LargeArea = 480 * 480;

    /// <summary>The gap keeps neighbours from bleeding into each other down to the second mipmap level.</summary>
    const int Gap = 4;

    readonly record struct PackedImage(SvgImage Image, Place Place);

    public static void Build(string source, string output)
    {
        var folders = SpriteFiles
            .In(source)
            .GroupBy(Path.GetDirectoryName)
            .Select(static files => files.AsParallel().AsOrdered().Select(SvgImage.Read).ToList())
            .ToList();
        CheckNames(source, [.. folders.SelectMany(static images => images)]);

        List<List<PackedImage>> sheets = [];
        foreach (var images in folders)
        {
            Pack(images.Where(static image => !IsLarge(image)), sheets);
            foreach (var large in images.Where(IsLarge))
                sheets.Add(Alone(large, sheets.Count));
        }

        var files = sheets.SelectMany(sheet =>
            Enumerable.Range(1, Atlas.Densities).Select(density => (sheet, density))
        );
        files.AsParallel().ForAll(file => WriteSheet(file.sheet, file.density, output));
        var index = sheets.SelectMany(sheet => sheet).ToDictionary(packed => packed.Image.Name, packed => packed.Place);
        File.WriteAllBytes(Path.Combine(output, Atlas.IndexFile), JsonSerializer.SerializeToUtf8Bytes(index));
    }

    static bool IsLarge(SvgImage image) => image.Width * image.Height >= LargeArea;

    static List<PackedImage> Alone(SvgImage image, int sheet) =>
        [new(image, new(sheet, 0, 0, image.Width, image.Height))];

    /// <summary>Adds sheets and fills them from the tallest image down, each in the highest place that is free.</summary>
    static void Pack(IEnumerable<SvgImage> images, List<List<PackedImage>> sheets)
    {
        // Where the free space begins, for each column as wide as a gap. Starting full opens a new sheet.
        var freeFrom = new int[SheetSize / Gap];
        Array.Fill(freeFrom, SheetSize);
        foreach (var image in images.OrderByDescending(static image => image.Height))
        {
            var columns = NextStart(image.Width) / Gap;
            var (y, column) = Enumerable
                .Range(1, freeFrom.Length - columns)
                .Min(first => (freeFrom[first..(first + columns)].Max(), first));
            if (y + image.Height + Gap > SheetSize)
            {
                sheets.Add([]);
                Array.Fill(freeFrom, Gap);
                (y, column) = (Gap, 1);
            }
            sheets[^1].Add(new(image, new(sheets.Count - 1, column * Gap, y, image.Width, image.Height)));
            Array.Fill(freeFrom, NextStart(y + image.Height), column, columns);
        }
    }

    static int NextStart(int end) => (end + 2 * Gap - 1) / Gap * Gap;

    static void WriteSheet(List<PackedImage> sheet, int density, string output)
    {
        var margin = sheet.Count > 1 ? Gap : 0;
        var width = sheet.Max(static packed => packed.Place.X + packed.Place.Width) + margin;
        var height = sheet.Max(static packed => packed.Place.Y + packed.Place.Height) + margin;
        var png = SvgImage.ToPng(width, height, density, canvas => Draw(sheet, canvas));
        File.WriteAllBytes(Path.Combine(output, Atlas.FileOf(sheet[0].Place.Sheet, density)), png);
    }

    static void Draw(List<PackedImage> sheet, SKCanvas canvas)
    {
        foreach (var (image, place) in sheet)
        {
            canvas.Save();
            canvas.Translate(place.X, place.Y);
            canvas.ClipRect(SKRect.Create(place.Width, place.Height));
            image.Draw(canvas);
            canvas.Restore();
        }
    }

    /// <summary>Names are unique. Numbered sprites are looked up by index, so their numbers may have no gap.</summary>
    static void CheckNames(string source, List<SvgImage> images)
    {
        if (images.CountBy(static image => image.Name).FirstOrDefault(static name => name.Value > 1).Key is { } twice)
            throw new ContentException(source, 1, $"Two folders have a sprite '{twice}'");
        var names = images.Select(image => image.Name).ToHashSet();
        var families = names
            .Where(n => int.TryParse(n[(n.LastIndexOf('-') + 1)..], out _))
            .GroupBy(n => n[..n.LastIndexOf('-')], n => int.Parse(n[(n.LastIndexOf('-') + 1)..]));
        foreach (var family in families)
            if (family.Max() - family.Min() >= family.Count())
            {
                var missing = Enumerable
                    .Range(family.Min(), family.Count())
                    .First(n => !names.Contains($"{family.Key}-{n}"));
                throw new ContentException(
                    Path.Combine(source, $"{family.Key}-{family.Max()}.svg"),
                    1,
                    $"{family.Key}-{missing} is missing, and numbers may have no gap"
                );
            }
    }
}
