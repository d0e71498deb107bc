using System.Runtime.InteropServices;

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

    readonly record struct ScopeEntry(DrawScope Scope, int Outer, int Depth, Rect Clip);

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
        scopes.Add(new(scope, outer, outer < 0 ? 1 : scopes[outer].Depth + 1, clip));
        return scopes.Count - 1;
    }

    /// <summary>Draws the whole frame.</summary>
    public void Draw(SKCanvas target)
    {
        Painter.Begin(target, Viewport);
        Paint();
    }

    /// <summary>Hands the graphics to the painter, except those that an opaque one hides.</summary>
    internal void Paint()
    {
        var canvas = Painter.Canvas;
        var open = -1;
        canvas.Save();
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items)[Math.Max(0, FrontCover())..])
        {
            if (item.Scope != open)
                open = SwitchScope(open, item.Scope);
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
        SwitchScope(open, -1);
        canvas.Restore();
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

    // Closes scopes up to the common ancestor, then opens those that lead down to the new scope.
    int SwitchScope(int from, int to)
    {
        var shared = to;
        while (from != shared)
            if (Depth(from) >= Depth(shared))
            {
                CallScope(scopes[from].Scope, opens: false);
                from = scopes[from].Outer;
            }
            else
                shared = scopes[shared].Outer;
        OpenScopes(to, shared);
        return to;
    }

    int Depth(int scope) => scope < 0 ? 0 : scopes[scope].Depth;

    void OpenScopes(int scope, int shared)
    {
        if (scope == shared)
            return;
        OpenScopes(scopes[scope].Outer, shared);
        CallScope(scopes[scope].Scope, opens: true);
    }

    void CallScope(DrawScope scope, bool opens)
    {
        var canvas = Painter.Canvas;
        var rect = Viewport.ToSkia(scope.Node.Rect);
        if (opens)
            canvas.Save();
        Painter.Alpha = 1;
        Painter.Filter = null;
        canvas.SetMatrix(Viewport.ToSkia(scope.Node.World));
        if (opens)
            scope.Open(Painter, rect);
        else
        {
            scope.Close(Painter, rect);
            canvas.Restore();
        }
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
