namespace Engine.Timing;

/// <summary>
/// What can be changed over time. Places are those of the parent, or of the canvas when <c>world</c> is asked for.
/// Degrees are plain numbers: 720 turns twice.
/// </summary>
public static class Tweening
{
    public static Change MoveTo(this Node node, Vector2 to, float seconds, Ease? ease = null, Vector2? from = null, bool world = false) =>
        new(node, Place(world), Lanes.XY, In(from), In(to), seconds, ease);

    public static Change MoveXTo(this Node node, float x, float seconds, Ease? ease = null, float? from = null, bool world = false) =>
        new(node, Place(world), Lanes.X, In(from), new(x), seconds, ease);

    public static Change MoveYTo(this Node node, float y, float seconds, Ease? ease = null, float? from = null, bool world = false) =>
        new(node, Place(world), Lanes.Y, In(from), new(y), seconds, ease);

    /// <summary>From where it is through all points, in a soft line or straight from one to the next.</summary>
    public static Change MoveAlong(this Node node, Vector2[] points, float seconds, Ease? ease = null, bool straight = false, bool world = false)
    {
        Route? route = null;
        return new(node, Place(world), Lanes.XY, null, In(points[^1]), seconds, ease,
            (from, _, t) => In((route ??= new([new(from.X, from.Y), .. points], straight)).At(t)));
    }

    /// <summary>In one or more arcs of that height.</summary>
    public static Change JumpTo(this Node node, Vector2 to, float height, float seconds, Ease? ease = null, int jumps = 1, bool world = false) =>
        new(node, Place(world), Lanes.XY, null, In(to), seconds, ease ?? Ease.Linear, (from, to, t) =>
        {
            var arc = t * jumps % 1;
            return from + (to - from) * t + new Vector4(0, t < 1 ? 4 * height * arc * (1 - arc) : 0, 0, 0);
        });

    /// <summary>To and fro so many times, less and less, and back to where it was.</summary>
    public static Change Shake(this Node node, Vector2 strength, float seconds, int times = 10) =>
        new(node, Property.Position, Lanes.XY, null, default, seconds, Ease.Linear,
            (from, _, t) => from + In(strength) * ((1 - t) * MathF.Sin(t * times * MathF.Tau)));

    public static Change SizeTo(this Node node, Vector2 to, float seconds, Ease? ease = null, Vector2? from = null) =>
        new(node, Property.Size, Lanes.XY, In(from), In(to), seconds, ease);

    public static Change ScaleTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new(node, Property.Scale, Lanes.XY, In(from), new(to), seconds, ease);

    public static Change ScaleTo(this Node node, Vector2 to, float seconds, Ease? ease = null, Vector2? from = null) =>
        new(node, Property.Scale, Lanes.XY, In(from), In(to), seconds, ease);

    public static Change ScaleXTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new(node, Property.Scale, Lanes.X, In(from), new(to), seconds, ease);

    public static Change ScaleYTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new(node, Property.Scale, Lanes.Y, In(from), new(to), seconds, ease);

    public static Change TurnTo(this Node node, float degrees, float seconds, Ease? ease = null, float? from = null) =>
        new(node, Property.Rotation, Lanes.X, In(from), new(degrees), seconds, ease);

    public static Change FadeTo(this Node node, float to, float seconds, Ease? ease = null, float? from = null) =>
        new(node, Property.Alpha, Lanes.X, In(from), new(to), seconds, ease);

    public static Change ColorTo<T>(this T colored, SKColor to, float seconds, Ease? ease = null, SKColor? from = null) where T : Component, IColored =>
        new(colored, Property.Color, Lanes.All, from is { } given ? Property.From(given) : null, Property.From(to), seconds, ease);

    /// <summary>Any number, handed on at every step.</summary>
    public static Change Vary(this Component owner, float from, float to, float seconds, Action<float> set, Ease? ease = null) =>
        new(owner, new(Lanes.X, _ => new(from), (_, v) => set(v.X)), Lanes.X, new(from), new(to), seconds, ease);

    /// <summary>Whole numbers only.</summary>
    public static Change Count(this Component owner, int from, int to, float seconds, Action<int> set, Ease? ease = null) =>
        owner.Vary(0, 1, seconds, t => set((int)Math.Round(from + ((double)to - from) * t)), ease);

    /// <summary>The first motion of that name in the branch.</summary>
    public static Motion? FindMotion(this Node branch, string id)
    {
        foreach (var part in branch.Parts)
            if (part is Motion motion && motion.Id == id) return motion;
        foreach (var child in branch.Children)
            if (child.FindMotion(id) is { } found) return found;
        return null;
    }

    /// <summary>Plays all motions of that name in the branch from their beginning. The one that ends last comes back, to be waited for.</summary>
    public static Tween? PlayMotions(this Node branch, string id)
    {
        Tween? last = null;
        foreach (var part in branch.Parts)
            if (part is Motion motion && motion.Id == id)
            {
                motion.Tween.Restart();
                last = Later(last, motion.Tween);
            }
        foreach (var child in branch.Children) last = Later(last, child.PlayMotions(id));
        return last;
    }

    static Tween? Later(Tween? one, Tween? other) =>
        other is not { Loops: >= 0 } || one?.Length >= other.Length ? one : other;

    static Property Place(bool world) => world ? Property.WorldPosition : Property.Position;
    static Vector4 In(Vector2 v) => new(v, 0, 0);
    static Vector4? In(Vector2? v) => v is { } given ? In(given) : null;
    static Vector4? In(float? v) => v is { } given ? new(given) : null;
}
