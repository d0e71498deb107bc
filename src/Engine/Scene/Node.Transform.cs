namespace Engine.Scene;

// Where a node is and how large: its tie to the parent, and the matrix that follows from it.
public partial class Node
{
    Anchor anchor = Anchor.Center;
    Vector2 position;
    Vector2 size;
    Vector2 scale = Vector2.One;
    Vector2 pivot = new(.5f);
    float rotation;

    Matrix3x2 world;
    Matrix3x2 inverse;
    Vector2 resolvedSize;
    bool transformDirty = true;
    bool collapsed; // a stale node has only stale children

    public Anchor Anchor
    {
        get => anchor;
        set => Set(ref anchor, value);
    }

    /// <summary>From the anchor to the pivot.</summary>
    public Vector2 Position
    {
        get => position;
        set => Set(ref position, value);
    }
    public Vector2 Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>Degrees, against the clock.</summary>
    public float Rotation
    {
        get => rotation;
        set => Set(ref rotation, value);
    }

    /// <summary>For a stretched side: how much longer than the parent's.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            if (Set(ref size, value))
                parent?.ChildChanged();
        }
    }

    /// <summary>Passed on to all children.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>A column, a row or a grid leaves this child where it is.</summary>
    public bool IgnoresLayout { get; init; }

    /// <summary>In a row, this child shares the room that is left.</summary>
    public bool Grows { get; init; }

    /// <summary>When false, no pointer reaches this branch.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>From the anchor's lower left end to the node's own lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => position - size * pivot;
        set => (Size, Position) = (OffsetMax - value, value + (OffsetMax - value) * pivot);
    }

    /// <summary>From the anchor's upper right end to the node's own upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => position + size * (Vector2.One - pivot);
        set => (Size, Position) = (value - OffsetMin, OffsetMin + (value - OffsetMin) * pivot);
    }

    /// <summary>The node's own rectangle: (0, 0) is its pivot.</summary>
    public Rect Rect
    {
        get
        {
            UpdateTransform();
            return new(-pivot * resolvedSize, resolvedSize);
        }
    }
    public ref readonly Matrix3x2 World
    {
        get
        {
            UpdateTransform();
            return ref world;
        }
    }

    /// <summary>The pivot's place on the canvas, whose centre is (0, 0).</summary>
    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = parent == null ? value : parent.ToLocal(value) - AnchorPoint(parent.Rect);
    }

    public Vector2 WorldCenter => ToWorld(Rect.Center);

    /// <summary>Shrunk to nothing: there is nothing to see, and every point lies on its pivot.</summary>
    internal bool Collapsed
    {
        get
        {
            UpdateTransform();
            return collapsed;
        }
    }

    /// <summary>How much larger the node shows than its own numbers say.</summary>
    public float WorldScale => MathF.Sqrt(MathF.Abs(World.GetDeterminant()));

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 point)
    {
        UpdateTransform();
        return Vector2.Transform(point, inverse);
    }

    /// <summary>Lower left, upper left, upper right, lower right, on the canvas.</summary>
    public void WorldCorners(Span<Vector2> corners)
    {
        var r = Rect;
        (corners[0], corners[1], corners[2], corners[3]) = (
            ToWorld(r.Min),
            ToWorld(new(r.Min.X, r.Max.Y)),
            ToWorld(r.Max),
            ToWorld(new(r.Max.X, r.Min.Y))
        );
    }

    /// <summary>Takes the node to another parent without a visible jump.</summary>
    public void Reparent(Node other)
    {
        var place = WorldPosition;
        var angle = Angle(World);
        var width = WorldScale;
        other.Add(this);
        WorldPosition = place;
        Rotation += (angle - Angle(World)) * 180 / MathF.PI;
        if (WorldScale > 0)
            Scale *= width / WorldScale;
    }

    /// <summary>The size this node wants when a column is that wide; 0 leaves the width to the node.</summary>
    protected internal virtual Vector2 Measure(float width) => Size;

    /// <summary>Takes less than it wants where a row is too narrow for all.</summary>
    internal virtual bool Shrinks => false;

    internal virtual void ChildChanged() { }

    static float Angle(in Matrix3x2 m) => MathF.Atan2(m.M12, m.M11);

    Vector2 AnchorPoint(Rect room) => room.Min + room.Size * (anchor.Min + (anchor.Max - anchor.Min) * pivot);

    bool Set<T>(ref T field, T value)
        where T : IEquatable<T>
    {
        if (field.Equals(value))
            return false;
        field = value;
        InvalidateTransform();
        return true;
    }

    void InvalidateTransform()
    {
        if (transformDirty)
            return;
        transformDirty = true;
        for (var i = 0; i < children.Count; i++)
            children[i].InvalidateTransform();
    }

    void UpdateTransform()
    {
        if (!transformDirty)
            return;
        var room = parent?.Rect ?? default;
        resolvedSize = room.Size * (anchor.Max - anchor.Min) + size;
        world =
            Matrix3x2.CreateScale(scale)
            * Matrix3x2.CreateRotation(rotation * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(AnchorPoint(room) + position);
        if (parent != null)
            world *= parent.world;
        collapsed = !Matrix3x2.Invert(world, out inverse);
        if (collapsed)
            inverse = default;
        transformDirty = false;
    }
}
