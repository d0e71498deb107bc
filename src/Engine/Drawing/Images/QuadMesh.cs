/*
 * Collects quads in flat arrays, four corners each, and draws them together. Set and Hide change
 * the arrays and drop the cached vertices and bounds, which Draw builds again when it next needs
 * them. A quad whose first and third corners coincide counts as hidden, as each one does until it
 * is set. Under the software renderer Draw goes quad by quad instead, as long as no quad was given
 * a colour other than white.
 */
namespace Engine.Drawing.Images;

/// <summary>
/// Quads textured from one sheet, drawn in one call and cached until one changes. Their edges are not antialiased, so
/// sprites need a soft or transparent border.
/// </summary>
sealed class QuadMesh(SpriteSheet sheet, int count) : IDisposable
{
    readonly SKPoint[] positions = new SKPoint[4 * count];
    readonly SKPoint[] texels = new SKPoint[4 * count];
    readonly SKColor[] colors = new SKColor[4 * count];
    readonly ushort[] indices = Indices(count);
    SKVertices? vertices;
    SKRect? bounds;
    bool colored;

    public SpriteSheet Sheet => sheet;

    static ushort[] Indices(int count)
    {
        ReadOnlySpan<int> twoTriangles = [0, 1, 2, 0, 2, 3];
        var corners = new ushort[6 * count];
        // Quad 1 gets 4, 5, 6, 4, 6, 7. An index is a ushort, which reaches corner 65535 and so
        // allows 16384 quads.
        for (var i = 0; i < corners.Length; i++)
            corners[i] = (ushort)(i / 6 * 4 + twoTriangles[i % 6]);
        return corners;
    }

    /// <summary>The corners map to the source's upper left, upper right, lower right and lower left.</summary>
    public void Set(int i, SKRect source, SKPoint first, SKPoint second, SKPoint third, SKPoint fourth, SKColor color)
    {
        i *= 4;
        positions[i] = first;
        positions[i + 1] = second;
        positions[i + 2] = third;
        positions[i + 3] = fourth;
        texels[i] = new(source.Left, source.Top);
        texels[i + 1] = new(source.Right, source.Top);
        texels[i + 2] = new(source.Right, source.Bottom);
        texels[i + 3] = new(source.Left, source.Bottom);
        colors.AsSpan(i, 4).Fill(color);
        // Alpha is left out of the test because DrawEach can apply it, whereas a colour needs the
        // vertices. Once set, the flag stays.
        colored |= color.WithAlpha(255) != SKColors.White;
        Invalidate();
    }

    public void Hide(int i)
    {
        // A quad that is hidden already leaves the cached vertices valid.
        if (positions[4 * i] == positions[4 * i + 2])
            return;
        positions.AsSpan(4 * i, 4).Clear();
        Invalidate();
    }

    void Invalidate()
    {
        vertices?.Dispose();
        vertices = null;
        bounds = null;
    }

    public void Draw(Painter on)
    {
        if (on.DensityOf(sheet) is not { } density)
            return;
        if (on.Software && !colored)
        {
            DrawEach(on);
            return;
        }
        vertices ??= SKVertices.CreateCopy(SKVertexMode.Triangles, positions, texels, colors, indices);
        on.Canvas.DrawVertices(vertices, bounds ??= Bounds(), on.Paint(SKColors.White, sheet.ShaderAt(density)));
    }

    SKRect Bounds()
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        for (var i = 0; i < positions.Length; i++)
        {
            var quad = i / 4 * 4;
            // The cleared corners of a hidden quad lie at the origin and would stretch the bounds
            // to it. If all are hidden, min stays above max and the result is empty.
            if (positions[quad] == positions[quad + 2])
                continue;
            min = Vector2.Min(min, positions[i]);
            max = Vector2.Max(max, positions[i]);
        }
        return min.X <= max.X ? new(min.X, min.Y, max.X, max.Y) : default;
    }

    // The software renderer takes twenty times as long for triangles as for images.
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
            // Negative for a flipped source, as width can be, so the matrix below mirrors by
            // itself. It is built from three corners, so the quad must be a parallelogram.
            var height = to.Y - from.Y;
            // csharpier-ignore
            var transform = new SKMatrix(
                across.X / width, down.X / height, positions[i].X,
                across.Y / width, down.Y / height, positions[i].Y,
                0, 0, 1);
            on.Canvas.Save();
            on.Canvas.Concat(transform);
            var source = new SKRect(
                Math.Min(from.X, to.X),
                Math.Min(from.Y, to.Y),
                Math.Max(from.X, to.X),
                Math.Max(from.Y, to.Y)
            );
            var target = source;
            // Puts the first corner's texel at the matrix's origin. For texels from 50 to 0 drawn
            // 100 wide, the target is -50..0 and the scale -2, which gives 0..100 mirrored.
            target.Offset(-from.X, -from.Y);
            on.Region(sheet, source, target, colors[i].Alpha / 255f, antialias: false);
            on.Canvas.Restore();
        }
    }

    public void Dispose() => vertices?.Dispose();
}
