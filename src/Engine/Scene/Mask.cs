namespace Engine.Scene;

/// <summary>The node and its children are neither seen nor touched outside its rectangle.</summary>
public sealed class Mask(float radius = 0) : Scope
{
    readonly SKRoundRect round = new();
    readonly SKPaint across = new() { BlendMode = SKBlendMode.DstIn };
readonly SKPaint down = new() { BlendMode = SKBlendMode.DstIn };
    SKRect faded;

    public float Radius { get; set; } = radius;
    /// <summary>How many units the edges take to fade away: left and right, top and bottom.</summary>
    public Vector2 Soft { get; init; }

    protected internal override bool Cuts => true;

    protected internal override void Open(Painter on, SKRect r)
    {
        if (Radius > 0)
        {
            round.SetRect(r, Radius, Radius);
            on.Canvas.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
        }
        else on.Canvas.ClipRect(r, SKClipOperation.Intersect, antialias: true);
        if (Soft != Vector2.Zero) on.Canvas.SaveLayer(r, null);
    }

    protected internal override void Close(Painter on, SKRect r)
    {
        if (Soft == Vector2.Zero) return;
        if (faded != r)
        {
            faded = r;
            Fade(across, new(r.Left, 0), new(r.Right, 0), Soft.X / r.Width);
            Fade(down, new(0, r.Top), new(0, r.Bottom), Soft.Y / r.Height);
        }
        if (Soft.X > 0) on.Canvas.DrawRect(r, across);
        if (Soft.Y > 0) on.Canvas.DrawRect(r, down);
        on.Canvas.Restore();
    }

    static void Fade(SKPaint paint, SKPoint from, SKPoint to, float part)
    {
        var seen = SKColors.White;
var gone = SKColors.White.WithAlpha(0);
        part = Math.Clamp(part, 0, .5f);
        paint.Shader?.Dispose();
        paint.Shader = SKShader.CreateLinearGradient(from, to, [gone, seen, seen, gone], [0, part, 1 - part, 1], SKShaderTileMode.Clamp);
    }
}
