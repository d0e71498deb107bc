namespace Engine.Scene;

/// <summary>Clips the drawing and the pointer input of a node and its descendants to the node's rectangle.</summary>
public sealed class Mask(float radius = 0) : DrawScope
{
    readonly SKRoundRect round = new();
    readonly SKPaint horizontalFade = new() { BlendMode = SKBlendMode.DstIn };
    readonly SKPaint verticalFade = new() { BlendMode = SKBlendMode.DstIn };
    (SKRect, Vector2) fadedFor;

    public float Radius { get; set; } = radius;

    /// <summary>
    /// The width of the edge fade in canvas units: X at the sides, Y at the top and bottom. Each faded edge
    /// costs an offscreen layer of its size.
    /// </summary>
    public Vector2 Softness { get; set; }

    protected internal override bool ClipsPointer => true;

    protected internal override void Draw(Painter on, SKRect r, Stage.Content content)
    {
        if (Radius > 0)
        {
            round.SetRect(r, Radius, Radius);
            on.Canvas.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
        }
        else
            on.Canvas.ClipRect(r, SKClipOperation.Intersect, antialias: Softness == Vector2.Zero);
        if (Softness == Vector2.Zero)
            content.Draw();
        else
            DrawSoftly(on.Canvas, r, content);
    }

    // Only the edges go through layers: one layer for everything would cost more than all that it holds.
    void DrawSoftly(Canvas canvas, SKRect r, Stage.Content content)
    {
        if (fadedFor != (r, Softness))
        {
            fadedFor = (r, Softness);
            SetGradient(horizontalFade, new(r.Left, 0), new(r.Right, 0), Softness.X / r.Width);
            SetGradient(verticalFade, new(0, r.Top), new(0, r.Bottom), Softness.Y / r.Height);
        }
        var edge = Vector2.Min(Softness, new Vector2(r.Width, r.Height) / 2);
        var middle = SKRect.Inflate(r, -edge.X, -edge.Y);
        DrawPart(middle, fades: false);
        DrawPart(r with { Bottom = middle.Top }, fades: true);
        DrawPart(r with { Top = middle.Bottom }, fades: true);
        DrawPart(middle with { Left = r.Left, Right = middle.Left }, fades: true);
        DrawPart(middle with { Left = middle.Right, Right = r.Right }, fades: true);

        void DrawPart(SKRect part, bool fades)
        {
            if (part.Width <= 0 || part.Height <= 0 || !canvas.Needs(part))
                return;
            var depth = canvas.SaveCount;
            canvas.Save();
            canvas.ClipRect(part);
            if (fades)
                canvas.SaveLayer(part);
            content.Draw();
            if (fades && edge.X > 0)
                canvas.DrawPaint(horizontalFade);
            if (fades && edge.Y > 0)
                canvas.DrawPaint(verticalFade);
            canvas.RestoreToCount(depth);
        }
    }

    static void SetGradient(SKPaint paint, SKPoint from, SKPoint to, float fraction)
    {
        var opaque = SKColors.White;
        var clear = SKColors.White.WithAlpha(0);
        fraction = Math.Clamp(fraction, 0, .5f);
        paint.Shader?.Dispose();
        paint.Shader = SKShader.CreateLinearGradient(
            from,
            to,
            [clear, opaque, opaque, clear],
            [0, fraction, 1 - fraction, 1],
            SKShaderTileMode.Clamp
        );
    }
}
