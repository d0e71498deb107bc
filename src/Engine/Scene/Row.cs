/*
 * Lays children out side by side in stages that depend on each other. Each child is first measured
 * without a width limit, then the difference between the row's width and that total is taken from
 * shrinking children, given to growing ones or spread by Justify. Placement comes last, and the
 * size returned includes the padding.
 */
namespace Engine.Scene;

public enum Justify
{
    Start,
    Center,
    End,
    SpaceBetween,
}

/// <summary>Lines its children up from left to right, or from right to left in a right-to-left language.</summary>
public class Row(float gap = 40, Vector2 padding = default) : LayoutGroup(gap, padding)
{
    /// <summary>How the children are placed when the row is wider than they are.</summary>
    public Justify Justify { get; init; } = Justify.Center;

    /// <summary>Set to false to keep the left-to-right order in right-to-left languages too.</summary>
    public bool Mirrors { get; init; } = true;

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var naturalWidth = 2 * Padding.X + Gap * Math.Max(0, children.Count - 1);
        var shrinkable = 0f;
        var height = 0f;
        var growing = 0;
        foreach (var child in children)
        {
            child.Size = child.Measure(0);
            // Growing children stay out of the natural width, since they live off what the others
            // leave; without a width limit they count like the rest.
            if (child.Grows && width > 0)
                growing++;
            else
                naturalWidth += child.Size.X;
            if (child.Shrinks && !child.Grows)
                shrinkable += child.Size.X;
        }
        if (width <= 0)
            width = naturalWidth;
        var spare = width - naturalWidth;
        var gap = Gap;
        if (spare < 0 && shrinkable > 0)
        {
            // With 400 shrinkable and 100 too little, each is measured again at 3/4 of its width,
            // and never below a tenth.
            foreach (var child in children)
                if (child.Shrinks && !child.Grows)
                    child.Size = child.Measure(child.Size.X * Math.Max(.1f, 1 + spare / shrinkable));
            spare = 0;
        }
        // Taken after shrinking, because a narrower child may measure taller.
        foreach (var child in children)
            height = Math.Max(height, child.Size.Y);
        var x = Padding.X;
        if (growing == 0)
            (x, gap) = Justify switch
            {
                Justify.Center => (x + spare / 2, gap),
                Justify.End => (x + spare, gap),
                Justify.SpaceBetween when children.Count > 1 => (x, gap + spare / (children.Count - 1)),
                _ => (x, gap),
            };
        height += 2 * Padding.Y;
        var mirrored = Mirrors && App.Terms.RightToLeft;
        foreach (var child in children)
        {
            // Without a width limit growing is 0, but so is spare, so the division is not reached.
            var size =
                child.Grows && spare > 0 ? child.Measure(spare / growing) with { X = spare / growing } : child.Size;
            var center = x + size.X / 2;
            PlaceChild(child, new(mirrored ? width - center : center, height / 2), size);
            x += size.X + gap;
        }
        return new(width, height);
    }
}
