/*
 * Gives tweens one way to read and write different values of a component, by packing each into a
 * Vector4 through a getter and a setter. A PropertyTween reads its start with Get and writes with
 * Set, naming the axes it still owns; SameAs tells it whether a later tween competes for the same
 * value. Color and Page cast their target, so they work only on an IColored or a Flipbook.
 */
namespace Engine.Timing.Tweening;

/// <summary>
/// An animatable property of a component, as up to four numbers. Of two tweens on one property the later takes over,
/// axis by axis: one that moves x leaves y to the other.
/// </summary>
/// <param name="discrete">The value jumps between keyframes instead of being interpolated.</param>
public sealed class Property(
    Axes axes,
    Func<Component, Vector4> get,
    Action<Component, Vector4> set,
    Property? aliasOf = null,
    bool discrete = false
)
{
    public static readonly Property Position = new(
        Axes.XY,
        static c => new(c.Node.Position, 0, 0),
        static (c, v) => c.Node.Position = new(v.X, v.Y)
    );
    /// <summary>
    /// Counts as Position when tweens compete. It must stay below Position, since static fields are
    /// initialised in order and the alias would otherwise be null.
    /// </summary>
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
    /// <summary>
    /// A single number fills all four components of the vector, but the setter reads only X.
    /// </summary>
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

    /// <summary>The node is active while the value is above one half.</summary>
    public static readonly Property Active = new(
        Axes.X,
        static c => new(c.Node.Active ? 1 : 0),
        static (c, v) => c.Node.Active = v.X > .5f,
        discrete: true
    );
    /// <summary>
    /// Adding one half before the cast rounds to the nearest page: 2.5 gives 3.
    /// </summary>
    public static readonly Property Page = new(
        Axes.X,
        static c => new(((Flipbook)c).Page),
        static (c, v) => ((Flipbook)c).Page = (int)(v.X + .5f),
        discrete: true
    );

    /// <summary>
    /// Progress stays at 0 up to the next keyframe, which makes the steps of a discrete curve.
    /// </summary>
    static readonly Ease hold = new(static _ => 0);

    /// <summary>
    /// A field is needed because SameAs reads it from another instance, which a constructor
    /// parameter does not allow.
    /// </summary>
    readonly Property? aliasOf = aliasOf;

    public Axes Axes => axes;
    public bool Discrete => discrete;

    /// <summary>A curve through the keyframes, stepped if the property is discrete.</summary>
    public Curve CurveThrough(params Keyframe[] keys) =>
        new(discrete ? [.. keys.Select(static key => key with { Ease = hold })] : keys);

    public Vector4 Get(Component target) => get(target);

    public void Set(Component target, Vector4 value, Axes only)
    {
        if (only != axes)
        {
            // Fills the other axes with their present values, so that another tween's work on them
            // survives. With only = Y, which is 2, bit 1 is set: value[1] is kept and the rest are
            // overwritten.
            var current = get(target);
            for (var i = 0; i < 4; i++)
                if (((int)only >> i & 1) == 0)
                    value[i] = current[i];
        }
        set(target, value);
    }

    internal bool SameAs(Property other) => (aliasOf ?? this) == (other.aliasOf ?? other);

    static void SetWorldPosition(Node node, Vector2 point)
    {
        var here = node.WorldPosition;
        var there = point;
        if (node.Parent is { } parent)
        {
            here = parent.ToLocal(here);
            there = parent.ToLocal(there);
        }
        // Moves by the difference of the two points, so Position itself need not equal the node's
        // point in the parent's coordinates.
        node.Position += there - here;
    }

    internal static Vector4 FromColor(SKColor c) => new Vector4(c.Red, c.Green, c.Blue, c.Alpha) / 255;

    static SKColor ToColor(Vector4 v)
    {
        // Overshooting eases can leave the range from 0 to 1, which a byte cannot hold. The added
        // half rounds: .5 gives 128, and 1 gives 255.5, cut to 255.
        v = Vector4.Clamp(v, Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
        return new((byte)v.X, (byte)v.Y, (byte)v.Z, (byte)v.W);
    }
}
