namespace Engine.Scene;

/// <summary>
/// Scrolls its content along one axis, by drag or wheel, with inertia and elastic ends. A drag along the other axis is
/// passed to the drag listener above.
/// </summary>
public class ScrollView : Graphic, IDrag, IWheel
{
    const float Friction = 4;
    const float SpringBack = 12;
    const float OverscrollFactor = .4f;

    readonly bool horizontal;
    bool dragging;
    float speed;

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

    /// <summary>Scrolls to the offset at once, clamped to the content, and stops the inertia.</summary>
    public void JumpTo(float offset)
    {
        Offset = Math.Clamp(offset, 0, MaxOffset);
        speed = 0;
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
        if (App.Clock.RealDelta > 0)
            speed = float.Lerp(speed, by / App.Clock.RealDelta, .5f);
    }

    public void OnEndDrag(Pointer pointer) => dragging = false;

    public void OnWheel(Vector2 by) => JumpTo(Offset - (horizontal && by.Y == 0 ? -by.X : by.Y));

    protected internal override void OnLateUpdate()
    {
        if (App.Pointer.WentDown && Rect.Contains(ToLocal(App.Pointer.PressedAt)))
            speed = 0;
        if (dragging)
            return;
        var seconds = App.Clock.RealDelta;
        var clamped = Math.Clamp(Offset, 0, MaxOffset);
        if (clamped != Offset)
        {
            speed = 0;
            var overshoot = (Offset - clamped) * MathF.Exp(-SpringBack * seconds);
            Offset = clamped + (MathF.Abs(overshoot) < .5f ? 0 : overshoot);
        }
        else if (speed != 0)
        {
            Offset += speed * seconds;
            speed *= MathF.Exp(-Friction * seconds);
            if (MathF.Abs(speed) < 5)
                speed = 0;
        }
    }

    protected internal override void OnDisable()
    {
        dragging = false;
        speed = 0;
    }

    protected internal override void Draw(Painter on, SKRect r) { }

    float Along(Vector2 v) => horizontal ? v.X : v.Y;

    float Forward(Vector2 v) => horizontal ? -v.X : v.Y;
}
