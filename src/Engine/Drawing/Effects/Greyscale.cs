/*
 * Raises the painter's grey level while the content draws, then puts the inherited level back so
 * that siblings are unaffected. Filter builds the matching colour matrix.
 */
namespace Engine.Drawing.Effects;

/// <summary>Desaturates a node and its children.</summary>
public class Greyscale(float amount = 1) : DrawScope
{
    /// <summary>From 0 (full colour) to 1 (grey).</summary>
    public float Amount { get; set; } = amount;

    protected internal override void Draw(Painter on, SKRect r, Stage.Content content)
    {
        var inherited = on.Grey;
        // The remaining colour multiplies: .5 inside .5 leaves a quarter, so the level is .75.
        on.Grey = 1 - (1 - inherited) * (1 - Amount);
        content.Draw();
        on.Grey = inherited;
    }

    /// <summary>A filter that desaturates by <paramref name="amount"/> after applying another.</summary>
    internal static SKColorFilter Filter(float amount, SKColorFilter? first)
    {
        // The weights add up to 1, so greys and white keep their brightness. An amount of 0 gives
        // the identity matrix, 1 three equal colour rows.
        var red = .213f * amount;
        var green = .715f * amount;
        var blue = .072f * amount;
        var own = 1 - amount;
        // csharpier-ignore
        float[] matrix =
        [
            red + own, green,       blue,       0, 0,
            red,       green + own, blue,       0, 0,
            red,       green,       blue + own, 0, 0,
            0,         0,           0,          1, 0,
        ];
        var grey = SKColorFilter.CreateColorMatrix(matrix);
        return first == null ? grey : SKColorFilter.CreateCompose(grey, first);
    }
}
