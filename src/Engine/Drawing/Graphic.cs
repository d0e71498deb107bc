namespace Engine.Drawing;

/// <summary>A node with a picture of its own.</summary>
public abstract class Graphic : Node
{
    SKColorFilter? combined;
    (SKColorFilter?, float) combinedFrom;

    /// <summary>How much of its colour is gone, from 0 to 1. For all that a node holds there is <see cref="Greyscale"/>.</summary>
    public float Grey { get; set; }

    /// <summary>Stops the pointer. Labels and sparks let it through.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Changes the colours of this one picture, at no cost.</summary>
    protected SKColorFilter? Filter { get; set; }

    /// <summary>Whether the pointer meets it there, in its own numbers.</summary>
    protected internal virtual bool HitTest(Vector2 place) => Rect.Contains(place);

    /// <summary>The rectangle is the node's own, ready for Skia.</summary>
    protected internal abstract void Draw(Painter on, SKRect r);

    /// <summary>Its own filter and grey together with the grey of what is around it.</summary>
    internal SKColorFilter? CombinedFilter(float inheritedGrey)
    {
        var grey = 1 - (1 - Grey) * (1 - inheritedGrey);
        if (grey <= 0)
            return Filter;
        if (combinedFrom != (Filter, grey))
        {
            combined = Greyscale.Filter(grey, Filter);
            combinedFrom = (Filter, grey);
        }
        return combined;
    }
}
