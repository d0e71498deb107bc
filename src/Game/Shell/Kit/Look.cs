namespace Game.Shell.Kit;

/// <summary>The colours of the game and the sizes of its letters. Only the kit uses them; screens use the kit.</summary>
public static class Look
{
    public static readonly SKColor
        Ink = new(0xff1f3a44), InkSoft = new(0xff55696d),
        Porcelain = new(0xfffff9ee), PorcelainSide = new(0xffcdbfa6), Bisque = new(0xfff3e7d3),
        Honey = new(0xffffc65c), Lake = new(0xff2f6f82), Coral = new(0xffc24345), Grey = new(0xff7f9094),
        Leaf = new(0xff2f6c4d), LeafPale = new(0xffd9ebdd),
        Shade = new(0xa80c1e28), ResultShade = new(0xc70c1e28), OnPage = new(0x73102630),
        PageFoot = new(0xff2c5060), Shadow = new(0xff0a1a24);

    /// <summary>Heights of letters, from a record down to a badge.</summary>
    public const float Record = 196, Score = 136, Headline = 92, PageTitle = 76, Title = 64, Button = 48, RowText = 44, Body = 38, Caption = 32, Badge = 28, Smallest = 26;

    /// <summary>Everything sits on 8.</summary>
    public const float GapSmall = 16, Gap = 24, GapLarge = 48, Margin = 40, BoardMargin = 36, Touch = 96;

    public static SKColor Mix(SKColor a, SKColor b, float t) => new(
        (byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t), (byte)(a.Blue + (b.Blue - a.Blue) * t), a.Alpha);

    public static SKColor Clear(this SKColor color, float alpha) => color.WithAlpha((byte)(color.Alpha * alpha));
}
