namespace Engine.Drawing;

/// <summary>An invisible graphic that only catches the pointer.</summary>
public class HotArea : Graphic
{
    protected internal override void Draw(Painter on, SKRect r) { }
}
