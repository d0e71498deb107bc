namespace Engine.Timing.Tweening;

[Flags]
public enum Axes
{
    X = 1,
    Y = 2,
    Z = 4,
    W = 8,
    XY = X | Y,
    All = XY | Z | W,
}

/// <summary>
/// Something of a component that can change over time, as up to four numbers. It is known again: of two changes to the same
/// property the later one takes over, and one that moves x leaves y to the other.
/// </summary>
/// <param name="steps">It has nothing between two values.</param>
public sealed class Property(
    Axes lanes,
    Func<Component, Vector4> get,
    Action<Component, Vector4> set,
    Property? same = null,
    bool steps = false
)
{
    public static readonly Property Position = new(
        Axes.XY,
        static c => new(c.Node.Position, 0, 0),
        static (c, v) => c.Node.Position = new(v.X, v.Y)
    );
    public static readonly Property WorldPosition = new(
        Axes.XY,
        static c => new(c.Node.WorldPosition, 0, 0),
        static (c, v) => SetWorldPosition(c.Node, new(v.X, v.Y)),
        Position
    );
    public static readonly Property Size = new(
        Axes.XY,
        static c => new(c.Node.Size, 0, 0),
        static (c, v) => c.Node.Size = new(v.X, v.Y)
    );
    public static readonly Property Scale = new(
        Axes.XY,
        static c => new(c.Node.Scale, 0, 0),
        static (c, v) => c.Node.Scale = new(v.X, v.Y)
    );
    public static readonly Property Rotation = new(
        Axes.X,
        static c => new(c.Node.Rotation),
        static (c, v) => c.Node.Rotation = v.X
    );
    public static readonly Property Alpha = new(
        Axes.X,
        static c => new(c.Node.Alpha),
        static (c, v) => c.Node.Alpha = v.X
    );
    public static readonly Property Color = new(
        Axes.All,
        static c => FromColor(((IColored)c).Color),
        static (c, v) => ((IColored)c).Color = ToColor(v)
    );
    public static readonly Property Active = new(
        Axes.X,
        static c => new(c.Node.Active ? 1 : 0),
        static (c, v) => c.Node.Active = v.X > .5f,
        steps: true
    );
    public static readonly Property Page = new(
        Axes.X,
        static c => new(((Flipbook)c).Page),
        static (c, v) => ((Flipbook)c).Page = (int)(v.X + .5f),
        steps: true
    );

    static readonly Ease hold = new(static _ => 0);

    readonly Property? same = same;

    public Axes Axes => lanes;
    public bool Discrete => steps;

    /// <summary>Its course over these points.</summary>
    public Curve CurveThrough(params Keyframe[] keys) =>
        new(steps ? [.. keys.Select(static key => key with { Ease = hold })] : keys);

    public Vector4 Get(Component of) => get(of);

    public void Set(Component of, Vector4 value, Axes only)
    {
        if (only != lanes)
        {
            var rest = get(of);
            for (var i = 0; i < 4; i++)
                if (((int)only >> i & 1) == 0)
                    value[i] = rest[i];
        }
        set(of, value);
    }

    internal bool SameAs(Property other) => (same ?? this) == (other.same ?? other);

    static void SetWorldPosition(Node node, Vector2 point)
    {
        var here = node.WorldPosition;
        var there = point;
        if (node.Parent is { } parent)
        {
            here = parent.ToLocal(here);
            there = parent.ToLocal(there);
        }
        node.Position += there - here;
    }

    internal static Vector4 FromColor(SKColor c) => new Vector4(c.Red, c.Green, c.Blue, c.Alpha) / 255;

    static SKColor ToColor(Vector4 v)
    {
        v = Vector4.Clamp(v, Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
        return new((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
    }
}
