/*
 * Open starts a layer for the node's content, and Close cuts the noise mask out of it and restores
 * the canvas. Both test the same amount, so it must not cross 0 between them, or layer and restore
 * no longer pair up.
 */
namespace Engine.Drawing;

/// <summary>Lets all that a node shows go to pieces, in flakes with soft edges.</summary>
public sealed class Dissolve : Scope
{
    const int Side = 256;
    const float Flake = 1 / 24f;
const float Soft = .12f;
const float Least = .2f;
const float Most = .88f;      // between these two lie all values of the noise

    /// <summary>
    /// Built on first use and shared. The matrix copies red to all three colours and sets alpha to
    /// 1, leaving opaque grey noise.
    /// </summary>
    static readonly Lazy<SKShader> noise = new(static () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side));
        using var paint = new SKPaint
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(Flake, Flake, 3, 1, new SKSizeI(Side, Side)),
            ColorFilter = SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1]),
        };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot().ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    });

    readonly SKPaint rest = new() { BlendMode = SKBlendMode.DstIn };
    float amount;

    /// <summary>What is gone, from 0 to 1.</summary>
    public float Amount
    {
        get => amount;
        set
        {
            if (amount == value) return;
            amount = value;
            // Alpha becomes (noise - gone) / Soft. At 0, gone is .08, so even noise of .2 stays
            // solid; at 1 it is .88, so nothing remains.
            var gone = float.Lerp(Least - Soft, Most, value);
            rest.ColorFilter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1 / Soft, 0, 0, 0, -gone / Soft]);
        }
    }

    protected internal override void Open(Painter on, SKRect r)
    {
        if (amount > 0) on.Layer(r);
    }

    protected internal override void Close(Painter on, SKRect r)
    {
        if (amount <= 0) return;
        rest.Shader ??= noise.Value;
        on.Canvas.DrawPaint(rest);
        on.Canvas.Restore();
    }
}
