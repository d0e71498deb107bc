/*
 * Pairs a stack of surface layers and a drop shadow with a text colour that stands out on them.
 * The coloured styles derive all their shades from one colour, while Plain lists its layers
 * itself. Buttons get their look through Raised or Flat, which share the same layers and differ
 * only in the shadow.
 */
namespace Game.Shell.Kit;

/// <summary>What a button is filled with, and the letters that can be read on it.</summary>
public sealed class ButtonStyle
{
    public static readonly ButtonStyle Primary = new(Theme.Honey);
    public static readonly ButtonStyle Secondary = new(Theme.Lake);
    public static readonly ButtonStyle Danger = new(Theme.Coral);
    public static readonly ButtonStyle Success = new(Theme.Leaf);
    public static readonly ButtonStyle Disabled = new(Theme.Grey);

    /// <summary>White porcelain with a picture in ink.</summary>
    public static readonly ButtonStyle Plain = new(
        Theme.Ink,
        DropShadow.IconButton,
        new SurfaceLayer(0, 8, Theme.PorcelainEdge) { IsEdge = true },
        new SurfaceLayer(0, 0, SKColors.White, new(0xfff8edda))
    );

    readonly SurfaceLayer[] layers;
    readonly DropShadow shadow;

    ButtonStyle(SKColor letters, DropShadow drop, params SurfaceLayer[] coats)
    {
        TextColor = letters;
        this.shadow = drop;
        this.layers = coats;
    }

    ButtonStyle(SKColor color)
    {
        // The green channel alone decides: at 0x91 or more the letters are ink and the shades lean
        // to warm orange and brown, while at 0x90 or less the letters are porcelain and the shades
        // lean to ink.
        var light = color.Green > 0x90;
        TextColor = light ? Theme.Ink : Theme.Porcelain;
        shadow = DropShadow.Button;
        layers =
        [
            new(0, 12, Theme.Mix(color, light ? new(0xff9a3a10) : Theme.Ink, .5f)) { IsEdge = true },
            new(0, 0, SKColors.White, new(0xfffbefdb)),
            new(
                8,
                0,
                Theme.Mix(color, light ? new(0xffe07a20) : Theme.Ink, .3f),
                color,
                Theme.Mix(color, SKColors.White, .25f)
            ),
        ];
    }

    public SKColor TextColor { get; }

    /// <summary>
    /// A null radius is handed on as it is, so the choice of corner is left to SurfaceStyle.
    /// </summary>
    public SurfaceStyle Raised(float? radius = null) => new(radius, layers) { Shadow = shadow };

    /// <summary>Disabled things lie flat.</summary>
    public SurfaceStyle Flat(float? radius = null) => new(radius, layers);
}
