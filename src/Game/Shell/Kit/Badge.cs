namespace Game.Shell.Kit;

/// <summary>A small number or word on the corner of a widget.</summary>
public sealed class Badge : Graphic
{
    readonly Text text;

    public Badge(string value, SKColor color, float fontSize = Theme.BadgeFont)
    {
        Color = color;
        BlocksPointer = false;
        text = Add(new Text(value, fontSize) { Color = Theme.Porcelain });
    }

    public SKColor Color { get; set; }

    /// <summary>A hidden "!" for the corner of a button that leads to something new.</summary>
    public static Badge Alert() =>
        new("!", Theme.Coral)
        {
            Anchor = Anchor.TopRight,
            Position = new(-10, -8),
            Active = false,
        };

    public string Value
    {
        get => text.Value;
        set => text.Value = value;
    }

    protected override void Draw(Painter on, SKRect r)
    {
        var textWidth = text.Extent.X;
        var height = text.FontSize * 1.55f;
        var width = Math.Max(height, textWidth + height * .5f);
        var box = SKRect.Create(r.MidX - width / 2, r.MidY - height / 2, width, height);
        var border = box;
        border.Inflate(4, 4);
        on.Box(border, border.Height / 2, Theme.Porcelain);
        on.Box(box, box.Height / 2, Color);
    }
}
