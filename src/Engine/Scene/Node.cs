using System.Collections;

namespace Engine.Scene;

/// <summary>
/// A place on the canvas with children and components. In braces, nodes become children and other components become parts:
/// <code>new Image(Sprites.Slot) { new Motion("in", n => n.FadeTo(1, .2f)), new Text(TextString.ui_play) }</code>
/// Where the braces are taken by properties, <see cref="NodeExtensions.With"/> follows them.
/// </summary>
public partial class Node : Component, IEnumerable<Node>
{
    readonly List<Node> children = [];
    readonly List<Component> components;
    Node? parent;
    App? ownerApp;
    string? name;
    bool active = true;

    public Node()
    {
        Node = this;
        components = [this];
    }

    /// <summary>Without one of its own, a node is called by its type.</summary>
    public string Name
    {
        get => name ?? GetType().Name;
        set => name = value;
    }
    public Node? Parent => parent;
    public IReadOnlyList<Node> Children => children;
    public IReadOnlyList<Component> Components => components;
    internal App? OwnerApp => ownerApp;
    internal Layer? Layer { get; private set; }
    internal DrawScope? DrawScope { get; private set; }

    /// <summary>Part of the running game, with every node above it switched on.</summary>
    public bool ActiveInTree { get; private set; }

    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            PropagateActive();
            parent?.ChildChanged();
        }
    }

    /// <summary>A node leaves the parent that it had.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        if (component is Node child)
            child.AttachTo(this, children.Count);
        else
        {
            if (component.Node != null)
                throw new InvalidOperationException(
                    $"This {component.GetType().Name} is part of {component.Node.Name} already: make one for each node."
                );
            component.Node = this;
            Layer = component as Layer ?? Layer;
            if (component is DrawScope scope)
                DrawScope = DrawScope is null
                    ? scope
                    : throw new InvalidOperationException(
                        $"{Name} has a {DrawScope.GetType().Name} already: put the {scope.GetType().Name} on a node around it."
                    );
            components.Add(component);
            component.SyncState();
        }
        return component;
    }

    /// <summary>Among the children of its parent; later ones are drawn over earlier ones.</summary>
    public int Index
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set => AttachTo(parent!, value);
    }

    public void MoveToFront() => Index = int.MaxValue;

    public void MoveToBack() => Index = 0;

    void Detach()
    {
        var from = parent;
        from?.children.Remove(this);
        parent = null;
        from?.ChildChanged();
    }

    void AttachTo(Node to, int index)
    {
        var moves = parent != to;
        for (var above = moves ? to : null; above != null; above = above.parent)
            if (above == this)
                throw new InvalidOperationException($"{Name} cannot go into {to.Name}, which is in it.");
        if (moves)
            Detach();
        else
            to.children.Remove(this);
        parent = to;
        to.children.Insert(Math.Min(index, to.children.Count), this);
        if (moves)
        {
            InvalidateTransform();
            PropagateActive();
        }
        to.ChildChanged();
    }

    public override void Destroy()
    {
        if (Destroyed)
            return;
        Detach();
        DestroySubtree();
    }

    public void DestroyChildren()
    {
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1)
            children[i].Destroy();
    }

    void DestroySubtree()
    {
        Active = false;
        for (var i = children.Count - 1; i >= 0; i = Math.Min(i, children.Count) - 1)
            children[i].DestroySubtree();
        for (var i = components.Count - 1; i >= 0; i = Math.Min(i, components.Count) - 1)
            components[i].MarkDestroyed();
    }

    internal void RemoveComponent(Component part)
    {
        components.Remove(part);
        if (part == Layer)
            Layer = null;
        if (part == DrawScope)
            DrawScope = null;
    }

    internal void MakeRoot(App app)
    {
        ownerApp = app;
        PropagateActive();
    }

    void PropagateActive()
    {
        ownerApp = parent?.ownerApp ?? ownerApp;
        var lived = ActiveInTree;
        ActiveInTree = active && ownerApp != null && !Destroyed && (parent == null || parent.ActiveInTree);
        if (ActiveInTree && !lived)
            ChildChanged(); // they may have changed while it was away
        VisitAll(components, static part => part.SyncState());
        VisitAll(children, static child => child.PropagateActive());
    }

    // Whoever wakes may take itself or others away. Then the round begins anew, and those that had their turn do not notice.
    static void VisitAll<T>(List<T> all, Action<T> call)
        where T : class
    {
        for (var i = 0; i < all.Count; i++)
        {
            var one = all[i];
            call(one);
            if (i >= all.Count || all[i] != one)
                i = -1;
        }
    }

    /// <summary>The node itself or one of its parts.</summary>
    public T? Get<T>()
        where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    /// <summary>The nearest on this node or above it.</summary>
    public T? FindInParents<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first in this branch, this node included.</summary>
    public T? Find<T>()
        where T : class
    {
        if (Get<T>() is { } here)
            return here;
        foreach (var child in children)
            if (child.Find<T>() is { } found)
                return found;
        return null;
    }

    public void FindAll<T>(List<T> into)
        where T : class
    {
        foreach (var part in components)
            if (part is T found)
                into.Add(found);
        foreach (var child in children)
            child.FindAll(into);
    }

    /// <summary>For places that are named in data: "PlayPage/BoardView".</summary>
    public Node? FindByPath(string path)
    {
        var node = this;
        foreach (var step in path.Split('/'))
            node = node?.children.Find(c => c.Name == step);
        return node;
    }

    public IEnumerator<Node> GetEnumerator() => children.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

public static class NodeExtensions
{
    /// <summary>Adds children and parts and gives the node itself back, to go on with.</summary>
    public static T With<T>(this T node, params ReadOnlySpan<Component> parts)
        where T : Node
    {
        foreach (var part in parts)
            node.Add(part);
        return node;
    }
}
