namespace Device.Kit;

/// <summary>Stacks its children on a grey card that is as tall as they need.</summary>
public class PlainCard : Column
{
    public PlainCard(float width = 840, float gap = 28, float padding = 56)
        : base(gap, new(padding))
    {
        Size = new(width, 0);
        BlocksPointer = true;
    }

    protected override float GapBetween(Node upper, Node lower) =>
        lower is PlainButton && upper is not PlainButton ? 2 * Gap : Gap;

    protected override void Draw(Painter on, SKRect r) => on.Box(r, PlainLook.Radius, PlainLook.Card);
}
