namespace Game.Shell.Kit;

/// <summary>A small number or word on the corner of something.</summary>
public sealed class Badge : Graphic
{
    readonly Text text;
    readonly SKColor color;

    public Badge(string value, SKColor color, float letters = Look.Badge)
    {
        (this.color, Solid) = (color, false);
        text = Add(new Text(value, letters) { Color = Look.Porcelain });
    }

    public string Value
    {
        get => text.Value;
        set => text.Value = value;
    }

    protected override void Draw(Painter on, SKRect r)
    {
        var height = text.Size.Y * 1.25f;
        var box = SKRect.Create(r.MidX - Math.Max(height, text.Size.X + height * .5f) / 2, r.MidY - height / 2, Math.Max(height, text.Size.X + height * .5f), height);
        var rim = box;
        rim.Inflate(4, 4);
        on.Box(rim, rim.Height / 2, Look.Porcelain);
        on.Box(box, box.Height / 2, color);
    }
}
