namespace Engine.Scene;

/// <summary>
/// What is to be seen, as one list from back to front. It is made once a frame; drawing goes through it forwards and the pointer
/// backwards, so what is in front always gets the touch.
/// </summary>
public sealed class Stage
{
    public static readonly Vector2 Canvas = new(1080, 1920);

    readonly record struct Item(Graphic Graphic, float Alpha, int Order, int Index, bool Touchable, Rect Clip);
    readonly List<Item> items = [];
    readonly List<Stack> untidy = [];
    readonly Painter painter = new();
    bool sorted;

    public View View { get; internal set; } = View.Fit(Canvas, Canvas.X, Canvas.Y);

    internal void Tidy(Stack stack) { if (!untidy.Contains(stack)) untidy.Add(stack); }

    internal void Arrange(Node root)
    {
        for (var i = 0; i < untidy.Count; i++) untidy[i].Arrange();
        untidy.Clear();
        items.Clear();
        sorted = true;
        Collect(root, 1, 0, true, root.Rect);
        if (!sorted) items.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Index - b.Index);
    }

    void Collect(Node node, float alpha, int order, bool touchable, Rect clip)
    {
        alpha *= node.Alpha;
        touchable &= node.Touchable;
        if (!node.Active || alpha <= 0) return;
        if (node.Layer is { } layer)
        {
            if (!layer.Enabled) return;
            order = layer.Order ?? order;
            sorted &= order == 0;
        }
        if (node is Mask) clip = clip.Cut(node.ToWorld(node.Rect.Min), node.ToWorld(node.Rect.Max));
        if (node is Graphic { Enabled: true } graphic) items.Add(new(graphic, alpha, order, items.Count, touchable, clip));
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) Collect(children[i], alpha, order, touchable, clip);
    }

    public void Draw(SKCanvas canvas)
    {
        painter.Canvas = canvas;
        var clip = default(Rect);
        canvas.Save();
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(items))
        {
            if (item.Clip != clip)
            {
                canvas.Restore();
                canvas.Save();
                canvas.SetMatrix(View.ToSkia(Matrix3x2.Identity));
                canvas.ClipRect(View.ToSkia(clip = item.Clip));
            }
            (painter.Alpha, painter.Filter) = (item.Alpha, item.Graphic.Filter);
            canvas.SetMatrix(View.ToSkia(item.Graphic.World));
            item.Graphic.Draw(painter, View.ToSkia(item.Graphic.Rect));
        }
        canvas.Restore();
    }

    /// <summary>The front-most graphic there that is not transparent to the pointer.</summary>
    public Graphic? Hit(Vector2 point)
    {
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i] is { Touchable: true, Graphic: { Solid: true, Destroyed: false } g } item && item.Clip.Contains(point) && g.Rect.Contains(g.ToLocal(point))) return g;
        return null;
    }
}
