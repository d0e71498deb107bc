/*
 * Puts an inset TextField on a two-layer surface; callers reach the input through the public Text.
 */
namespace Game.Shell.Kit;

/// <summary>A single-line text input on a panel.</summary>
public sealed class InputField : Surface
{
    public readonly TextField Text;

    /// <summary>
    /// The edge layer is drawn first and 3 higher than the bisque one, so it shows only as a thin
    /// rim on top.
    /// </summary>
    public InputField(string placeholder, int limit = int.MaxValue)
        : base(new(28, new SurfaceLayer(0, -3, Theme.PorcelainEdge), new SurfaceLayer(0, 0, Theme.Bisque)))
    {
        Size = new(600, Theme.TouchSize);
        Text = Add(
            new TextField(Theme.BodyFont)
            {
                Placeholder = placeholder,
                MaxLength = limit,
                Color = Theme.Ink,
                PlaceholderColor = Theme.InkSoft.Faded(.7f),
                SelectionColor = Theme.Honey.Faded(.6f),
                Anchor = Anchor.Fill,
                Size = default,
                Inset = Theme.Gap,
            }
        );
    }

    protected override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Size.Y);
}
