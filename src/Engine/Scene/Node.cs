using System.Collections;

namespace Engine.Scene;

/// <summary>
/// A place on the canvas with children and components. In braces, nodes become children and other components become parts:
/// <code>new Image(Sprites.Panel) { new Motion("in", n => n.FadeTo(1, .2f)), new Text(Texts.Hello) }</code>
/// </summary>
public class Node : Component, IEnumerable<Node>
{
    readonly List<Node> children = [];
    readonly List<Component> parts;
    Node? parent;
    App? home;
    string? name;
    bool active = true;
    Anchor anchor = Anchor.Center;
    Vector2 position, size, scale = Vector2.One, pivot = new(.5f);
    float rotation;

    Matrix3x2 world, inverse;
    Vector2 actual;
    bool stale = true;                                   // a stale node has only stale children

    public Node()
    {
        Node = this;
        parts = [this];
    }

    /// <summary>Without one of its own, a node is called by its type.</summary>
    public string Name { get => name ?? GetType().Name; set => name = value; }
    public Node? Parent => parent;
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Parts => parts;
    internal App? Home => home;
    internal Layer? Layer { get; private set; }

    /// <summary>Part of the running game, with every node above it switched on.</summary>
    public bool Living { get; private set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Spread();
            parent?.ChildChanged();
        }
    }

    /// <summary>A node leaves the parent that it had.</summary>
    public T Add<T>(T part) where T : Component
    {
        if (part is Node child) child.Join(this);
        else
        {
            part.Node = this;
            Layer = part as Layer ?? Layer;
            parts.Add(part);
            part.Sync();
        }
        return part;
    }

    void Leave()
    {
        var from = parent;
        from?.children.Remove(this);
        parent = null;
        from?.ChildChanged();
    }

    void Join(Node to)
    {
        Leave();
        parent = to;
        to.children.Add(this);
        Touch();
        Spread();
        to.ChildChanged();
    }

    /// <summary>Later children are drawn over earlier ones.</summary>
    public void MoveToFront() => parent!.Add(this);

    public override void Destroy()
    {
        if (Destroyed) return;
        Leave();
        Bury();
    }

    void Bury()
    {
        Active = false;
        for (var i = children.Count - 1; i >= 0; i--) children[i].Bury();
        for (var i = parts.Count - 1; i >= 0; i--) parts[i].End();
    }

    internal void Forget(Component part)
    {
        parts.Remove(part);
        if (part == Layer) Layer = null;
    }

    internal void Plant(App app)
    {
        home = app;
        Spread();
    }

    void Spread()
    {
        home = parent?.home ?? home;
        Living = active && home != null && (parent == null || parent.Living);
        for (var i = 0; i < parts.Count; i++) parts[i].Sync();
        for (var i = 0; i < children.Count; i++) children[i].Spread();
    }

    /// <summary>The node itself or one of its parts.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var part in parts)
            if (part is T found) return found;
        return null;
    }

    /// <summary>The first in this branch, this node included.</summary>
    public T? Find<T>() where T : class
    {
        if (Get<T>() is { } here) return here;
        foreach (var child in children)
            if (child.Find<T>() is { } found) return found;
        return null;
    }

    public void FindAll<T>(List<T> into) where T : class
    {
        foreach (var part in parts)
            if (part is T found) into.Add(found);
        foreach (var child in children) child.FindAll(into);
    }

    /// <summary>For places that are named in data: "PlayPage/BoardView".</summary>
    public Node? At(string path)
    {
        var node = this;
        foreach (var step in path.Split('/')) node = node?.children.Find(c => c.Name == step);
        return node;
    }

    public Anchor Anchor { get => anchor; set => Set(ref anchor, value); }
    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Position { get => position; set => Set(ref position, value); }
    /// <summary>For a stretched side: how much longer than the parent's.</summary>
    public Vector2 Size { get => size; set => Set(ref size, value); }
    public Vector2 Scale { get => scale; set => Set(ref scale, value); }
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }
    /// <summary>Degrees, against the clock.</summary>
    public float Rotation { get => rotation; set => Set(ref rotation, value); }
    /// <summary>Passed on to all children.</summary>
    public float Alpha { get; set; } = 1;
    /// <summary>A column or a row leaves this child where it is.</summary>
    public bool Floats { get; init; }
    /// <summary>When false, no pointer reaches this branch.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>The node's own rectangle: (0, 0) is its pivot.</summary>
    public Rect Rect { get { Refresh(); return new(-pivot * actual, actual); } }
    public ref readonly Matrix3x2 World { get { Refresh(); return ref world; } }

    /// <summary>The pivot's place on the canvas, whose centre is (0, 0).</summary>
    public Vector2 WorldPosition => World.Translation;
    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);
    public Vector2 ToLocal(Vector2 point) { Refresh(); return Vector2.Transform(point, inverse); }

    /// <summary>The size this node wants when a column is that wide.</summary>
    protected internal virtual Vector2 Measure(float width) => Size;
    internal virtual void ChildChanged() { }

    void Set<T>(ref T field, T value) where T : IEquatable<T>
    {
        if (field.Equals(value)) return;
        field = value;
        Touch();
    }

    void Touch()
    {
        if (stale) return;
        stale = true;
        foreach (var child in children) child.Touch();
    }

    void Refresh()
    {
        if (!stale) return;
        var room = parent?.Rect ?? default;
        actual = room.Size * (anchor.Max - anchor.Min) + size;
        var tie = room.Min + room.Size * (anchor.Min + (anchor.Max - anchor.Min) * pivot);
        world = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(rotation * MathF.PI / 180) * Matrix3x2.CreateTranslation(tie + position);
        if (parent != null) world *= parent.world;
        Matrix3x2.Invert(world, out inverse);
        stale = false;
    }

    public IEnumerator<Node> GetEnumerator() => children.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
