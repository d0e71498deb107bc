/*
 * Sets an inset text box into a two-coat hollow; callers reach what is typed through the public
 * Text.
 */
namespace Game.Shell.Kit;

/// <summary>A hollow in the porcelain to write into.</summary>
public sealed class Field : Ware
{
    public readonly TextField Text;

    public Field(string placeholder, int limit = int.MaxValue) : base(new(28, new Coat(0, -3, Look.PorcelainSide), new Coat(0, 0, Look.Bisque)))
    {
        Size = new(600, Look.Touch);
        Text = Add(new TextField(Look.Body) { Placeholder = placeholder, Limit = limit, Color = Look.Ink, Faint = Look.InkSoft.Clear(.7f), Marker = Look.Honey.Clear(.6f), Anchor = Anchor.Fill, Size = default, Inset = Look.Gap });
    }

    /// <summary>
    /// Without a positive width from the layout the field keeps its own 600; the height comes from
    /// Size alone.
    /// </summary>
    protected override Vector2 Measure(float width) => new(width > 0 ? width : Size.X, Size.Y);
}
