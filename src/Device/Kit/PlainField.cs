/*
 * Wraps a caller's text field in a dark box, overwriting the anchor, size and colours it came
 * with.
 */
namespace Device.Kit;

/// <summary>A text input on a dark strip.</summary>
public sealed class PlainField : Box
{
    const float Height = 104;
    const float Padding = 28;

    public PlainField(TextField text)
        : base(PlainLook.Ground, PlainLook.Radius)
    {
        Size = new(600, Height);
        text.Anchor = Anchor.Fill;
        // Filling the strip, the size is relative: 56 narrower, so 544 of 600.
        text.Size = new(-2 * Padding, 0);
        text.Color = PlainLook.Ink;
        text.PlaceholderColor = PlainLook.FaintInk;
        Text = Add(text);
    }

    public TextField Text { get; }

    protected override Vector2 Measure(float width) => new(width, Height);
}
