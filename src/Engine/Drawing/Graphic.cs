namespace Engine.Drawing;

/// <summary>A node that draws something and can be hit by the pointer.</summary>
public abstract class Graphic : Node
{
    static readonly SKColorFilter brighten = SKColorFilter.CreateLighting(SKColors.White, new(0x12, 0x12, 0x12));

    SKColorFilter? combined;
    (SKColorFilter?, float, bool) combinedFrom;

    /// <summary>Desaturates this graphic alone, from 0 to 1. <see cref="Greyscale"/> includes the children.</summary>
    public float Grey { get; set; }

    /// <summary>When false, the pointer passes through to what is behind, as it does for text and particles.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>A colour filter for this graphic alone; it needs no offscreen layer.</summary>
    protected SKColorFilter? Filter { get; set; }

    /// <summary>Whether the graphic fills its whole rectangle so that nothing shows through.</summary>
    protected internal virtual bool IsOpaque => false;

    /// <summary>Whether a point in the node's local coordinates hits the graphic.</summary>
    protected internal virtual bool HitTest(Vector2 place) => Rect.Contains(place);

    /// <summary>
    /// Called several times a frame, to find what changed and to draw it, so it must neither allocate nor advance
    /// anything. <paramref name="r"/> is the node's local rectangle in Skia coordinates (y down).
    /// </summary>
    protected internal abstract void Draw(Painter on, SKRect r);

    /// <summary>The graphic's filter combined with its own and the inherited desaturation, and the hover light.</summary>
    internal SKColorFilter? CombinedFilter(float inheritedGrey, bool lit)
    {
        var grey = 1 - (1 - Grey) * (1 - inheritedGrey);
        if (grey <= 0 && !lit)
            return Filter;
        if (combinedFrom != (Filter, grey, lit))
        {
            combined = grey > 0 ? Greyscale.Filter(grey, Filter) : Filter;
            if (lit)
                combined = combined == null ? brighten : SKColorFilter.CreateCompose(brighten, combined);
            combinedFrom = (Filter, grey, lit);
        }
        return combined;
    }
}
