namespace Game.Home;

/// <summary>
/// Shows the number of rotate items, with a point that is green while a free one can be claimed and red otherwise.
/// </summary>
public sealed class RotateCount : Graphic
{
    readonly PageText count = new("0", Theme.ButtonFont)
    {
        Position = new(42, 0),
        Size = new(80, 72),
        Wrap = false,
    };
    readonly Badge point = new("", Theme.Coral, fontSize: 16) { Anchor = Anchor.TopRight, Position = new(-10, -8) };

    public RotateCount()
    {
        Size = new(184, 104);
        BlocksPointer = false;
        Add(
            new Image(Sprites.MarkRotate)
            {
                Position = new(-40, 0),
                Size = new(96),
                BlocksPointer = false,
            }
        );
        Add(count);
        Add(point);
    }

    public Text Number => count;
    public int Count
    {
        set => count.Value = NumberUtils.GetNumStrUnder99(value);
    }
    public bool Free
    {
        set => point.Color = value ? Theme.Leaf : Theme.Coral;
    }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Theme.PagePlate);
}
