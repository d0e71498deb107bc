namespace Engine.Drawing.Images;

/// <summary>Shows one of its pictures.</summary>
public class Flipbook(params Sprite?[] pages) : Image(pages.FirstOrDefault())
{
    protected Sprite?[] Frames
    {
        get;
        set
        {
            field = value;
            Page = Page;
        }
    } = pages;

    public int Page
    {
        get;
        set
        {
            field = value;
            Sprite = value < Frames.Length ? Frames[value] : null;
        }
    }
}
