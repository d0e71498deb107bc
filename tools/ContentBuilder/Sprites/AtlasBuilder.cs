using System.Text.Json;
using Place = Engine.Drawing.Atlas.Place;

namespace ContentBuilder.Sprites;

/// <summary>
/// Packs the sprites into one sheet, so that any mix of them takes one draw call. A large sprite gets a sheet of its
/// own.
/// </summary>
static class AtlasBuilder
{
    const int SheetWidth = 2048;
    const int LargeArea = 480 * 480;
    const int Densities = 2;

    /// <summary>The gap keeps neighbours from bleeding into each other down to the second mipmap level.</summary>
    const int Gap = 4;

    readonly record struct PackedImage(SvgImage Image, Place Place);

    public static void Build(string source, string output)
    {
        var images = Directory
            .GetFiles(source, "*.svg")
            .Order(StringComparer.Ordinal)
            .AsParallel()
            .AsOrdered()
            .Select(SvgImage.Read)
            .ToList();
        CheckNumbers(source, images);
        var small = images.Where(static image => !IsLarge(image)).OrderByDescending(static image => image.Height);
        var large = images.Where(IsLarge).Select(static (image, i) => Alone(image, sheet: i + 1));
        List<PackedImage>[] sheets = [Pack(small), .. large];

        var files = sheets.SelectMany(sheet => Enumerable.Range(1, Densities).Select(density => (sheet, density)));
        files.AsParallel().ForAll(file => WriteSheet(file.sheet, file.density, output));
        var index = sheets.SelectMany(sheet => sheet).ToDictionary(packed => packed.Image.Name, packed => packed.Place);
        File.WriteAllBytes(Path.Combine(output, Atlas.IndexFile), JsonSerializer.SerializeToUtf8Bytes(index));
    }

    static bool IsLarge(SvgImage image) => image.Width * image.Height >= LargeArea;

    static List<PackedImage> Alone(SvgImage image, int sheet) =>
        [new(image, new(sheet, 0, 0, image.Width, image.Height))];

    /// <summary>Fills the sheet row by row; the images must be sorted from the tallest down.</summary>
    static List<PackedImage> Pack(IEnumerable<SvgImage> images)
    {
        var places = new List<PackedImage>();
        var x = Gap;
        var y = Gap;
        var nextRow = 0;
        foreach (var image in images)
        {
            if (x + image.Width + Gap > SheetWidth)
            {
                x = Gap;
                y = nextRow;
            }
            if (x == Gap)
                nextRow = NextStart(y + image.Height);
            places.Add(new(image, new(0, x, y, image.Width, image.Height)));
            x = NextStart(x + image.Width);
        }
        return places;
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

    /// <summary>Numbered sprites are looked up by index, so their numbers may have no gap.</summary>
    static void CheckNumbers(string source, List<SvgImage> images)
    {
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
