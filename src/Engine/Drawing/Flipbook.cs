/*
 * Keeps the inherited Sprite in step with an index: setting Page or Pages looks it up again, and
 * an index past the end gives null.
 */
namespace Engine.Drawing;

/// <summary>Shows one of its pictures.</summary>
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
