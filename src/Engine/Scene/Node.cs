using System.Collections;

namespace Engine.Scene;

/// <summary>
/// A place on the canvas with children and components. In braces, nodes become children and other components become parts:
/// <code>new Image(Sprites.Slot) { new Motion("in", n => n.FadeTo(1, .2f)), new Text(TextString.ui_play) }</code>
/// Where the braces are taken by properties, <see cref="Nodes.With"/> follows them.
/// </summary>
public partial class Node : Component, IEnumerable<Node>
{
    readonly List<Node> children = [];
    readonly List<Component> parts;
    Node? parent;
    App? home;
    string? name;
    bool active = true;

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
    internal Scope? Scope { get; private set; }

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
        if (part is Node child) child.Join(this, children.Count);
        else
        {
            if (part.Node != null) throw new InvalidOperationException($"This {part.GetType().Name} is part of {part.Node.Name} already: make one for each node.");
            part.Node = this;
            Layer = part as Layer ?? Layer;
            if (part is Scope scope)
                Scope = Scope is null ? scope : throw new InvalidOperationException($"{Name} has a {Scope.GetType().Name} already: put the {scope.GetType().Name} on a node around it.");
            parts.Add(part);
            part.Sync();
        }
        return part;
    }

    /// <summary>Among the children of its parent; later ones are drawn over earlier ones.</summary>
    public int Index { get => parent?.children.IndexOf(this) ?? 0; set => Join(parent!, value); }
    public void MoveToFront() => Index = int.MaxValue;
    public void MoveToBack() => Index = 0;

    void Leave()
    {
        var from = parent;
        from?.children.Remove(this);
        parent = null;
        from?.ChildChanged();
    }

    void Join(Node to, int index)
    {
        var moves = parent != to;
        for (var above = moves ? to : null; above != null; above = above.parent)
            if (above == this) throw new InvalidOperationException($"{Name} cannot go into {to.Name}, which is in it.");
        if (moves) Leave();
        else to.children.Remove(this);
        parent = to;
        to.children.Insert(Math.Min(index, to.children.Count), this);
        if (moves)
        {
            Touch();
            Spread();
        }
        to.ChildChanged();
    }

    public override void Destroy()
    {
        if (Destroyed) return;
        Leave();
        Bury();
    }

    public void DestroyChildren()
    {
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1) children[i].Destroy();
    }

    void Bury()
    {
        Active = false;
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1) children[i].Bury();
        for (var i = parts.Count - 1; i >= 0; i = Math.Min(i, parts.Count) - 1) parts[i].Expire();
    }

    internal void Forget(Component part)
    {
        parts.Remove(part);
        if (part == Layer) Layer = null;
        if (part == Scope) Scope = null;
    }

    internal void Plant(App app)
    {
        home = app;
        Spread();
    }

    void Spread()
    {
        home = parent?.home ?? home;
        var lived = Living;
        Living = active && home != null && !Destroyed && (parent == null || parent.Living);
        if (Living && !lived) ChildChanged();                                // they may have changed while it was away
        Each(parts, static part => part.Sync());
        Each(children, static child => child.Spread());
    }

    // Whoever wakes may take itself or others away. Then the round begins anew, and those that had their turn do not notice.
    static void Each<T>(List<T> all, Action<T> call) where T : class
    {
        for (var i = 0; i < all.Count; i++)
        {
            var one = all[i];
            call(one);
            if (i >= all.Count || all[i] != one) i = -1;
        }
    }

    /// <summary>The node itself or one of its parts.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < parts.Count; i++)
            if (parts[i] is T found) return found;
        return null;
    }

    /// <summary>The nearest on this node or above it.</summary>
    public T? Above<T>() where T : class
    {
        for (var node = this; node != null; node = node.parent)
            if (node.Get<T>() is { } found) return found;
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

    public IEnumerator<Node> GetEnumerator() => children.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public static class Nodes
{
    /// <summary>Adds children and parts and gives the node itself back, to go on with.</summary>
    public static T With<T>(this T node, params ReadOnlySpan<Component> parts) where T : Node
    {
        foreach (var part in parts) node.Add(part);
        return node;
    }
}
