namespace Game.Home;

/// <summary>
/// Shows the number of rotate items, with a green badge while a free one can be claimed and a red point otherwise.
/// </summary>
public sealed class RotateCount : Graphic
{
    readonly PageText count = new("0", Theme.ButtonFont)
    {
        Position = new(42, 0),
        Size = new(80, 72),
        Wrap = false,
    };
    readonly Box redPoint = new(Theme.Coral, 9)
    {
        Anchor = Anchor.TopRight,
        Position = new(-14, -12),
        Size = new(18),
        BlocksPointer = false,
    };
    readonly Badge freePoint = new("+", Theme.Leaf)
    {
        Anchor = Anchor.TopRight,
        Position = new(-10, -8),
        Active = false,
    };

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
        Add(redPoint);
        Add(freePoint);
    }

    public Text Number => count;
    public int Count
    {
        set => count.Value = NumberUtils.GetNumStrUnder99(value);
    }
    public bool Free
    {
        set
        {
            freePoint.Active = value;
            redPoint.Active = !value;
        }
    }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Theme.PagePlate);
}
