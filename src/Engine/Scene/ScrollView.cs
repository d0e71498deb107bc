namespace Engine.Scene;

/// <summary>
/// Scrolls its content along one axis, by drag or wheel, with inertia and elastic ends. A drag along the other axis is
/// passed to the drag listener above.
/// </summary>
public class ScrollView : Graphic, IDrag, IWheel
{
    const float OverscrollFactor = .4f;

    readonly bool horizontal;
    readonly ScrollInertia inertia = new();
    bool dragging;

    /// <summary>
    /// Adds the content as a child and sets its anchor and pivot.
    /// </summary>
    public ScrollView(Node content, bool horizontal = false)
    {
        Content = content;
        this.horizontal = horizontal;
        content.Anchor = horizontal ? Anchor.Left : Anchor.Top;
        content.Pivot = horizontal ? new(0, .5f) : new(.5f, 1);
        Add(new Mask());
        Add(content);
    }

    public Node Content { get; }

    /// <summary>Content that fits cannot be pulled past its ends either.</summary>
    public bool LocksWhenContentFits { get; init; }

    /// <summary>
    /// The distance scrolled from the start. Setting it does not clamp: out of range it springs back.
    /// </summary>
    public float Offset
    {
        get => horizontal ? -Content.Position.X : Content.Position.Y;
        set => Content.Position = horizontal ? new(-value, Content.Position.Y) : new(Content.Position.X, value);
    }

    public float MaxOffset => MathF.Max(0, Along(Content.Rect.Size) - Along(Rect.Size));

    /// <summary>In units per second; 0 when the content jumps.</summary>
    protected float Speed => MathF.Abs(inertia.Velocity);

    /// <summary>Scrolls to the offset at once, clamped to the content, and stops the inertia.</summary>
    public void JumpTo(float offset)
    {
        Offset = Math.Clamp(offset, 0, MaxOffset);
        inertia.Stop();
    }

    public void OnBeginDrag(Pointer pointer)
    {
        var travel = Vector2.Abs(pointer.Position - pointer.PressedAt);
        if (travel.X > travel.Y != horizontal)
            pointer.PassDragToParent();
        else
            dragging = MaxOffset > 0 || !LocksWhenContentFits;
    }

    public void OnDrag(Pointer pointer)
    {
        if (!dragging)
            return;
        var by = Forward(pointer.Delta / WorldScale);
        var outside = Offset < 0 && by < 0 || Offset > MaxOffset && by > 0;
        Offset += by * (outside ? OverscrollFactor : 1);
    }

    public void OnEndDrag(Pointer pointer) => dragging = false;

    public void OnWheel(Vector2 by) => JumpTo(Offset - (horizontal && by.Y == 0 ? -by.X : by.Y));

    protected internal override void OnLateUpdate()
    {
        if (App.Pointer.WentDown && Rect.Contains(ToLocal(App.Pointer.PressedAt)))
            inertia.Stop();
        var seconds = App.Clock.RealDelta;
        if (seconds <= 0)
            return;
        if (dragging)
            inertia.Drag(Offset, seconds);
        else
            Offset = inertia.Next(Offset, Math.Clamp(Offset, 0, MaxOffset), seconds);
        inertia.LastPosition = Offset;
    }

    protected internal override void OnDisable()
    {
        dragging = false;
        inertia.Stop();
    }

    protected internal override void Draw(Painter on, SKRect r) { }

    float Along(Vector2 v) => horizontal ? v.X : v.Y;

    float Forward(Vector2 v) => horizontal ? -v.X : v.Y;
}
