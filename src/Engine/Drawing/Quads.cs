namespace Engine.Drawing;

/// <summary>
/// Pieces of one sheet, drawn in one call and kept until one of them changes. Their edges are not smoothed: a sprite brings a soft
/// or empty rim of its own.
/// </summary>
sealed class Quads(Sheet sheet, int count) : IDisposable
{
    readonly SKPoint[] places = new SKPoint[4 * count];
readonly SKPoint[] texels = new SKPoint[4 * count];
    readonly SKColor[] colors = new SKColor[4 * count];
    readonly ushort[] triangles = Triangles(count);
    SKVertices? vertices;
    bool colored;

    public Sheet Sheet => sheet;

    static ushort[] Triangles(int count)
    {
        var corners = new ushort[6 * count];
        for (var i = 0; i < corners.Length; i++) corners[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
        return corners;
    }

    /// <summary>Corners go round: the first shows the source's upper left, the third its lower right.</summary>
    public void Put(int i, SKRect source, SKPoint first, SKPoint second, SKPoint third, SKPoint fourth, SKColor color)
    {
        i *= 4;
        (places[i], places[i + 1], places[i + 2], places[i + 3]) = (first, second, third, fourth);
        (texels[i], texels[i + 1], texels[i + 2], texels[i + 3]) =
            (new(source.Left, source.Top), new(source.Right, source.Top), new(source.Right, source.Bottom), new(source.Left, source.Bottom));
        colors.AsSpan(i, 4).Fill(color);
        colored |= color.WithAlpha(255) != SKColors.White;
        Change();
    }

    public void Hide(int i)
    {
        if (places[4 * i] == places[4 * i + 2]) return;
        places.AsSpan(4 * i, 4).Clear();
        Change();
    }

    void Change()
    {
        vertices?.Dispose();
        vertices = null;
    }

    public void Draw(Painter on)
    {
        if (on.Software && !colored)
        {
            DrawEach(on);
            return;
        }
        vertices ??= SKVertices.CreateCopy(SKVertexMode.Triangles, places, texels, colors, triangles);
        on.Canvas.DrawVertices(vertices, SKBlendMode.Modulate, on.Paint(SKColors.White, sheet.ShaderFor(on.Scale)));
    }

    // Without a graphics card, triangles take twenty times as long as pictures.
    void DrawEach(Painter on)
    {
        for (var i = 0; i < places.Length; i += 4)
        {
            if (places[i] == places[i + 2]) continue;
            var from = texels[i];
var to = texels[i + 2];
            var across = places[i + 1] - places[i];
var down = places[i + 3] - places[i];
            var width = to.X - from.X;
var height = to.Y - from.Y;
            on.Canvas.Save();
            on.Canvas.Concat(new SKMatrix(across.X / width, down.X / height, places[i].X, across.Y / width, down.Y / height, places[i].Y, 0, 0, 1));
            var piece = new SKRect(Math.Min(from.X, to.X), Math.Min(from.Y, to.Y), Math.Max(from.X, to.X), Math.Max(from.Y, to.Y));
            var place = piece;
            place.Offset(-from.X, -from.Y);
            on.Piece(sheet, piece, place, colors[i].Alpha / 255f, smooth: false);
            on.Canvas.Restore();
        }
    }

    public void Dispose() => vertices?.Dispose();
}
