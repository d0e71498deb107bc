using Engine.Drawing.Repainting;

namespace Engine.Drawing;

/// <summary>
/// The calls of <see cref="SKCanvas"/> that graphics use. Each also says what it paints and where, which is how the
/// window finds the changed part of a frame. A call that is added here must put all its arguments into its fingerprint.
/// </summary>
public sealed class Canvas
{
    readonly Stack<CanvasState> saved = [];
    readonly SKRegion rows = new();
    CanvasState state;
    SKCanvas? target;
    Damage? damage;
    DamageTracker? tracker;

    internal int SaveCount => saved.Count;
    internal bool IsUpright => state.Transform is { M12: 0, M21: 0 };

    /// <summary>Calls go to the target, as far as they touch the damage, or else to the tracker.</summary>
    internal void Begin(SKSizeI size, SKCanvas? target, Damage? damage, DamageTracker? tracker)
    {
        this.target = target;
        this.damage = damage;
        this.tracker = tracker;
        saved.Clear();
        state = new(Matrix3x2.Identity, SKRect.Create(size), default);
    }

    /// <summary>False if whatever is drawn within the bounds would be clipped away or miss the damage.</summary>
    internal bool Needs(SKRect bounds) =>
        state.PixelsOf(bounds) is { IsEmpty: false } pixels && damage?.Touches(pixels) != false;

    public void Save()
    {
        saved.Push(state);
        target?.Save();
    }

    /// <summary>Draws into an offscreen layer until the canvas is restored, which is slow.</summary>
    public void SaveLayer(SKRect bounds)
    {
        saved.Push(state);
        target?.SaveLayer(bounds, null);
        state = state.Clipped(Fingerprint.Of(bounds), bounds, SKClipOperation.Intersect);
        tracker?.Add(state.ClipsAndLayers, state.Clip);
    }

    public void Restore()
    {
        state = saved.Pop();
        target?.Restore();
    }

    internal void RestoreToCount(int count)
    {
        while (saved.Count > count)
            Restore();
    }

    internal void SetMatrix(in SKMatrix matrix)
    {
        state = state with { Transform = Affine(matrix) };
        target?.SetMatrix(matrix);
    }

    public void Concat(in SKMatrix matrix)
    {
        state = state.After(Affine(matrix));
        target?.Concat(matrix);
    }

    public void Translate(float x, float y) => Concat(SKMatrix.CreateTranslation(x, y));

    public void Scale(float x, float y) => Concat(SKMatrix.CreateScale(x, y));

    public void Skew(float x, float y) => Concat(SKMatrix.CreateSkew(x, y));

    static Matrix3x2 Affine(in SKMatrix m) => new(m.ScaleX, m.SkewY, m.SkewX, m.ScaleY, m.TransX, m.TransY);

    public void ClipRect(SKRect r, SKClipOperation operation = SKClipOperation.Intersect, bool antialias = false)
    {
        state = state.Clipped(Fingerprint.Of(r).With(antialias), r, operation);
        target?.ClipRect(r, operation, antialias);
    }

    public void ClipRoundRect(SKRoundRect round, SKClipOperation operation, bool antialias)
    {
        var shape = Fingerprint.Of(round.Rect).With(antialias);
        for (var corner = SKRoundRectCorner.UpperLeft; corner <= SKRoundRectCorner.LowerLeft; corner++)
            shape = shape.With(round.GetRadii(corner));
        state = state.Clipped(shape, round.Rect, operation);
        target?.ClipRoundRect(round, operation, antialias);
    }

    public void ClipPath(SKPath path, SKClipOperation operation, bool antialias)
    {
        state = state.Clipped(Fingerprint.Of(path.Bounds).With(antialias).With(path), BoundsOf(path), operation);
        target?.ClipPath(path, operation, antialias);
    }

    /// <summary>
    /// Spares the pixels outside the damage until the canvas is restored. Only for what a clip cannot alter: shapes
    /// without antialiasing, and images that are copied pixel for pixel.
    /// </summary>
    internal void SaveClippedToDamage()
    {
        Save();
        if (damage != null)
            target!.ClipRegion(damage.Region);
    }

    public void DrawPaint(SKPaint paint) => Paints(Fingerprint.Of(Everywhere), Everywhere, paint)?.DrawPaint(paint);

    public void DrawRect(SKRect r, SKPaint paint) => Paints(Fingerprint.Of(r), r, paint)?.DrawRect(r, paint);

    public void DrawRoundRect(SKRect r, float radiusX, float radiusY, SKPaint paint)
    {
        if (Paints(Fingerprint.Of(r).With(radiusX, radiusY), r, paint) is not { } canvas)
            return;
        SaveClippedToDamagedRows(r, radiusY + paint.StrokeWidth);
        canvas.DrawRoundRect(r, radiusX, radiusY, paint);
        canvas.Restore();
    }

    public void DrawOval(SKRect r, SKPaint paint) => Paints(Fingerprint.Of(r), r, paint)?.DrawOval(r, paint);

    public void DrawCircle(float x, float y, float radius, SKPaint paint) =>
        DrawOval(new(x - radius, y - radius, x + radius, y + radius), paint);

    public void DrawArc(SKRect r, float start, float sweep, bool useCenter, SKPaint paint) =>
        Paints(Fingerprint.Of(r).With(start, sweep).With(useCenter), r, paint)
            ?.DrawArc(r, start, sweep, useCenter, paint);

