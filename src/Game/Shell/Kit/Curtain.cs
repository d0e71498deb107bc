namespace Game.Shell.Kit;

/// <summary>An opaque scrim, for what is shown without a panel and would else stand on the page's texts.</summary>
public class Curtain : Box
{
    static readonly Gradient dusk = Gradient.Vertical(new(0xff1c2c42), new(0xff1c3e4c), new(0xff10252f));

    public Curtain()
        : base(SKColors.White)
    {
        Anchor = Anchor.Fill;
        Gradient = dusk;
    }
}
