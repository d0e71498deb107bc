/*
 * Turns a folder of SVG drawings into sheets of pixels and a JSON list that tells, by sprite name,
 * on which sheet and where each one lies. Make reads the drawings and checks their numbering
 * before it writes anything. Pack then lays the small ones out on sheet 0, while each large one
 * becomes a sheet of its own, numbered from 1. Paint draws every sheet once for each density, and
 * places stay in units that do not depend on the density.
 */
using System.Text.Json;
using Place = Engine.Drawing.Atlas.Place;

namespace Content.Sprites;

/// <summary>
/// Draws all sprites on one sheet, so that any mix of them is drawn in one call. What would need most of a sheet for itself gets its own.
/// </summary>
static class SpriteSheets
{
    const int SheetWidth = 2048;
/// <summary>
/// An area, not a side: a drawing of 960 by 240 counts as large just as one of 480 by 480 does.
/// </summary>
const int Large = 480 * 480;
const int Densities = 2;
    /// <summary>Keeps neighbours apart in pictures that the graphics card has halved twice.</summary>
    const int Gap = 4;

    public static void Make(string source, string output)
    {
        // Reading runs in parallel, but the ordinal order is kept, so the same files get the same
        // places and sheet numbers on each run.
        var drawings = Directory.GetFiles(source, "*.svg").Order(StringComparer.Ordinal).AsParallel().AsOrdered().Select(Drawing.Read).ToList();
        CheckNumbers(source, drawings);
        var small = drawings.Where(d => d.Width * d.Height < Large).OrderByDescending(d => d.Height);
        List<List<(Drawing Drawing, Place Place)>> sheets =
            [Pack(small), .. drawings.Where(d => d.Width * d.Height >= Large).Select((d, i) => new List<(Drawing, Place)> { (d, new(i + 1, 0, 0, d.Width, d.Height)) })];

        // All places in one sheet carry the same sheet number, so the first is enough to name the
        // file.
        sheets.SelectMany(sheet => Enumerable.Range(1, Densities).Select(density => (sheet, density))).AsParallel()
            .ForAll(s => File.WriteAllBytes(Path.Combine(output, Atlas.FileOf(s.sheet[0].Place.Sheet, s.density)), Paint(s.sheet, s.density)));
        File.WriteAllBytes(Path.Combine(output, Atlas.List),
            JsonSerializer.SerializeToUtf8Bytes(sheets.SelectMany(s => s).ToDictionary(s => s.Drawing.Name, s => s.Place)));
    }

    /// <summary>In rows from the highest to the lowest.</summary>
    static List<(Drawing, Place)> Pack(IEnumerable<Drawing> drawings)
    {
        var places = new List<(Drawing, Place)>();
        var x = Gap;
var y = Gap;
var next = 0;
        foreach (var drawing in drawings)
        {
            // The row is full. The next one starts below the tallest drawing of this row.
            if (x + drawing.Width + Gap > SheetWidth) {
x = Gap;
y = next;
}
            // Drawings come highest first, so the first in a row alone decides where the next row
            // begins. Only at a row's start is x equal to Gap.
            if (x == Gap) next = Step(y + drawing.Height);
            places.Add((drawing, new(0, x, y, drawing.Width, drawing.Height)));
            x = Step(x + drawing.Width);
        }
        return places;
    }

    /// <summary>
    /// Gives the first multiple of Gap that leaves at least Gap free after the end: 100 gives 104,
    /// and 101 gives 108. Places thus stay on a grid of 4, which halving twice maps to whole
    /// pixels.
    /// </summary>
    static int Step(int end) => (end + 2 * Gap - 1) / Gap * Gap;

    static byte[] Paint(List<(Drawing Drawing, Place Place)> sheet, int density)
    {
        // A drawing alone on its sheet has no neighbour to keep away from, so the sheet is exactly
        // as large as the drawing.
        var margin = sheet.Count > 1 ? Gap : 0;
        return Drawing.ToPng(sheet.Max(static s => s.Place.X + s.Place.Width) + margin, sheet.Max(static s => s.Place.Y + s.Place.Height) + margin, density, canvas =>
        {
            foreach (var (drawing, place) in sheet)
            {
                canvas.Save();
                canvas.Translate(place.X, place.Y);
                // Keeps a drawing that reaches beyond its own size from painting over its
                // neighbours.
                canvas.ClipRect(SKRect.Create(place.Width, place.Height));
                drawing.Draw(canvas);
                canvas.Restore();
            }
        });
    }

    /// <summary>Sprites with numbers are reached by their number, which needs them all.</summary>
    static void CheckNumbers(string source, List<Drawing> drawings)
    {
        var names = drawings.Select(d => d.Name).ToHashSet();
        // Groups names by what stands before the last hyphen: walk-3 is number 3 of the family
        // walk. Names that do not end in a number are left out.
        foreach (var family in names.Where(n => int.TryParse(n[(n.LastIndexOf('-') + 1)..], out _)).GroupBy(n => n[..n.LastIndexOf('-')], n => int.Parse(n[(n.LastIndexOf('-') + 1)..])))
            if (family.Max() - family.Min() >= family.Count())
            {
                // With 1, 2 and 4 the span is 3 and so is the count, which shows a gap. Among the
                // first three numbers from 1 on, 3 is the first without a drawing. The error is
                // placed at the file with the highest number.
                var missing = Enumerable.Range(family.Min(), family.Count()).First(n => !names.Contains($"{family.Key}-{n}"));
                throw new ContentException(Path.Combine(source, $"{family.Key}-{family.Max()}.svg"), 1, $"{family.Key}-{missing} is missing, and numbers may have no gap");
            }
    }
}
