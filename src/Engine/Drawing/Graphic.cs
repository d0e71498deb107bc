namespace Engine.Drawing;

/// <summary>A node with a picture of its own.</summary>
public abstract class Graphic : Node
{
    /// <summary>Changes the colours of this one picture, at no cost.</summary>
    public SKColorFilter? Filter { get; set; }
    /// <summary>Stops the pointer. Labels and sparks let it through.</summary>
    public bool Solid { get; set; } = true;

    /// <summary>Whether the pointer meets it there, in its own numbers.</summary>
    protected internal virtual bool Covers(Vector2 place) => Rect.Contains(place);

    /// <summary>The rectangle is the node's own, ready for Skia.</summary>
    protected internal abstract void Draw(Painter on, SKRect r);
}
