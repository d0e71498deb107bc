/*
 * Sets ink-coloured text that is light up to the body size, not above.
 */
namespace Engine.Look;

/// <summary>Body text on a panel.</summary>
public sealed class Label : Text
{
    public Label(string text, float fontSize = Theme.BodyFont)
        : base(text, fontSize)
    {
        Color = Theme.Ink;
        Light = fontSize <= Theme.BodyFont;
    }
}
