namespace Game.Modes.Boards.Effects;

/// <summary>
/// Animates a dropped piece: it glides into its cells, squashes, and fills with colour from its centre outwards.
/// </summary>
/// <param name="dropOffset">Where the piece was released, relative to where it lands.</param>
/// <param name="center">The centre of the landed piece.</param>
sealed class PieceLanding(Vector2 dropOffset, Vector2 center, double start)
{
    const float GlideSeconds = .05f;
    public const float SettleSeconds = .16f;
    const float FillSeconds = .18f;
    const float DelayPerCell = .02f;

    /// <summary>The tiles of a dragged piece are smaller than their cells.</summary>
    const float DraggedScale = .88f;

    /// <summary>Long enough for the last cell of the longest piece.</summary>
    const float Seconds = GlideSeconds + FillSeconds + 5 * DelayPerCell;

    public static readonly Vector2 Squashed = new(1.06f, .94f);

    public bool IsOver(double now) => now >= start + Seconds;

    /// <summary>The transform that maps a unit square to the tile landing at that position.</summary>
    public Matrix3x2 TransformAt(Vector2 tileCenter, float cellSize, double now)
    {
        var age = (float)(now - start);
        var flying = 1 - Ease.OutQuad.At(Math.Clamp(age / GlideSeconds, 0, 1));
        var settled = Ease.OutQuad.At(Math.Clamp((age - GlideSeconds) / SettleSeconds, 0, 1));
        var scale = age < GlideSeconds ? Vector2.One : Vector2.Lerp(Squashed, Vector2.One, settled);
        return Matrix3x2.CreateScale(cellSize * float.Lerp(1, DraggedScale, flying))
            * Matrix3x2.CreateScale(scale, center - tileCenter)
            * Matrix3x2.CreateTranslation(tileCenter + dropOffset * flying);
    }

    /// <summary>How far the tile has filled with colour, from 0 to 1.</summary>
    public float FillAt(Vector2 tileCenter, float cellSize, double now)
    {
        var age = (float)(now - start);
        var delay = Vector2.Distance(tileCenter, center) / cellSize * DelayPerCell;
        return Math.Clamp((age - GlideSeconds - delay) / FillSeconds, 0, 1);
    }
}
