/*
 * Stacks its children in a padded column and draws a slab as its own picture; Slab is public, so
 * other code can get the same finish at another radius.
 */
namespace Game.Shell.Kit;

/// <summary>A porcelain slab that grows with what stands on it.</summary>
public class Panel : Column
{
    readonly Finish finish;

    public Panel(float radius = 64, float gap = Look.Gap, float padding = Look.GapLarge) : base(gap, new(padding))
    {
        finish = Slab(radius);
        Solid = true;
    }

    /// <summary>
    /// Two neighbouring lines sit 16 apart, any other pair by the panel's gap.
    /// </summary>
    protected override float Between(Node upper, Node lower) => upper is Line && lower is Line ? Look.GapSmall : Gap;

    public static Finish Slab(float radius) => new(radius, new Coat(0, 12, Look.PorcelainSide) { Side = true }, new Coat(0, 0, new(0xfffffdf8), new(0xfffbf1e0))) { Drop = Drop.Panel };

    protected override void Draw(Painter on, SKRect r) => finish.Draw(on, r);
}
