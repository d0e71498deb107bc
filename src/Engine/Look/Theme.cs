/*
 * Keeps the look's shared values as fixed data: colours are read-only fields, since a struct
 * cannot be a constant, while sizes are constants and so are compiled into the code that uses
 * them. Mix and Faded derive further colours from these by returning new values, so the palette
 * itself stays unchanged.
 */
namespace Engine.Look;

/// <summary>The game's colours, font sizes and spacing.</summary>
public static class Theme
{
    // Text on panels
    public static readonly SKColor Ink = new(0xff1f3a44);
    public static readonly SKColor InkSoft = new(0xff55696d);
    /// <summary>
    /// Given as red, green and blue, which makes it fully opaque; the hexadecimal colours carry
    /// their alpha in the first byte.
    /// </summary>
    public static readonly SKColor Link = new(132, 68, 20);
    public static readonly SKColor LinkPressed = new(98, 47, 16);

    // Panels: face, lower edge and inset areas
    public static readonly SKColor Porcelain = new(0xfffff9ee);
    public static readonly SKColor PorcelainEdge = new(0xffcdbfa6);
    public static readonly SKColor Bisque = new(0xfff3e7d3);

    // Accents: main action, other actions, alerts, disabled, success
    public static readonly SKColor Honey = new(0xffffc65c);
    public static readonly SKColor Lake = new(0xff2f6f82);
    public static readonly SKColor Coral = new(0xffc24345);
    public static readonly SKColor Grey = new(0xff7f9094);
    public static readonly SKColor Leaf = new(0xff2f6c4d);
    public static readonly SKColor LeafPale = new(0xffd9ebdd);
    public static readonly SKColor HoneyPale = new(0xffffe6ae);
    public static readonly SKColor Blossom = new(0xffe0708c);

    // The classic board's water, where a dialog shows pieces
    public static readonly SKColor Water = new(0xff325562);

    // Behind dialogs and on pages
    public static readonly SKColor Scrim = new(0xa80c1e28);
    /// <summary>
    /// The same tint as Scrim with a higher alpha, 199 instead of 168 out of 255, so less shows
    /// through.
    /// </summary>
    public static readonly SKColor DarkScrim = new(0xc70c1e28);
    public static readonly SKColor PagePlate = new(0x73102630);
    public static readonly SKColor PageBottom = new(0xff2c5060);
    public static readonly SKColor HardPageBottom = new(0xff3b2737);
    public static readonly SKColor Shadow = new(0xff0a1a24);

    // Font sizes
    public const float RecordFont = 196;
    public const float ScoreFont = 136;
    public const float HeadlineFont = 92;
    public const float PageTitleFont = 76;
    public const float TitleFont = 64;
    public const float ButtonFont = 48;
    public const float RowFont = 44;
    public const float BodyFont = 38;
    public const float CaptionFont = 32;
    public const float BadgeFont = 28;
    public const float MinFont = 26;

    // Spacing
    public const float GapSmall = 16;
    public const float Gap = 24;
    public const float GapLarge = 48;
    public const float Margin = 40;
    public const float TouchSize = 96;

    /// <summary>
    /// Moves each channel from a towards b by t and cuts off the fraction: Porcelain and Bisque at
    /// 0.5 give (249, 240, 224). Alpha comes from a alone. Keep t within 0 to 1, or a channel may
    /// leave the range of a byte.
    /// </summary>
    public static SKColor Mix(SKColor a, SKColor b, float t) =>
        new(
            (byte)(a.Red + (b.Red - a.Red) * t),
            (byte)(a.Green + (b.Green - a.Green) * t),
            (byte)(a.Blue + (b.Blue - a.Blue) * t),
            a.Alpha
        );

    /// <summary>
    /// Scales the alpha that the colour already has instead of replacing it: Scrim at 0.5 goes from
    /// 168 to 84. Keep the factor within 0 to 1.
    /// </summary>
    public static SKColor Faded(this SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));
}
