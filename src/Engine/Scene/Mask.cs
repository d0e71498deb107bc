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
    /// The width of the edge fade in canvas units: X at the sides, Y at the top and bottom. It costs an offscreen
    /// layer.
    /// </summary>
    public Vector2 Softness { get; set; }

    protected internal override bool ClipsPointer => true;

    protected internal override void Open(Painter on, SKRect r)
    {
        if (Radius > 0)
        {
            round.SetRect(r, Radius, Radius);
            on.Canvas.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
        }
        else
            on.Canvas.ClipRect(r, SKClipOperation.Intersect, antialias: Softness == Vector2.Zero);
        if (Softness != Vector2.Zero)
            on.Canvas.SaveLayer(r);
    }

    protected internal override void Close(Painter on, SKRect r)
    {
        if (Softness == Vector2.Zero)
            return;
        if (fadedFor != (r, Softness))
        {
            fadedFor = (r, Softness);
            SetGradient(horizontalFade, new(r.Left, 0), new(r.Right, 0), Softness.X / r.Width);
            SetGradient(verticalFade, new(0, r.Top), new(0, r.Bottom), Softness.Y / r.Height);
        }

        // Only the edges are touched: a gradient over the whole layer would cost more than all that it holds.
        var edge = Vector2.Min(Softness, new Vector2(r.Width, r.Height) / 2);
        if (edge.X > 0)
        {
            on.Canvas.DrawRect(r with { Right = r.Left + edge.X }, horizontalFade);
            on.Canvas.DrawRect(r with { Left = r.Right - edge.X }, horizontalFade);
        }
        if (edge.Y > 0)
        {
            on.Canvas.DrawRect(r with { Bottom = r.Top + edge.Y }, verticalFade);
            on.Canvas.DrawRect(r with { Top = r.Bottom - edge.Y }, verticalFade);
        }
        on.Canvas.Restore();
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
