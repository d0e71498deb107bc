/*
 * Pairs a stack of coats with a letter colour that contrasts with it. Both constructors are
 * private, so the static glazes are the whole choice. Finish adds the glaze's drop to the coats,
 * Flat leaves it out, and both let the caller pick the radius.
 */
namespace Game.Shell.Kit;

/// <summary>What a button is filled with, and the letters that can be read on it.</summary>
public sealed class Glaze
{
    public static readonly Glaze Honey = new(Look.Honey);
public static readonly Glaze Lake = new(Look.Lake);
public static readonly Glaze Coral = new(Look.Coral);
public static readonly Glaze Leaf = new(Look.Leaf);
public static readonly Glaze Grey = new(Look.Grey);
    /// <summary>White porcelain with a picture in ink.</summary>
    public static readonly Glaze Plain = new(Look.Ink, Drop.Key, new Coat(0, 8, Look.PorcelainSide) { Side = true }, new Coat(0, 0, SKColors.White, new(0xfff8edda)));

    readonly Coat[] coats;
    readonly Drop drop;

    Glaze(SKColor letters, Drop drop, params Coat[] coats) {
Letters = letters;
this.drop = drop;
this.coats = coats;
}

    Glaze(SKColor color)
    {
        // Green alone decides: Honey's 0xc6 counts as light and takes ink letters, while Grey's
        // 0x90 only equals the limit and takes porcelain ones.
        var light = color.Green > 0x90;
        Letters = light ? Look.Ink : Look.Porcelain;
drop = Drop.Button;
        coats =
        [
            new(0, 12, Look.Mix(color, light ? new(0xff9a3a10) : Look.Ink, .5f)) { Side = true },
            new(0, 0, SKColors.White, new(0xfffbefdb)),
            new(8, 0, Look.Mix(color, light ? new(0xffe07a20) : Look.Ink, .3f), color, Look.Mix(color, SKColors.White, .25f)),
        ];
    }

    public SKColor Letters { get; }

    public Finish Finish(float? radius = null) => new(radius, coats) { Drop = drop };
    /// <summary>Disabled things lie flat.</summary>
    public Finish Flat(float? radius = null) => new(radius, coats);
}
