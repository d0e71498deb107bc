using System.Runtime.InteropServices;

namespace Engine.Scene;

/// <summary>
/// What is to be seen, as one list from back to front. It is made once a frame; drawing goes through it forwards and the pointer
/// backwards, so what is in front always gets the touch.
/// </summary>
public sealed class Stage
{
    public static readonly Vector2 Canvas = new(1080, 1920);

    readonly record struct Item(Graphic Graphic, float Alpha, int Order, int Index, bool Touchable, int Scope);
    readonly record struct Frame(Scope Scope, int Outer, int Depth, Rect Room);

    readonly List<Item> items = [];
    readonly List<Frame> scopes = [];
    readonly List<Stack> untidy = [];
    readonly Painter painter = new();
    bool sorted;

    public View View { get; internal set; } = View.Fit(Canvas, Canvas.X, Canvas.Y);

    internal void Tidy(Stack stack)
    {
        if (!untidy.Contains(stack)) untidy.Add(stack);
    }

    internal void Arrange(Node root)
    {
        for (var i = 0; i < untidy.Count; i++) untidy[i].App.Guard(untidy[i], static stack => stack.Arrange());
        untidy.Clear();
        items.Clear();
        scopes.Clear();
        sorted = true;
        Collect(root, 1, 0, true, -1);
        if (!sorted) items.Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Index - b.Index);
    }

    void Collect(Node node, float alpha, int order, bool touchable, int scope)
    {
        alpha *= node.Alpha;
        touchable &= node.Touchable;
        if (!node.Active || alpha <= 0 || node.Flat) return;
        if (node.Layer is { } layer)
        {
            if (!layer.Enabled) return;
            if (layer.Order is { } own)
            {
                order = own;
scope = -1;
                sorted &= own == 0;
            }
        }
        if (node is Stack stack) stack.Follow();
        if (node.Scope is { Enabled: true } opened) scope = Enter(opened, scope);
        if (node is Graphic { Enabled: true } graphic) items.Add(new(graphic, alpha, order, items.Count, touchable, scope));
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) Collect(children[i], alpha, order, touchable, scope);
    }

    int Enter(Scope scope, int outer)
    {
        var node = scope.Node;
        var room = outer < 0 ? Rect.Everywhere : scopes[outer].Room;
        if (scope.Cuts) room = room.Cut(node.ToWorld(node.Rect.Min), node.ToWorld(node.Rect.Max));
        scopes.Add(new(scope, outer, outer < 0 ? 1 : scopes[outer].Depth + 1, room));
        return scopes.Count - 1;
    }

    public void Draw(SKCanvas canvas)
    {
        painter.Begin(canvas, View.Scale);
        var open = -1;
        canvas.Save();
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            if (item.Scope != open) open = Change(open, item.Scope);
            painter.Alpha = item.Alpha;
painter.Filter = item.Graphic.FilterWithin(painter.Grey);
            canvas.SetMatrix(View.ToSkia(item.Graphic.World));
            var depth = canvas.SaveCount;
            try { item.Graphic.Draw(painter, View.ToSkia(item.Graphic.Rect)); }
            catch (Exception e)
            {
                canvas.RestoreToCount(depth);
                item.Graphic.App.Log.Error(e);
            }
        }
        Change(open, -1);
        canvas.Restore();
    }

    // Closes scopes up to the first that both places share, then opens those that lead down to the new one.
    int Change(int from, int to)
    {
        var shared = to;
        while (from != shared)
            if (Depth(from) >= Depth(shared))
            {
                Tell(scopes[from].Scope, opens: false);
                from = scopes[from].Outer;
            }
            else shared = scopes[shared].Outer;
        Open(to, shared);
        return to;
    }

    int Depth(int scope) => scope < 0 ? 0 : scopes[scope].Depth;

    void Open(int scope, int shared)
    {
        if (scope == shared) return;
        Open(scopes[scope].Outer, shared);
        Tell(scopes[scope].Scope, opens: true);
    }

    void Tell(Scope scope, bool opens)
    {
        var canvas = painter.Canvas;
var rect = View.ToSkia(scope.Node.Rect);
        if (opens) canvas.Save();
        painter.Alpha = 1;
painter.Filter = null;
        canvas.SetMatrix(View.ToSkia(scope.Node.World));
        if (opens) scope.Open(painter, rect);
        else
        {
            scope.Close(painter, rect);
            canvas.Restore();
        }
    }

    /// <summary>The front-most graphic there that is not transparent to the pointer.</summary>
    public Graphic? Hit(Vector2 point)
    {
        for (var i = items.Count - 1; i >= 0; i--)
            if (items[i] is { Touchable: true, Graphic: { Solid: true, Destroyed: false } g } item
                && (item.Scope < 0 || scopes[item.Scope].Room.Contains(point)) && g.Covers(g.ToLocal(point))) return g;
        return null;
    }
}
