/*
 * Presets a text with the kit's ink and body size; an initializer can still change the colour.
 */
namespace Device.Kit;

public sealed class PlainText : Text
{
    public PlainText(string value, float fontSize = PlainLook.BodySize)
        : base(value, fontSize)
    {
        Color = PlainLook.Ink;
        Light = true;
        Rich = false;
    }
}
