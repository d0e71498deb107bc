namespace Engine.Drawing;

/// <summary>
/// A picture that sprites are cut from. It never changes and may be shared by many games. Large windows see a finer one when there is one;
/// each is read when it is first needed.
/// </summary>
public sealed class SpriteSheet
{
    readonly Lazy<SKImage>[] byDensity;
    readonly Lazy<SKShader>[] shaders;

    /// <summary>The first has a pixel for each unit of the canvas, the second two, and so on.</summary>
    public SpriteSheet(params Func<SKImage>[] byDensity)
    {
        this.byDensity = [.. byDensity.Select(read => new Lazy<SKImage>(read))];
        shaders =
        [
            .. this.byDensity.Select(
                (image, i) =>
                    new Lazy<SKShader>(() =>
                        image.Value.ToShader(
                            SKShaderTileMode.Clamp,
                            SKShaderTileMode.Clamp,
                            Painter.Sampling,
                            SKMatrix.CreateScale(1f / (i + 1), 1f / (i + 1))
                        )
                    )
            ),
        ];
    }

    public SpriteSheet(SKImage picture)
        : this(() => picture) { }

    /// <summary>How many pixels a unit should have when the canvas is drawn at this scale. A little blur is cheaper than four times the memory.</summary>
    public int DensityFor(float scale) => Math.Clamp((int)MathF.Ceiling(scale - .25f), 1, byDensity.Length);

    /// <summary>Reads the picture on another thread, for those who know that it will be wanted.</summary>
    public void Preload(float scale) => Task.Run(() => ImageAt(DensityFor(scale)));

    internal static SKRect InPixels(SKRect units, int density) =>
        new(units.Left * density, units.Top * density, units.Right * density, units.Bottom * density);

    public SKImage ImageAt(int density) => byDensity[density - 1].Value;

    /// <summary>The same, measured in units whatever its density.</summary>
    internal SKShader ShaderFor(float scale) => shaders[DensityFor(scale) - 1].Value;
}
