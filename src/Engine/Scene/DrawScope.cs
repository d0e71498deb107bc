namespace Engine.Scene;

/// <summary>
/// Wraps the drawing of a node and its descendants, for example to clip them or fade them as a group. A node can have
/// only one.
/// </summary>
public abstract class DrawScope : Component
{
    /// <summary>Whether the pointer, too, is clipped to the node's rectangle.</summary>
    protected internal virtual bool ClipsPointer => false;

    /// <summary>Draws the content, once or part by part. Clips and layers that are left open end with the call.</summary>
    protected internal abstract void Draw(Painter on, SKRect r, Stage.Content content);
}
