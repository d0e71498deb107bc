namespace Game.Shell.Kit;

/// <summary>A small number or word on the corner of something.</summary>
public sealed class Badge : Graphic
{
    readonly Text text;

    public Badge(string value, SKColor color, float letters = Theme.BadgeFont)
    {
        Color = color;
        BlocksPointer = false;
        text = Add(new Text(value, letters) { Color = Theme.Porcelain });
    }

    public SKColor Color { get; set; }

    /// <summary>For the corner of a key behind which something new waits.</summary>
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
        var letters = text.Extent.X;
        var height = text.FontSize * 1.55f;
        var width = Math.Max(height, letters + height * .5f);
        var box = SKRect.Create(r.MidX - width / 2, r.MidY - height / 2, width, height);
        var rim = box;
        rim.Inflate(4, 4);
        on.Box(rim, rim.Height / 2, Theme.Porcelain);
        on.Box(box, box.Height / 2, Color);
    }
}
