namespace Engine.Look;

/// <summary>The fill and text colour of a button. A screen has at most one <see cref="Primary"/> button.</summary>
public sealed class ButtonStyle
{
    public static readonly ButtonStyle Primary = new(Theme.Honey);
    public static readonly ButtonStyle Secondary = new(Theme.Lake);
    public static readonly ButtonStyle Danger = new(Theme.Coral);
    public static readonly ButtonStyle Success = new(Theme.Leaf);
    public static readonly ButtonStyle Disabled = new(Theme.Grey);

    /// <summary>White with dark content, for icon buttons and knobs.</summary>
    public static readonly ButtonStyle Plain = new(
        Theme.Ink,
        DropShadow.IconButton,
        new SurfaceLayer(0, 8, Theme.PorcelainEdge) { IsEdge = true },
        new SurfaceLayer(0, 0, SKColors.White, new(0xfff8edda))
    );

    /// <summary>Translucent, for a way out on a dimmed page that must not draw the eye.</summary>
    public static readonly ButtonStyle Quiet = new(
        Theme.Porcelain,
        shadow: null,
        new SurfaceLayer(0, 0, Theme.Porcelain.WithAlpha(48))
    );

    readonly SurfaceLayer[] layers;
    readonly DropShadow? shadow;

    ButtonStyle(SKColor textColor, DropShadow? shadow, params SurfaceLayer[] layers)
    {
        TextColor = textColor;
        this.shadow = shadow;
        this.layers = layers;
    }

    ButtonStyle(SKColor color)
    {
        var light = color.Green > 0x90;
        TextColor = light ? Theme.Ink : Theme.Porcelain;
        shadow = DropShadow.Button;
        var edge = Theme.Mix(color, light ? new(0xff9a3a10) : Theme.Ink, .5f);
        var top = Theme.Mix(color, light ? new(0xffe07a20) : Theme.Ink, .3f);
        var bottom = Theme.Mix(color, SKColors.White, .25f);
        layers =
        [
            new(0, 12, edge) { IsEdge = true },
            new(0, 0, SKColors.White, new(0xfffbefdb)),
            new(8, 0, top, color, bottom),
        ];
    }

    public SKColor TextColor { get; }

    public SurfaceStyle Raised(float? radius = null) => new(radius, layers) { Shadow = shadow };

    /// <summary>The same without a shadow, for disabled buttons and knobs.</summary>
    public SurfaceStyle Flat(float? radius = null) => new(radius, layers);
}
