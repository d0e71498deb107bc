namespace Game.Shell.Kit;

/// <summary>Light text with a shadow, readable anywhere on a page's backdrop.</summary>
public sealed class PageText : Text
{
    public PageText(string text, float fontSize = Theme.BodyFont)
        : base(text, fontSize)
    {
        Color = Theme.Porcelain;
        Shadow = Theme.Ink.Faded(.6f);
        MinFontSize = Theme.MinFont;
    }
}
