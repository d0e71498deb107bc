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

    public static void Build(string source, string output)
    {
        var drawings = Directory
            .GetFiles(source, "*.svg")
            .Order(StringComparer.Ordinal)
            .AsParallel()
            .AsOrdered()
            .Select(SvgImage.Read)
            .ToList();
        CheckNumbers(source, drawings);
        var small = drawings.Where(d => d.Width * d.Height < LargeArea).OrderByDescending(d => d.Height);
        List<List<(SvgImage Drawing, Place Place)>> sheets =
        [
            Pack(small),
            .. drawings
                .Where(d => d.Width * d.Height >= LargeArea)
                .Select((d, i) => new List<(SvgImage, Place)> { (d, new(i + 1, 0, 0, d.Width, d.Height)) }),
        ];

        sheets
            .SelectMany(sheet => Enumerable.Range(1, Densities).Select(density => (sheet, density)))
            .AsParallel()
            .ForAll(s =>
                File.WriteAllBytes(
                    Path.Combine(output, Atlas.FileOf(s.sheet[0].Place.Sheet, s.density)),
                    Paint(s.sheet, s.density)
                )
            );
        File.WriteAllBytes(
            Path.Combine(output, Atlas.IndexFile),
            JsonSerializer.SerializeToUtf8Bytes(
                sheets.SelectMany(s => s).ToDictionary(s => s.Drawing.Name, s => s.Place)
            )
        );
    }

    /// <summary>Fills the sheet row by row; the images must be sorted from the tallest down.</summary>
    static List<(SvgImage, Place)> Pack(IEnumerable<SvgImage> drawings)
    {
        var places = new List<(SvgImage, Place)>();
        var x = Gap;
        var y = Gap;
        var next = 0;
        foreach (var drawing in drawings)
        {
            if (x + drawing.Width + Gap > SheetWidth)
            {
                x = Gap;
                y = next;
            }
            if (x == Gap)
                next = NextStart(y + drawing.Height);
            places.Add((drawing, new(0, x, y, drawing.Width, drawing.Height)));
            x = NextStart(x + drawing.Width);
        }
        return places;
    }

    static int NextStart(int end) => (end + 2 * Gap - 1) / Gap * Gap;

    static byte[] Paint(List<(SvgImage Drawing, Place Place)> sheet, int density)
    {
        var margin = sheet.Count > 1 ? Gap : 0;
        return SvgImage.ToPng(
            sheet.Max(static s => s.Place.X + s.Place.Width) + margin,
            sheet.Max(static s => s.Place.Y + s.Place.Height) + margin,
            density,
            canvas =>
            {
                foreach (var (drawing, place) in sheet)
                {
                    canvas.Save();
                    canvas.Translate(place.X, place.Y);
                    canvas.ClipRect(SKRect.Create(place.Width, place.Height));
                    drawing.Draw(canvas);
                    canvas.Restore();
                }
            }
        );
    }

    /// <summary>Numbered sprites are looked up by index, so their numbers may have no gap.</summary>
    static void CheckNumbers(string source, List<SvgImage> drawings)
    {
        var names = drawings.Select(d => d.Name).ToHashSet();
        foreach (
            var family in names
                .Where(n => int.TryParse(n[(n.LastIndexOf('-') + 1)..], out _))
                .GroupBy(n => n[..n.LastIndexOf('-')], n => int.Parse(n[(n.LastIndexOf('-') + 1)..]))
        )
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
