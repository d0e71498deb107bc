namespace Engine.Scene;

/// <summary>
/// Arranges its active children and sizes itself to fit them. It overwrites their anchor, position and size. Layout
/// runs at the end of a frame in which a child changed.
/// </summary>
public abstract class LayoutGroup : Graphic
{
    readonly List<Node> arranged = [];
    bool arranging;
    float width;

    protected LayoutGroup(float gap, Vector2 padding)
    {
        Gap = gap;
        Padding = padding;
        BlocksPointer = false;
    }

    public float Gap { get; init; }

    /// <summary>X is the padding at the left and the right, Y at the top and the bottom.</summary>
    public Vector2 Padding { get; init; }

    protected internal override void Draw(Painter on, SKRect r) { }

    internal override void ChildChanged()
    {
        if (!arranging)
            Invalidate();
    }

    void Invalidate()
    {
        if (Parent is LayoutGroup outer && !IgnoresLayout)
            outer.ChildChanged();
        else if (ActiveInTree)
            App.Stage.QueueLayout(this);
    }

    /// <summary>Lays out now, for callers that need positions or sizes before the end of the frame.</summary>
    public void Arrange()
    {
        width = Rect.Size.X;
        var size = Measure(width);
        var stretch = Anchor.Max - Anchor.Min;
        Size = new(stretch.X > 0 ? Size.X : size.X, stretch.Y > 0 ? Size.Y : size.Y);
    }

    /// <summary>Lays out again if the group stretches with its parent and the width has changed.</summary>
    internal void FollowParentWidth()
    {
        if (Anchor.Min.X != Anchor.Max.X && width != Rect.Size.X)
            App.RunGuarded(this, static layout => layout.Arrange());
    }

    protected internal sealed override Vector2 Measure(float width)
    {
        arranged.Clear();
        foreach (var child in Children)
            if (child.Active && !child.IgnoresLayout)
                arranged.Add(child);
        arranging = true;
        try
        {
            return Arrange(arranged, width);
        }
        finally
        {
            arranging = false;
        }
    }

    /// <summary>Sizes and places every child, and returns the size of the whole group.</summary>
    protected abstract Vector2 Arrange(List<Node> children, float width);

    /// <summary>Places a child by its centre, measured right and down from the group's top left corner.</summary>
    protected static void PlaceChild(Node child, Vector2 center, Vector2 size)
    {
        child.Anchor = Anchor.TopLeft;
        child.Size = size;
        child.Position = new Vector2(center.X, -center.Y) + (child.Pivot - new Vector2(.5f)) * size;
    }
}
