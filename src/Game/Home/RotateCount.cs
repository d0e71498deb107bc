namespace Game.Home;

/// <summary>Shows the number of rotate items, with a badge while a free one can be claimed.</summary>
public sealed class RotateCount : Graphic
{
    readonly PageText count = new("0", Theme.ButtonFont) { Position = new(40, 0) };
    public readonly Badge FreePoint = new("+", Theme.Leaf)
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
        Add(FreePoint);
    }

    public Text Number => count;
    public int Count
    {
        set => count.Value = value < 100 ? value.ToString(System.Globalization.CultureInfo.InvariantCulture) : "99+";
    }

    protected override void Draw(Painter on, SKRect r) => on.Box(r, 40, Theme.PagePlate);
}
