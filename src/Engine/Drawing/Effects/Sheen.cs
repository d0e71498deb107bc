namespace Engine.Drawing.Effects;

/// <summary>A band of light that sweeps over a node and its children, masked to what they draw.</summary>
public class Sheen(SKColor color) : DrawScope
{
    const float Slant = -.35f;

    readonly SKPaint light = new()
    {
        BlendMode = SKBlendMode.SrcATop,
        Shader = SKShader.CreateLinearGradient(
            default,
            new(1, 0),
            [color.WithAlpha(0), color, color.WithAlpha(0)],
            SKShaderTileMode.Clamp
        ),
    };

    /// <summary>The band's position, from 0 to 1. At both ends it is invisible and costs nothing.</summary>
    public float Progress { get; set; }

    /// <summary>The band's width as a share of the node's.</summary>
    public float Width { get; init; } = .4f;

    protected internal override void Draw(Painter on, SKRect r, Stage.Content content)
    {
        if (Progress is <= 0 or >= 1)
        {
            content.Draw();
            return;
        }
        on.SaveLayer(r);
        content.Draw();
        var canvas = on.Canvas;
        var lean = -Slant * r.Height;
        var width = Width * r.Width;
        canvas.Translate(r.Left - width - lean / 2 + Progress * (r.Width + width + lean), r.MidY);
        canvas.Skew(Slant, 0);
        canvas.Scale(width, r.Height);
        canvas.DrawRect(SKRect.Create(0, -.5f, 1, 1), light);
    }
}
