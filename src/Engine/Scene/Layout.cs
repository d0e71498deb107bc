namespace Engine.Scene;

public enum Justify
{
    Start,
    Center,
    End,
    SpaceBetween,
}

/// <summary>Puts its children one after another and takes the size they need. Done again only when one of them has changed.</summary>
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

    /// <summary>Left and right, top and bottom.</summary>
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

    /// <summary>At once, for those who need the numbers now.</summary>
    public void Arrange()
    {
        width = Rect.Size.X;
        var size = Measure(width);
        var tied = Anchor.Max - Anchor.Min;
        Size = new(tied.X > 0 ? Size.X : size.X, tied.Y > 0 ? Size.Y : size.Y);
    }

    /// <summary>Tied to both sides of its parent, it changes with that.</summary>
    internal void FollowParentWidth()
    {
        if (Anchor.Min.X != Anchor.Max.X && width != Rect.Size.X)
            App.RunGuarded(this, static stack => stack.Arrange());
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

    /// <summary>Gives every child its size and place, and returns the size that the whole takes.</summary>
    protected abstract Vector2 Arrange(List<Node> children, float width);

    /// <summary>The middle is counted from the upper left corner of the stack.</summary>
    protected static void PlaceChild(Node child, Vector2 middle, Vector2 size)
    {
        child.Anchor = Anchor.TopLeft;
        child.Size = size;
        child.Position = new Vector2(middle.X, -middle.Y) + (child.Pivot - new Vector2(.5f)) * size;
    }
}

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

    /// <summary>Things that belong together may lie closer.</summary>
    protected virtual float GapBetween(Node upper, Node lower) => Gap;
}

/// <summary>Runs from right to left in a language that does.</summary>
public class Row(float gap = 40, Vector2 padding = default) : LayoutGroup(gap, padding)
{
    /// <summary>Where the children stand when the row is wider than they are.</summary>
    public Justify Justify { get; init; } = Justify.Center;

    /// <summary>A row of pictures that mean places stays as it is.</summary>
    public bool Mirrors { get; init; } = true;

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var natural = 2 * Padding.X + Gap * Math.Max(0, children.Count - 1);
        var soft = 0f;
        var height = 0f;
        var growing = 0;
        foreach (var child in children)
        {
            child.Size = child.Measure(0);
            if (child.Grows && width > 0)
                growing++;
            else
                natural += child.Size.X;
            if (child.Shrinks && !child.Grows)
                soft += child.Size.X;
        }
        if (width <= 0)
            width = natural;
        var room = width - natural;
        var gap = Gap;
        if (room < 0 && soft > 0)
        {
            foreach (var child in children)
                if (child.Shrinks && !child.Grows)
                    child.Size = child.Measure(child.Size.X * Math.Max(.1f, 1 + room / soft));
            room = 0;
        }
        foreach (var child in children)
            height = Math.Max(height, child.Size.Y);
        var x = Padding.X;
        if (growing == 0)
            (x, gap) = Justify switch
            {
                Justify.Center => (x + room / 2, gap),
                Justify.End => (x + room, gap),
                Justify.SpaceBetween when children.Count > 1 => (x, gap + room / (children.Count - 1)),
                _ => (x, gap),
            };
        height += 2 * Padding.Y;
        var mirrored = Mirrors && App.Terms.RightToLeft;
        foreach (var child in children)
        {
            var size = child.Grows && room > 0 ? child.Measure(room / growing) with { X = room / growing } : child.Size;
            var middle = x + size.X / 2;
            PlaceChild(child, new(mirrored ? width - middle : middle, height / 2), size);
            x += size.X + gap;
        }
        return new(width, height);
    }
}

/// <summary>Equal cells, row by row.</summary>
public class GridLayout(int columns, float gap = 24, Vector2 padding = default) : LayoutGroup(gap, padding)
{
    /// <summary>Zero takes the height that the children of the first row want.</summary>
    public float CellHeight { get; init; }

    protected override Vector2 Arrange(List<Node> children, float width)
    {
        var cell = new Vector2((width - 2 * Padding.X - Gap * (columns - 1)) / columns, CellHeight);
        if (cell.Y <= 0)
            for (var i = 0; i < Math.Min(columns, children.Count); i++)
                cell.Y = Math.Max(cell.Y, children[i].Measure(cell.X).Y);
        var mirrored = App.Terms.RightToLeft;
        for (var i = 0; i < children.Count; i++)
        {
            var column = mirrored ? columns - 1 - i % columns : i % columns;
            PlaceChild(
                children[i],
                Padding + new Vector2(column, i / columns) * (cell + new Vector2(Gap)) + cell / 2,
                cell
            );
        }
        var rows = (children.Count + columns - 1) / columns;
        return new(width, 2 * Padding.Y + rows * cell.Y + Math.Max(0, rows - 1) * Gap);
    }
}
