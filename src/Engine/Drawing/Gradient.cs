namespace Engine.Drawing;

/// <summary>A linear gradient that stretches over whatever it fills. It is immutable and can be shared.</summary>
public sealed class Gradient
{
    readonly SKShader unitShader;

    Gradient(SKPoint to, SKColor[] colors) =>
        unitShader = SKShader.CreateLinearGradient(default, to, colors, SKShaderTileMode.Clamp);

    /// <summary>Evenly spaced colours from top to bottom.</summary>
    public static Gradient Vertical(params SKColor[] colors) => new(new(0, 1), colors);

    /// <summary>Evenly spaced colours from left to right.</summary>
    public static Gradient Horizontal(params SKColor[] colors) => new(new(1, 0), colors);

    /// <summary>The shader for a 1 x 1 box, which the painter stretches.</summary>
    internal SKShader UnitShader => unitShader;

    /// <summary>A new shader stretched over the rectangle; the caller disposes it.</summary>
    internal SKShader ShaderFor(SKRect r) =>
        unitShader.WithLocalMatrix(SKMatrix.CreateScaleTranslation(r.Width, r.Height, r.Left, r.Top));
}
