namespace Engine.Drawing.Images;

/// <summary>
/// Pieces of one sheet, drawn in one call and kept until one of them changes. Their edges are not smoothed: a sprite brings a soft
/// or empty rim of its own.
/// </summary>
sealed class QuadMesh(SpriteSheet sheet, int count) : IDisposable
{
    readonly SKPoint[] positions = new SKPoint[4 * count];
    readonly SKPoint[] texels = new SKPoint[4 * count];
    readonly SKColor[] colors = new SKColor[4 * count];
    readonly ushort[] indices = Indices(count);
    SKVertices? vertices;
    bool colored;

    public SpriteSheet Sheet => sheet;

    static ushort[] Indices(int count)
    {
        var corners = new ushort[6 * count];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = (ushort)(i / 6 * 4 + "012023"[i % 6] - '0');
        return corners;
    }

    /// <summary>Corners go round: the first shows the source's upper left, the third its lower right.</summary>
    public void Set(int i, SKRect source, SKPoint first, SKPoint second, SKPoint third, SKPoint fourth, SKColor color)
    {
        i *= 4;
        (positions[i], positions[i + 1], positions[i + 2], positions[i + 3]) = (first, second, third, fourth);
        (texels[i], texels[i + 1], texels[i + 2], texels[i + 3]) = (
            new(source.Left, source.Top),
            new(source.Right, source.Top),
            new(source.Right, source.Bottom),
            new(source.Left, source.Bottom)
        );
        colors.AsSpan(i, 4).Fill(color);
        colored |= color.WithAlpha(255) != SKColors.White;
        Invalidate();
    }

    public void Hide(int i)
    {
        if (positions[4 * i] == positions[4 * i + 2])
            return;
        positions.AsSpan(4 * i, 4).Clear();
        Invalidate();
    }

    void Invalidate()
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
        vertices ??= SKVertices.CreateCopy(SKVertexMode.Triangles, positions, texels, colors, indices);
        on.Canvas.DrawVertices(vertices, SKBlendMode.Modulate, on.Paint(SKColors.White, sheet.ShaderFor(on.Scale)));
    }

    // Without a graphics card, triangles take twenty times as long as pictures.
    void DrawEach(Painter on)
    {
        for (var i = 0; i < positions.Length; i += 4)
        {
            if (positions[i] == positions[i + 2])
                continue;
            var from = texels[i];
            var to = texels[i + 2];
            var across = positions[i + 1] - positions[i];
            var down = positions[i + 3] - positions[i];
            var width = to.X - from.X;
            var height = to.Y - from.Y;
            on.Canvas.Save();
            on.Canvas.Concat(
                new SKMatrix(
                    across.X / width,
                    down.X / height,
                    positions[i].X,
                    across.Y / width,
                    down.Y / height,
                    positions[i].Y,
                    0,
                    0,
                    1
                )
            );
            var piece = new SKRect(
                Math.Min(from.X, to.X),
                Math.Min(from.Y, to.Y),
                Math.Max(from.X, to.X),
                Math.Max(from.Y, to.Y)
            );
            var place = piece;
            place.Offset(-from.X, -from.Y);
            on.Region(sheet, piece, place, colors[i].Alpha / 255f, antialias: false);
            on.Canvas.Restore();
        }
    }

    public void Dispose() => vertices?.Dispose();
}
