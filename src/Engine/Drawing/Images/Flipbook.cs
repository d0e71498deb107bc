namespace Engine.Drawing.Images;

/// <summary>An image that shows one of several sprites.</summary>
public class Flipbook(params Sprite?[] pages) : Image(pages.FirstOrDefault())
{
    protected Sprite?[] Pages
    {
        get;
        set
        {
            field = value;
            Page = Page;
        }
    } = pages;

    /// <summary>The index of the sprite shown; past the last one, nothing is shown.</summary>
    public int Page
    {
        get;
        set
        {
            field = value;
            Sprite = value < Pages.Length ? Pages[value] : null;
        }
    }
}