    public void DrawLine(SKPoint from, SKPoint to, SKPaint paint)
    {
        var width = paint.StrokeWidth; // a line is stroked whatever the paint's style
        var bounds = SKRect.Inflate(new SKRect(from.X, from.Y, to.X, to.Y).Standardized, width, width);
        Paints(Fingerprint.Of(bounds).With(from).With(to).With((int)paint.StrokeCap), bounds, paint)
            ?.DrawLine(from, to, paint);
    }

    public void DrawPath(SKPath path, SKPaint paint) =>
        Paints(Fingerprint.Of(path.Bounds).With(path), BoundsOf(path), paint)?.DrawPath(path, paint);

    public void DrawText(SKTextBlob text, float x, float y, SKPaint paint)
    {
        var bounds = text.Bounds;
        bounds.Offset(x, y);
        Paints(Fingerprint.Of(bounds).WithIdentity(text), bounds, paint)?.DrawText(text, x, y, paint);
    }

    public void DrawImage(SKImage image, SKRect r, SKSamplingOptions sampling, SKPaint paint) =>
        DrawImage(image, SKRect.Create(image.Width, image.Height), r, sampling, paint);

    public void DrawImage(SKImage image, SKRect source, SKRect r, SKSamplingOptions sampling, SKPaint paint) =>
        Paints(
            Fingerprint.Of(r).With(source).With((int)sampling.Filter, (int)sampling.Mipmap).WithIdentity(image),
            r,
            paint
        )
            ?.DrawImage(image, source, r, sampling, paint);

    public void DrawImageNinePatch(SKImage image, SKRectI center, SKRect r, SKFilterMode filter, SKPaint paint)
    {
        if (Paints(Fingerprint.Of(r).With(center).With((int)filter).WithIdentity(image), r, paint) is not { } canvas)
            return;
        SaveClippedToDamagedRows(r, cornerHeight: 0);
        canvas.DrawImageNinePatch(image, center, r, filter, paint);
        canvas.Restore();
    }

    /// <summary>Draws triangles that lie within the bounds; their colours multiply the paint's.</summary>
    internal void DrawVertices(SKVertices vertices, SKRect bounds, SKPaint paint) =>
        Paints(Fingerprint.Of(bounds).WithIdentity(vertices), bounds, paint)
            ?.DrawVertices(vertices, SKBlendMode.Modulate, paint);

    /// <summary>Draws tinted parts of an image. Each counts by itself, so a few sparks damage only a few tiles.</summary>
    internal void DrawAtlas(
        SKImage image,
        SKRect[] sources,
        SKRotationScaleMatrix[] transforms,
        SKColor[] colors,
        SKPaint paint
    )
    {
        for (var i = 0; tracker != null && i < transforms.Length; i++)
        {
            if (transforms[i] is { SCos: 0, SSin: 0 })
                continue;
            Save();
            Concat(transforms[i].ToMatrix());
            Paints(
                Fingerprint.Of(sources[i]).With(colors[i]).WithIdentity(image),
                SKRect.Create(sources[i].Size),
                paint
            );
            Restore();
        }
        target?.DrawAtlas(image, sources, transforms, colors, SKBlendMode.Modulate, Painter.Sampling, paint);
    }

    // Between its corners every row of an upright box is drawn by itself, so a cut there alters none of the others.
    void SaveClippedToDamagedRows(SKRect box, float cornerHeight)
    {
        const int Margin = 4;
        target!.Save();
        if (damage == null || !IsUpright || box.Height <= 2 * cornerHeight)
            return;
        var (top, bottom) = damage.RowsWithin(state.PixelsOf(box));
        var straight = state.PixelsOf(SKRect.Inflate(box, 0, -cornerHeight));
        bool CanCut(int row) => row > straight.Top + Margin && row < straight.Bottom - Margin;
        top = CanCut(top - Margin) ? top - Margin : 0;
        bottom = CanCut(bottom + Margin) ? bottom + Margin : damage.Size.Height;
        rows.SetRect(new(0, top, damage.Size.Width, bottom));
        target.ClipRegion(rows);
    }

    static SKRect Everywhere => Viewport.ToSkia(Rect.Unbounded);

    static SKRect BoundsOf(SKPath path) =>
        path.FillType is SKPathFillType.Winding or SKPathFillType.EvenOdd ? path.Bounds : Everywhere;

    /// <summary>Tracks a call, and returns the canvas on which to make it if it has to be made.</summary>
    SKCanvas? Paints(Fingerprint shape, SKRect bounds, SKPaint paint)
    {
        if (damage == null && tracker == null)
            return target;
        if (paint.Style != SKPaintStyle.Fill)
        {
            var reach = paint.StrokeWidth * Math.Max(1, paint.StrokeMiter / 2);
            bounds = SKRect.Inflate(bounds.Standardized, reach, reach);
        }
        if (paint.MaskFilter != null || paint.ImageFilter != null || paint.PathEffect != null)
        {
            bounds = Everywhere; // a blur or an effect can reach anywhere
            shape = shape.WithIdentity(paint.MaskFilter).WithIdentity(paint.ImageFilter).WithIdentity(paint.PathEffect);
        }
        var pixels = state.PixelsOf(bounds);
        if (pixels.IsEmpty)
            return null;
        tracker?.Add(state.FingerprintOf(shape.With(paint)), pixels);
        return damage?.Touches(pixels) == true ? target : null;
    }
}
