/*
 * Turns a sprite and a box into textured quads, treating the two axes separately. Strips cuts each
 * axis into pieces, then mirroring either flips alternate tiles or squeezes or cuts the strips to
 * half the box. Build finally crosses columns with rows, once for each mirrored copy, and fills a
 * QuadMesh that the caller disposes. Strips count upwards from the bottom while the canvas counts
 * down, so rows are turned round only when the quads and their sources are made.
 */
namespace Engine.Drawing.Images;

/// <summary>Builds the mesh of a sliced, tiled or mirrored image.</summary>
static class NineSlice
{
    /// <summary>
    /// A column or row, measured from the left or bottom: From..To of the box (in units) shows Begin..End of the sprite
    /// (from 0 to 1).
    /// </summary>
    readonly record struct Strip(float From, float To, float Begin, float End);

    public static QuadMesh Build(Sprite sprite, SKRect r, ImageKind kind, Mirror mirror)
    {
        var across = mirror is Mirror.Horizontal or Mirror.HorizontalInverse or Mirror.Quarter;
        var up = mirror is Mirror.Vertical or Mirror.VerticalInverse or Mirror.Quarter;
        var inverse = mirror is Mirror.HorizontalInverse or Mirror.VerticalInverse;
        var border = sprite.Border;
        var columns = Strips(kind, r.Width, sprite.Size.X, border.X, border.Z);
        var rows = Strips(kind, r.Height, sprite.Size.Y, border.Y, border.W);
        if (kind == ImageKind.Tiled)
        {
            if (across && !inverse)
                FlipEverySecond(columns);
            if (up && !inverse)
                FlipEverySecond(rows);
            // The tiles cover the whole box already, so clearing both flags skips the halving and
            // leaves a single copy.
            across = false;
            up = false;
        }
        // The strips keep the left half and the upper half; the copies below fill the right and
        // the lower one.
        if (across)
            Halve(columns, kind, r.Width, upper: false);
        if (up)
            Halve(rows, kind, r.Height, upper: true);

        // An inverse kind flips its copy on both axes, which is a half turn: Horizontal adds
        // (true, false), HorizontalInverse adds (true, true).
        ReadOnlySpan<(bool Across, bool Up)> copies = (across, up) switch
        {
            (false, false) => [(false, false)],
            (true, true) => [(false, false), (true, false), (false, true), (true, true)],
            _ => [(false, false), (across || inverse, up || inverse)],
        };
        var quads = new QuadMesh(sprite.Sheet, copies.Length * columns.Count * rows.Count);
        var i = 0;
        foreach (var copy in copies)
        foreach (var x in columns)
        foreach (var y in rows)
        {
            // A flipped copy measures from the opposite edge, so left lies beyond right and the
            // picture turns with it: in a box from 0 to 100, the strip 0..50 runs from 100 to 50.
            var (left, right) = copy.Across ? (r.Right - x.From, r.Right - x.To) : (r.Left + x.From, r.Left + x.To);
            var (bottom, top) = copy.Up ? (r.Top + y.From, r.Top + y.To) : (r.Bottom - y.From, r.Bottom - y.To);
            quads.Set(
                i++,
                Source(sprite.Source, x, y),
                new(left, top),
                new(right, top),
                new(right, bottom),
                new(left, bottom),
                SKColors.White
            );
        }
        return quads;
    }

    static SKRect Source(SKRect all, Strip x, Strip y) =>
        new(
            all.Left + all.Width * x.Begin,
            all.Bottom - all.Height * y.End,
            all.Left + all.Width * x.End,
            all.Bottom - all.Height * y.Begin
        );

    static List<Strip> Strips(ImageKind kind, float length, float natural, float first, float last)
    {
        if (kind == ImageKind.Simple)
            return [new(0, length, 0, 1)];
        if (kind == ImageKind.Sliced)
        {
            // Borders too large for the box shrink together: 30 and 30 in a length of 40 become 20
            // each, and nothing is left for the middle. The inner Max avoids dividing by zero when
            // there are no borders.
            var shrink = Math.Min(1, length / Math.Max(1, first + last));
            var begin = first * shrink;
            var end = length - last * shrink;
            return
            [
                new(0, begin, 0, first / natural),
                new(begin, end, first / natural, 1 - last / natural),
                new(end, length, 1 - last / natural, 1),
            ];
        }
        var tiles = new List<Strip>();
        var inset = .5f / natural; // keeps neighbours in the atlas from bleeding into a tile's edge
        // The last tile is cut, not squeezed: a length of 250 with tiles of 100 ends in 200..250,
        // which shows the sprite up to .5.
        for (var at = 0f; at < length; at += natural)
            tiles.Add(new(at, Math.Min(length, at + natural), inset, Math.Min(1 - inset, (length - at) / natural)));
        return tiles;
    }

    /// <summary>
    /// Begin ends up above End, which reverses the source. A cut tile then starts at the sprite's
    /// far edge, so it still meets its neighbour's like edge.
    /// </summary>
    static void FlipEverySecond(List<Strip> tiles)
    {
        for (var i = 1; i < tiles.Count; i += 2)
            tiles[i] = tiles[i] with { Begin = 1 - tiles[i].Begin, End = 1 - tiles[i].End };
    }

    // A simple image is squeezed into its half. A sliced one keeps its border's size and is cut off at the middle.
    static void Halve(List<Strip> strips, ImageKind kind, float length, bool upper)
    {
        var middle = length / 2;
        // Runs backwards because RemoveAt shifts the later strips. With a length of 100 and
        // borders of 20, the lower half keeps 0..20 and 20..50, while 80..100 collapses to 50..50
        // and goes.
        for (var i = strips.Count - 1; i >= 0; i--)
        {
            var s = strips[i];
            strips[i] = (kind, upper) switch
            {
                (ImageKind.Simple, false) => s with { From = s.From / 2, To = s.To / 2 },
                (ImageKind.Simple, true) => s with { From = middle + s.From / 2, To = middle + s.To / 2 },
                (_, false) => s with { From = Math.Min(s.From, middle), To = Math.Min(s.To, middle) },
                _ => s with { From = Math.Max(s.From, middle), To = Math.Max(s.To, middle) },
            };
            if (strips[i].From >= strips[i].To)
                strips.RemoveAt(i);
        }
    }
}
