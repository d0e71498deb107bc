namespace Engine.Scene;

/// <summary>Stacks its children from top to bottom, centred. Its own width must be set or stretched.</summary>
public class Column(float gap = 40, Vector2 padding = default) : LayoutGroup(gap, padding)
{
    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var y = Padding.Y;
        for (var i = 0; i < children.Count; i++)
        {
            if (i > 0)
                y += GapBetween(children[i - 1], children[i]);
            var size = children[i].Measure(width - 2 * Padding.X);
            PlaceChild(children[i], new(width / 2, y + size.Y / 2), size);
            y += size.Y;
        }
        return new(width, y + Padding.Y);
    }

    /// <summary>The gap between two neighbours. Override it to keep related children closer.</summary>
    protected virtual float GapBetween(Node upper, Node lower) => Gap;
}
