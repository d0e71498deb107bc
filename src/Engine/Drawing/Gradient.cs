namespace Engine.Drawing;

/// <summary>Colours that run over whatever is filled with them. One serves any number of widgets.</summary>
public sealed class Gradient
{
    readonly SKShader unit;

    Gradient(SKPoint to, SKColor[] colors) => unit = SKShader.CreateLinearGradient(default, to, colors, SKShaderTileMode.Clamp);

    public static Gradient Down(params SKColor[] colors) => new(new(0, 1), colors);
    public static Gradient Across(params SKColor[] colors) => new(new(1, 0), colors);

    /// <summary>For a box of the size 1, which the painter then stretches.</summary>
    internal SKShader Unit => unit;
    internal SKShader Over(SKRect r) => unit.WithLocalMatrix(SKMatrix.CreateScaleTranslation(r.Width, r.Height, r.Left, r.Top));
}
