namespace Engine.Scene;

/// <summary>
/// The frame's draw list, from back to front, rebuilt at the end of every frame. Drawing reads it forwards and hit
/// testing backwards, so the graphic seen in front gets the pointer.
/// </summary>
public sealed class Stage
{
    /// <summary>The part of the canvas that is always visible, in canvas units.</summary>
    public static readonly Vector2 CanvasSize = new(1080, 1920);

    readonly record struct Item(
        Graphic Graphic,
        float Alpha,
        int Order,
        int Index,
        bool Touchable,
        int Scope,
        bool Lit
    );

    readonly record struct ScopeEntry(DrawScope Scope, int Outer, Rect Clip);

    /// <summary>The graphics within a <see cref="DrawScope"/>: a stretch of the draw list.</summary>
    public readonly struct Content(Stage stage, int scope, int first, int end)
    {
        /// <summary>Leaves the canvas as it was.</summary>
        public void Draw() => stage.Paint(scope, first, end);
    }

    readonly List<Item> items = [];
    readonly List<ScopeEntry> scopes = [];
    readonly List<LayoutGroup> dirtyLayouts = [];
    bool sorted;

    public Viewport Viewport { get; internal set; } = Viewport.Fit(CanvasSize, CanvasSize.X, CanvasSize.Y);

    /// <summary>
    /// Whether drawing waits for pictures to be decoded, as a screenshot must. The window does not: other threads decode
    /// them, and they show a few frames later, while their screen is still fading in.
    /// </summary>
    public bool WaitsForPictures
    {
        get => Painter.WaitsForPictures;
        set => Painter.WaitsForPictures = value;
    }

    /// <summary>The node that is drawn a little brighter, with all that it holds.</summary>
    internal Node? Highlighted { get; set; }

    internal Painter Painter { get; } = new();

    /// <summary>Whether some graphic covers the whole window.</summary>
    internal bool IsOpaque => FrontCover() >= 0;

    internal void QueueLayout(LayoutGroup layout)
    {
        if (!dirtyLayouts.Contains(layout))
            dirtyLayouts.Add(layout);
    }

    /// <summary>Runs the pending layouts and rebuilds the draw list.</summary>
    internal void Arrange(Node root)
    {
        for (var i = 0; i < dirtyLayouts.Count; i++)
            dirtyLayouts[i].App.RunGuarded(dirtyLayouts[i], static layout => layout.Arrange());
        dirtyLayouts.Clear();
        items.Clear();
        scopes.Clear();
        sorted = true;
        Collect(root, 1, 0, true, -1, false);
        if (!sorted)
            items.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Index - b.Index);
    }

    void Collect(Node node, float alpha, int order, bool touchable, int scope, bool lit)
    {
        alpha *= node.Alpha;
        touchable &= node.Touchable;
        lit |= node == Highlighted;
        if (!node.Active || alpha <= 0 || node.Collapsed)
            return;
        if (node.Layer is { } layer)
        {
            if (!layer.Enabled)
                return;
            if (layer.Order is { } layerOrder)
            {
                order = layerOrder;
                scope = -1;
                sorted &= layerOrder == 0;
            }
        }
        if (node is LayoutGroup layout)
            layout.FollowParentWidth();
        if (node.DrawScope is { Enabled: true } opened)
            scope = AddScope(opened, scope);
        if (node is Graphic { Enabled: true } graphic)
            items.Add(new(graphic, alpha, order, items.Count, touchable, scope, lit));
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
            Collect(children[i], alpha, order, touchable, scope, lit);
    }

    int AddScope(DrawScope scope, int outer)
    {
        var node = scope.Node;
        var clip = outer < 0 ? Rect.Unbounded : scopes[outer].Clip;
        if (scope.ClipsPointer)
            clip = clip.Intersect(node.ToWorld(node.Rect.Min), node.ToWorld(node.Rect.Max));
        scopes.Add(new(scope, outer, clip));
        return scopes.Count - 1;
    }

    /// <summary>Draws the whole frame.</summary>
    public void Draw(SKCanvas target)
    {
        Painter.Begin(target, Viewport);
        Paint();
    }

    /// <summary>Hands the graphics to the painter, except those that an opaque one hides.</summary>
    internal void Paint() => Paint(scope: -1, Math.Max(0, FrontCover()), items.Count);

    void Paint(int scope, int first, int end)
    {
        Painter.Canvas.Save();
        for (var i = first; i < end; )
        {
            var start = i++;
            var inner = ScopeWithin(scope, start);
            if (inner == scope)
            {
                PaintItem(items[start]);
                continue;
            }
            while (i < end && ScopeWithin(scope, i) == inner)
                i++;
            PaintScope(scopes[inner].Scope, new(this, inner, start, i));
        }
        Painter.Canvas.Restore();
    }

    /// <summary>The outermost of an item's scopes that lies within another, or that other if there is none.</summary>
    int ScopeWithin(int outer, int item)
    {
        var scope = items[item].Scope;
        while (scope != outer && scopes[scope].Outer != outer)
            scope = scopes[scope].Outer;
        return scope;
    }

    void PaintItem(Item item)
    {
        var canvas = Painter.Canvas;
        Painter.Alpha = item.Alpha;
        Painter.Filter = item.Graphic.CombinedFilter(Painter.Grey, item.Lit);
        canvas.SetMatrix(Viewport.ToSkia(item.Graphic.World));
        var depth = canvas.SaveCount;
        try
        {
            item.Graphic.Draw(Painter, Viewport.ToSkia(item.Graphic.Rect));
        }
        catch (Exception e)
        {
            canvas.RestoreToCount(depth);
            item.Graphic.App.Log.Error(e);
        }
    }

    void PaintScope(DrawScope scope, Content content)
    {
        var canvas = Painter.Canvas;
        var depth = canvas.SaveCount;
        canvas.Save();
        canvas.SetMatrix(Viewport.ToSkia(scope.Node.World));
        scope.Draw(Painter, Viewport.ToSkia(scope.Node.Rect), content);
        canvas.RestoreToCount(depth);
    }

    int FrontCover()
    {
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i] is { Alpha: >= 1, Scope: < 0, Graphic: { IsOpaque: true } graphic } && FillsWindow(graphic))
                return i;
        return -1;
    }

    bool FillsWindow(Graphic graphic)
    {
        const float Rounding = .01f;
        var corner = Viewport.VisibleSize / 2 - new Vector2(Rounding);
        foreach (
            var point in (ReadOnlySpan<Vector2>)[corner, -corner, new(corner.X, -corner.Y), new(-corner.X, corner.Y)]
        )
            if (!graphic.Rect.Contains(graphic.ToLocal(point)))
                return false;
        return true;
    }

    /// <summary>
    /// The front-most graphic that blocks the pointer at a canvas point. Nodes added in this frame are not found yet.
    /// </summary>
    public Graphic? HitTest(Vector2 point)
    {
        for (var i = items.Count - 1; i >= 0; i--)
            if (
                items[i] is { Touchable: true, Graphic: { BlocksPointer: true, Destroyed: false } g } item
                && (item.Scope < 0 || scopes[item.Scope].Clip.Contains(point))
                && g.HitTest(g.ToLocal(point))
            )
                return g;
        return null;
    }
}
