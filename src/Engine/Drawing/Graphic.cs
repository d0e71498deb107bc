namespace Engine.Drawing;

/// <summary>A node that draws something and can be hit by the pointer.</summary>
public abstract class Graphic : Node
{
    SKColorFilter? combined;
    (SKColorFilter?, float) combinedFrom;

    /// <summary>Desaturates this graphic alone, from 0 to 1. <see cref="Greyscale"/> includes the children.</summary>
    public float Grey { get; set; }

    /// <summary>When false, the pointer passes through to what is behind, as it does for text and particles.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>A colour filter for this graphic alone; it needs no offscreen layer.</summary>
    protected SKColorFilter? Filter { get; set; }

    /// <summary>Whether a point in the node's local coordinates hits the graphic.</summary>
    protected internal virtual bool HitTest(Vector2 place) => Rect.Contains(place);

    /// <summary>
    /// Called for every drawn frame, so it must not allocate. <paramref name="r"/> is the node's local rectangle in
    /// Skia coordinates (y down).
    /// </summary>
    protected internal abstract void Draw(Painter on, SKRect r);

    /// <summary>The graphic's filter combined with its own and the inherited desaturation.</summary>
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
