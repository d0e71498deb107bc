namespace Engine.Drawing;

/// <summary>Colours that run over whatever is filled with them. One serves any number of widgets.</summary>
public sealed class Gradient
{
    readonly SKShader unitShader;

    Gradient(SKPoint to, SKColor[] colors) =>
        unitShader = SKShader.CreateLinearGradient(default, to, colors, SKShaderTileMode.Clamp);

    public static Gradient Vertical(params SKColor[] colors) => new(new(0, 1), colors);

    public static Gradient Horizontal(params SKColor[] colors) => new(new(1, 0), colors);

    /// <summary>For a box of the size 1, which the painter then stretches.</summary>
    internal SKShader UnitShader => unitShader;

    internal SKShader ShaderFor(SKRect r) =>
        unitShader.WithLocalMatrix(SKMatrix.CreateScaleTranslation(r.Width, r.Height, r.Left, r.Top));
}
