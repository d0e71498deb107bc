namespace Engine.Scene;

/// <summary>
/// Does something around the drawing of its node and all that is in it: cuts it off, fades it as one, lets light run over it.
/// The canvas is saved before <see cref="Open"/> and restored after <see cref="Close"/>.
/// </summary>
public abstract class DrawScope : Component
{
    /// <summary>What lies outside the node's rectangle cannot be touched.</summary>
    protected internal virtual bool ClipsPointer => false;

    protected internal abstract void Open(Painter on, SKRect r);

    protected internal virtual void Close(Painter on, SKRect r) { }
}
