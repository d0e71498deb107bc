namespace Engine.Drawing;

/// <summary>Shaped when it changes, not when it is drawn. In a column it wraps to the column's width.</summary>
public class Text : Graphic, IColored
{
    readonly float fontSize;
    string text;
    TextBlock? block;
    float wrap = float.MaxValue;

    public Text(string text, float fontSize = 44) => (this.text, this.fontSize, Solid) = (text, fontSize, false);

    public TextAlign Align { get; init; } = TextAlign.Center;
    public SKColor Color { get; set; } = SKColors.White;

    public string Value
    {
        get => text;
        set
        {
            if (text == value) return;
            (text, block) = (value, null);
            Parent?.ChildChanged();
        }
    }

    TextBlock Block => block ??= new(text, App.Fonts, fontSize, wrap, Align);

    protected internal override Vector2 Measure(float width)
    {
        if (width > 0 && width != wrap) (wrap, block) = (width, null);
        return new(width > 0 ? width : Block.Width, Block.Height);
    }

    protected internal override void Draw(Painter on, SKRect r)
    {
        var x = wrap < float.MaxValue || Align == TextAlign.Start ? r.Left : Align == TextAlign.Center ? r.MidX - Block.Width / 2 : r.Right - Block.Width;
        Block.Draw(on.Canvas, x, r.MidY - Block.Height / 2, on.Paint(Color));
    }
}
