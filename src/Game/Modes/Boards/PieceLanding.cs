namespace Game.Modes.Boards;

/// <summary>A piece comes down on the board: it glides from the hand into its cells, gives way, and its dishes fill with colour from the middle outwards.</summary>
/// <param name="from">Where the hand let go, counted from where it belongs.</param>
/// <param name="middle">The piece's own.</param>
sealed class PieceLanding(Vector2 from, Vector2 middle, double start)
{
    const float GlideSeconds = .05f;
    const float SettleSeconds = .16f;
    const float FillSeconds = .18f;
    const float DelayPerCell = .02f;

    /// <summary>In the hand, tiles leave gaps between them.</summary>
    const float DraggedScale = .88f;

    /// <summary>For the last cell of the longest piece.</summary>
    const float Seconds = GlideSeconds + FillSeconds + 5 * DelayPerCell;

    static readonly Vector2 squashed = new(1.06f, .94f);

    public bool IsOver(double now) => now >= start + Seconds;

    /// <summary>The tile that belongs there, as a box of the size 1 is drawn.</summary>
    public Matrix3x2 TransformAt(Vector2 at, float width, double now)
    {
        var age = (float)(now - start);
        var flying = 1 - Ease.OutQuad.At(Math.Clamp(age / GlideSeconds, 0, 1));
        var scale =
            age < GlideSeconds
                ? Vector2.One
                : Vector2.Lerp(
                    squashed,
                    Vector2.One,
                    Ease.OutQuad.At(Math.Min(1, (age - GlideSeconds) / SettleSeconds))
                );
        return Matrix3x2.CreateScale(width * float.Lerp(1, DraggedScale, flying))
            * Matrix3x2.CreateScale(scale, middle - at)
            * Matrix3x2.CreateTranslation(at + from * flying);
    }

    /// <summary>How much of its dish is filled.</summary>
    public float FillAt(Vector2 at, float width, double now) =>
        Math.Clamp(
            ((float)(now - start) - GlideSeconds - Vector2.Distance(at, middle) / width * DelayPerCell) / FillSeconds,
            0,
            1
        );
}
