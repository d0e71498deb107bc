namespace Engine.Scene;

/// <summary>Puts its children one after another and takes the size they need. Done again only when one of them has changed.</summary>
public abstract class Stack : Graphic
{
    protected readonly float Gap;
    protected readonly Vector2 Padding;

    protected IEnumerable<Node> Arranged => Children.Where(c => c.Active && !c.Floats);

    protected Stack(float gap, Vector2 padding) => (Gap, Padding, Solid) = (gap, padding, false);

    protected internal override void OnWake() => Changed();
    protected internal override void Draw(Painter on, SKRect r) { }
    internal override void ChildChanged() => Changed();

    void Changed()
    {
        if (Parent is Stack outer) outer.Changed();
        else if (Living) App.Stage.Tidy(this);
    }

    /// <summary>At once, for those who need the numbers now.</summary>
    public void Arrange() => Size = Measure(Size.X);
}

public class Column(float gap = 40, Vector2 padding = default) : Stack(gap, padding)
{
    protected internal override Vector2 Measure(float width)
    {
        var y = Padding.Y - Gap;
        foreach (var child in Arranged)
        {
            (child.Anchor, child.Size) = (Anchor.Top, child.Measure(width - 2 * Padding.X));
            child.Position = new(0, -(y += Gap) - child.Size.Y / 2);
            y += child.Size.Y;
        }
        return new(width, y + Padding.Y);
    }
}

public class Row(float gap = 40, Vector2 padding = default) : Stack(gap, padding)
{
    protected internal override Vector2 Measure(float width)
    {
        var (x, height) = (Padding.X - Gap, 0f);
        foreach (var child in Arranged)
        {
            (child.Anchor, child.Size) = (Anchor.Left, child.Measure(0));
            child.Position = new((x += Gap) + child.Size.X / 2, 0);
            (x, height) = (x + child.Size.X, Math.Max(height, child.Size.Y));
        }
        return new(x + Padding.X, height + 2 * Padding.Y);
    }
}
