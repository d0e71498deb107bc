/*
 * Draws the rounded background that a TextField lacks and lets the field fill it; callers reach
 * the text and its events through the public field.
 */
namespace Engine.Look;

/// <summary>A text input on a panel. With room for several lines it wraps, and scrolls past the last.</summary>
public sealed class InputField : Surface
{
    const float LineHeight = Theme.BodyFont * 1.4f;

    public readonly TextField Text;

    public InputField(string placeholder, int limit = int.MaxValue, int lines = 1, bool isPassword = false)
        : base(new(28, new SurfaceLayer(0, -3, Theme.PorcelainEdge), new SurfaceLayer(0, 0, Theme.Bisque)))
    {
        // Three lines give TouchSize + 2 * LineHeight; one line gives just the touch height.
        Size = new(600, Theme.TouchSize + (lines - 1) * LineHeight);
        Text = Add(
            new TextField(Theme.BodyFont, multiline: lines > 1)
            {
                Placeholder = placeholder,
                MaxLength = limit,
                IsPassword = isPassword,
                Color = Theme.Ink,
                PlaceholderColor = Theme.InkSoft.Faded(.7f),
                SelectionColor = Theme.Honey.Faded(.6f),
                Anchor = Anchor.Fill,
                Size = default,
                Inset = Theme.Gap,
            }
        );
    }

    /// <summary>
    /// The height ignores the content, so longer text scrolls inside; without a positive width the
    /// current one is kept.
    /// </summary>
    protected internal override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Size.Y);
}
