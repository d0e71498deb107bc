namespace Engine.Drawing.Effects;

/// <summary>Dissolves a node and its children through a noise mask. It costs an offscreen layer while active.</summary>
public sealed class Dissolve : DrawScope
{
    const int NoiseSize = 256;
    const float NoiseFrequency = 1 / 24f;
    const float EdgeSoftness = .12f;

    // All values of the noise lie in this range.
    const float NoiseMin = .2f;
    const float NoiseMax = .88f;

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

    /// <summary>How much has dissolved, from 0 to 1.</summary>
    public float Amount
    {
        get => amount;
        set
        {
            if (amount == value)
                return;
            amount = value;
            var threshold = float.Lerp(NoiseMin - EdgeSoftness, NoiseMax, value);
            // The noise becomes alpha: transparent below the threshold, with a soft edge above it.
            // csharpier-ignore
            float[] matrix =
            [
                0, 0, 0, 0, 0,
                0, 0, 0, 0, 0,
                0, 0, 0, 0, 0,
                1 / EdgeSoftness, 0, 0, 0, -threshold / EdgeSoftness,
            ];
            mask.ColorFilter = SKColorFilter.CreateColorMatrix(matrix);
        }
    }

    protected internal override void Draw(Painter on, SKRect r, Stage.Content content)
    {
        if (amount <= 0)
        {
            content.Draw();
            return;
        }
        on.SaveLayer(r);
        content.Draw();
        mask.Shader ??= noise.Value;
        on.Canvas.DrawPaint(mask);
    }
}
