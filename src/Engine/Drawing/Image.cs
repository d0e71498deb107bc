namespace Engine.Drawing;

public sealed class Image(Sprite sprite) : Graphic
{
    public Sprite Sprite { get; set; } = sprite;
    protected internal override void Draw(Painter on, SKRect r) => on.Sprite(Sprite, r);
}

/// <summary>A rounded box in one colour.</summary>
public class Box(SKColor color, float radius = 0) : Graphic, IColored
{
    public SKColor Color { get; set; } = color;
    protected internal override void Draw(Painter on, SKRect r) => on.Box(r, radius, Color);
}

/// <summary>Catches the pointer and shows nothing.</summary>
public class HotArea : Graphic
{
    protected internal override void Draw(Painter on, SKRect r) { }
}
