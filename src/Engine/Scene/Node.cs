using System.Collections;

namespace Engine.Scene;

/// <summary>
/// An element of the scene tree, with a transform, children and components. A collection initializer adds both:
/// <code>new Image(Sprites.Slot) { new Motion("in", n => n.FadeTo(1, .2f)), new Text(TextString.ui_play) }</code>
/// After an initializer that sets properties, use <see cref="NodeExtensions.With"/>.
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

    /// <summary>The node's name; by default the name of its type.</summary>
    public string Name
    {
        get => name ?? GetType().Name;
        set => name = value;
    }
    public Node? Parent => parent;
    public IReadOnlyList<Node> Children => children;

    /// <summary>The node's components, starting with the node itself.</summary>
    public IReadOnlyList<Component> Components => components;
    internal App? OwnerApp => ownerApp;
    internal Layer? Layer { get; private set; }
    internal DrawScope? DrawScope { get; private set; }

    /// <summary>Whether the node is under the game's root, and it and all its ancestors are active.</summary>
    public bool ActiveInTree { get; private set; }

    /// <summary>Switches the whole subtree on or off. Switching it off stops its routines for good.</summary>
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

    /// <summary>
    /// Adds a node as the front-most child, or anything else as a component; this node then owns it. A child leaves its
    /// old parent and keeps its local position; <see cref="Reparent"/> keeps its place on the canvas.
    /// </summary>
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

    /// <summary>
    /// The position among its siblings; later ones are drawn in front. Only a node with a parent can set it.
    /// </summary>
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
        for (var ancestor = moves ? to : null; ancestor != null; ancestor = ancestor.parent)
            if (ancestor == this)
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

    /// <summary>
    /// Removes the node from its parent and destroys it with all its descendants and components, inside this call.
    /// </summary>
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

    internal void RemoveComponent(Component component)
    {
        components.Remove(component);
        if (component == Layer)
            Layer = null;
        if (component == DrawScope)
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
        var wasActive = ActiveInTree;
        ActiveInTree = active && ownerApp != null && !Destroyed && (parent == null || parent.ActiveInTree);
        if (ActiveInTree && !wasActive)
            ChildChanged(); // the children may have changed while the node was inactive
        VisitAll(components, static component => component.SyncState());
        VisitAll(children, static child => child.PropagateActive());
    }

    // A hook may remove items from the list. The walk then restarts, so the call must be safe to repeat.
    static void VisitAll<T>(List<T> items, Action<T> call)
        where T : class
    {
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            call(item);
            if (i >= items.Count || items[i] != item)
                i = -1;
        }
    }

    /// <summary>The node itself or its first component of that type.</summary>
    public T? Get<T>()
        where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    /// <summary>The nearest match on this node or an ancestor.</summary>
    public T? FindInParents<T>()
        where T : class
    {
        for (var node = this; node != null; node = node.parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first match on this node or a descendant, depth first. Inactive nodes are included.</summary>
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

    /// <summary>
    /// Appends every match on this node and its descendants, depth first. Inactive nodes are included.
    /// </summary>
    public void FindAll<T>(List<T> into)
        where T : class
    {
        foreach (var component in components)
            if (component is T found)
                into.Add(found);
        foreach (var child in children)
            child.FindAll(into);
    }

    /// <summary>Finds a descendant by a path of names from data, such as "PlayPage/BoardView".</summary>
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
    /// <summary>Adds children and components, and returns the node for chaining.</summary>
    public static T With<T>(this T node, params ReadOnlySpan<Component> components)
        where T : Node
    {
        foreach (var component in components)
            node.Add(component);
        return node;
    }
}
