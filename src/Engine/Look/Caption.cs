namespace Engine.Look;

/// <summary>Secondary text on a panel, smaller and paler than a <see cref="Label"/>.</summary>
public sealed class Caption : Text
{
    public Caption(string text, float fontSize = Theme.CaptionFont)
        : base(text, fontSize)
    {
        Color = Theme.InkSoft;
        MinFontSize = Theme.MinFont;
        Light = true;
    }
}
