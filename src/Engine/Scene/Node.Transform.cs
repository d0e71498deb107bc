namespace Engine.Scene;

// A node's position and size relative to its parent, and the world matrix that follows from them.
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
    bool transformDirty = true; // if set, it is set on all descendants too
    bool collapsed;

    public Anchor Anchor
    {
        get => anchor;
        set => Set(ref anchor, value);
    }

    /// <summary>The offset from the anchor to the pivot, in the parent's units, y up.</summary>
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

    /// <summary>
    /// The point that the node is placed by, and scales and rotates around: (0, 0) bottom left to (1, 1) top right.
    /// </summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The rotation in degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set => Set(ref rotation, value);
    }

    /// <summary>
    /// The size before scaling. On a stretched axis it is added to the anchored span; <see cref="Rect"/> has the
    /// result.
    /// </summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            if (Set(ref size, value))
                parent?.ChildChanged();
        }
    }

    /// <summary>
    /// The opacity from 0 to 1, multiplied into all descendants. At 0 the subtree also ignores the pointer.
    /// </summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether a parent <see cref="LayoutGroup"/> leaves this node where it is.</summary>
    public bool IgnoresLayout { get; init; }

    /// <summary>Whether this node takes a share of the spare width of its <see cref="Row"/>.</summary>
    public bool Grows { get; set; }

    /// <summary>When false, the pointer passes through this node and its descendants.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>
    /// The offset from the anchor's bottom left corner to the node's. Setting it keeps <see cref="OffsetMax"/>.
    /// </summary>
    public Vector2 OffsetMin
    {
        get => position - size * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>
    /// The offset from the anchor's top right corner to the node's. Setting it keeps <see cref="OffsetMin"/>.
    /// </summary>
    public Vector2 OffsetMax
    {
        get => position + size * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The node's rectangle in local coordinates, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            UpdateTransform();
            return new(-pivot * resolvedSize, resolvedSize);
        }
    }

    /// <summary>The transform from local coordinates to the canvas.</summary>
    public ref readonly Matrix3x2 World
    {
        get
        {
            UpdateTransform();
            return ref world;
        }
    }

    /// <summary>The pivot's position on the canvas, whose centre is (0, 0).</summary>
    public Vector2 WorldPosition
    {
        get => World.Translation;
        set => Position = parent == null ? value : parent.ToLocal(value) - AnchorPoint(parent.Rect);
    }

    public Vector2 WorldCenter => ToWorld(Rect.Center);

    /// <summary>Whether the node is scaled to zero. It is then not drawn, and every point maps to its pivot.</summary>
    internal bool Collapsed
    {
        get
        {
            UpdateTransform();
            return collapsed;
        }
    }

    /// <summary>The combined scale of this node and its ancestors, as one factor.</summary>
    public float WorldScale => MathF.Sqrt(MathF.Abs(World.GetDeterminant()));

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    public Vector2 ToLocal(Vector2 point)
    {
        UpdateTransform();
        return Vector2.Transform(point, inverse);
    }

    /// <summary>Moves the node to another parent, keeping its position, rotation and scale on the canvas.</summary>
    public void Reparent(Node newParent)
    {
        var worldPosition = WorldPosition;
        var angle = Angle(World);
        var worldScale = WorldScale;
        newParent.Add(this);
        WorldPosition = worldPosition;
        Rotation += (angle - Angle(World)) * 180 / MathF.PI;
        if (WorldScale > 0)
            Scale *= worldScale / WorldScale;
    }

    /// <summary>The node's preferred size for the available width; 0 means that the width is unconstrained.</summary>
    protected internal virtual Vector2 Measure(float width) => Size;

    /// <summary>Whether the node gives up width when its row is too narrow.</summary>
    internal virtual bool Shrinks => false;

    internal virtual void ChildChanged() { }

    void SetOffsets(Vector2 min, Vector2 max)
    {
        Size = max - min;
        Position = min + (max - min) * pivot;
    }

    static float Angle(in Matrix3x2 m) => MathF.Atan2(m.M12, m.M11);

    Vector2 AnchorPoint(Rect parentRect) =>
        parentRect.Min + parentRect.Size * (anchor.Min + (anchor.Max - anchor.Min) * pivot);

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
        var parentRect = parent?.Rect ?? default;
        resolvedSize = parentRect.Size * (anchor.Max - anchor.Min) + size;
        world =
            Matrix3x2.CreateScale(scale)
            * Matrix3x2.CreateRotation(rotation * MathF.PI / 180)
            * Matrix3x2.CreateTranslation(AnchorPoint(parentRect) + position);
        if (parent != null)
            world *= parent.world;
        collapsed = !Matrix3x2.Invert(world, out inverse);
        if (collapsed)
            inverse = default;
        transformDirty = false;
    }
}
