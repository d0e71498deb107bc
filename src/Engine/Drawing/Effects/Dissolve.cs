namespace Engine.Drawing.Effects;

/// <summary>Lets all that a node shows go to pieces, in flakes with soft edges.</summary>
public sealed class Dissolve : DrawScope
{
    const int NoiseSize = 256;
    const float NoiseFrequency = 1 / 24f;
    const float EdgeSoftness = .12f;
    const float NoiseMin = .2f;
    const float NoiseMax = .88f; // between these two lie all values of the noise

    static readonly Lazy<SKShader> noise = new(static () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(NoiseSize, NoiseSize));
        using var paint = new SKPaint
        {
            Shader = SKShader.CreatePerlinNoiseFractalNoise(
                NoiseFrequency,
                NoiseFrequency,
                3,
                1,
                new SKSizeI(NoiseSize, NoiseSize)
            ),
            ColorFilter = SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1]),
        };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot().ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    });

    readonly SKPaint mask = new() { BlendMode = SKBlendMode.DstIn };
    float amount;

    /// <summary>What is gone, from 0 to 1.</summary>
    public float Amount
    {
        get => amount;
        set
        {
            if (amount == value)
                return;
            amount = value;
            var gone = float.Lerp(NoiseMin - EdgeSoftness, NoiseMax, value);
            mask.ColorFilter = SKColorFilter.CreateColorMatrix([
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                0,
                1 / EdgeSoftness,
                0,
                0,
                0,
                -gone / EdgeSoftness,
            ]);
        }
    }

    protected internal override void Open(Painter on, SKRect r)
    {
        if (amount > 0)
            on.SaveLayer(r);
    }

    protected internal override void Close(Painter on, SKRect r)
    {
        if (amount <= 0)
            return;
        mask.Shader ??= noise.Value;
        on.Canvas.DrawPaint(mask);
        on.Canvas.Restore();
    }
}
