namespace Engine.Drawing;

/// <summary>Shows one of its pictures.</summary>
public class Flipbook(params Sprite?[] pages) : Image(pages[0])
{
    public int Page
    {
        get;
        set => Sprite = pages[field = Math.Clamp(value, 0, pages.Length - 1)];
    }
}
