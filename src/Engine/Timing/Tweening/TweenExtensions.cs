namespace Engine.Timing.Tweening;

/// <summary>
/// Starts tweens on nodes. Positions are in the parent's coordinates, or the canvas's with <c>world</c>. The default
/// ease is <see cref="Ease.OutQuad"/>.
/// </summary>
public static class TweenExtensions
{
    public static PropertyTween MoveTo(
        this Node node,
        Vector2 to,
        float seconds,
        Ease? ease = null,
        Vector2? from = null,
        bool world = false
    ) => new(node, PositionProperty(world), Axes.XY, Widen(from), Widen(to), seconds, ease);

    public static PropertyTween MoveXTo(
        this Node node,
        float x,
        float seconds,
        Ease? ease = null,
        float? from = null,
        bool world = false
    ) => new(node, PositionProperty(world), Axes.X, Widen(from), new(x), seconds, ease);

    public static PropertyTween MoveYTo(
        this Node node,
        float y,
        float seconds,
        Ease? ease = null,
        float? from = null,
        bool world = false
    ) => new(node, PositionProperty(world), Axes.Y, Widen(from), new(y), seconds, ease);

    /// <summary>Moves from the current position through all points, on a spline or in straight lines.</summary>
    public static PropertyTween MoveAlong(
        this Node node,
        Vector2[] points,
        float seconds,
        Ease? ease = null,
        bool straight = false,
        bool world = false
    )
    {
        TweenPath? path = null;
        return new(
            node,
            PositionProperty(world),
            Axes.XY,
            null,
            Widen(points[^1]),
            seconds,
            ease,
            (from, _, t) => Widen((path ??= new([new(from.X, from.Y), .. points], straight)).At(t))
        );
    }

    /// <summary>Moves in one or more arcs of the given height; the default ease is linear.</summary>
    public static PropertyTween JumpTo(
        this Node node,
        Vector2 to,
        float height,
        float seconds,
        Ease? ease = null,
        int jumps = 1,
        bool world = false
    ) =>
        new(
            node,
            PositionProperty(world),
            Axes.XY,
            null,
            Widen(to),
            seconds,
            ease ?? Ease.Linear,
            (from, to, t) =>
            {
                var arc = t * jumps % 1;
                return from + (to - from) * t + new Vector4(0, t < 1 ? 4 * height * arc * (1 - arc) : 0, 0, 0);
            }
        );

    /// <summary>Oscillates around the current position with falling strength and ends where it began.</summary>
    public static PropertyTween Shake(this Node node, Vector2 strength, float seconds, int times = 10) =>
        new(
            node,
            Property.Position,
            Axes.XY,
            null,
            default,
            seconds,
            Ease.Linear,
            (from, _, t) => from + Widen(strength) * ((1 - t) * MathF.Sin(t * times * MathF.Tau))
        );

    public static PropertyTween SizeTo(
        this Node node,
        Vector2 to,
        float seconds,
        Ease? ease = null,
        Vector2? from = null
    ) => new(node, Property.Size, Axes.XY, Widen(from), Widen(to), seconds, ease);

    public static PropertyTween ScaleTo(
        this Node node,
        float to,
        float seconds,
        Ease? ease = null,
        float? from = null
    ) => new(node, Property.Scale, Axes.XY, Widen(from), new(to), seconds, ease);

    public static PropertyTween ScaleTo(
        this Node node,
        Vector2 to,
        float seconds,
        Ease? ease = null,
        Vector2? from = null
    ) => new(node, Property.Scale, Axes.XY, Widen(from), Widen(to), seconds, ease);

    public static PropertyTween ScaleXTo(
        this Node node,
        float to,
        float seconds,
        Ease? ease = null,
        float? from = null
    ) => new(node, Property.Scale, Axes.X, Widen(from), new(to), seconds, ease);

    public static PropertyTween ScaleYTo(
        this Node node,
        float to,
        float seconds,
        Ease? ease = null,
        float? from = null
    ) => new(node, Property.Scale, Axes.Y, Widen(from), new(to), seconds, ease);

    /// <summary>Rotates anticlockwise to an angle that is not wrapped: 720 turns twice.</summary>
    public static PropertyTween RotateTo(
        this Node node,
        float degrees,
        float seconds,
        Ease? ease = null,
        float? from = null
    ) => new(node, Property.Rotation, Axes.X, Widen(from), new(degrees), seconds, ease);

    public static PropertyTween FadeTo(
        this Node node,
        float to,
        float seconds,
        Ease? ease = null,
        float? from = null
    ) => new(node, Property.Alpha, Axes.X, Widen(from), new(to), seconds, ease);

    public static PropertyTween ColorTo<T>(
        this T colored,
        SKColor to,
        float seconds,
        Ease? ease = null,
        SKColor? from = null
    )
        where T : Component, IColored =>
        new(
            colored,
            Property.Color,
            Axes.All,
            from is { } given ? Property.FromColor(given) : null,
            Property.FromColor(to),
            seconds,
            ease
        );

    /// <summary>
    /// Passes a changing number to <paramref name="set"/>. Unlike the others, it does not replace an earlier tween:
    /// kill that one yourself.
    /// </summary>
    public static PropertyTween TweenFloat(
        this Component owner,
        float from,
        float to,
        float seconds,
        Action<float> set,
        Ease? ease = null
    ) => new(owner, new(Axes.X, _ => new(from), (_, v) => set(v.X)), Axes.X, new(from), new(to), seconds, ease);

    /// <summary>Like <see cref="TweenFloat"/>, rounded to whole numbers.</summary>
    public static PropertyTween TweenInt(
        this Component owner,
        int from,
        int to,
        float seconds,
        Action<int> set,
        Ease? ease = null
    ) => owner.TweenFloat(0, 1, seconds, t => set((int)Math.Round(from + ((double)to - from) * t)), ease);

    /// <summary>The first motion with this id on the node or its descendants.</summary>
    public static Motion? FindMotion(this Node root, string id)
    {
        foreach (var component in root.Components)
            if (component is Motion motion && motion.Id == id)
                return motion;
        foreach (var child in root.Children)
            if (child.FindMotion(id) is { } found)
                return found;
        return null;
    }

    /// <summary>
    /// Restarts all motions with this id on the node and its descendants, and returns the longest that ends, to wait
    /// for.
    /// </summary>
    public static Tween? PlayMotions(this Node root, string id)
    {
        Tween? last = null;
        foreach (var component in root.Components)
            if (component is Motion motion && motion.Id == id)
            {
                motion.Tween.Restart();
                last = Longer(last, motion.Tween);
            }
        foreach (var child in root.Children)
            last = Longer(last, child.PlayMotions(id));
        return last;
    }

    static Tween? Longer(Tween? one, Tween? other) =>
        other is not { Loops: >= 0 } || one?.Length >= other.Length ? one : other;

    static Property PositionProperty(bool world) => world ? Property.WorldPosition : Property.Position;

    static Vector4 Widen(Vector2 v) => new(v, 0, 0);

    static Vector4? Widen(Vector2? v) => v is { } given ? Widen(given) : null;

    static Vector4? Widen(float? v) => v is { } given ? new(given) : null;
}
