namespace Engine.Scene;

/// <summary>
/// Wraps the drawing of a node and its descendants, for example to clip them or fade them as a group. The canvas is
/// saved before <see cref="Open"/> and restored after <see cref="Close"/>. A node can have only one.
/// </summary>
public abstract class DrawScope : Component
{
    /// <summary>Whether the pointer, too, is clipped to the node's rectangle.</summary>
    protected internal virtual bool ClipsPointer => false;

    protected internal abstract void Open(Painter on, SKRect r);

    protected internal virtual void Close(Painter on, SKRect r) { }
}
