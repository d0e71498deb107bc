namespace Engine.Scene;

/// <summary>
/// Shows a part of something longer. The finger and the wheel move it; let go it runs on, and past its end it comes back.
/// It moves along one axis; a drag along the other is left to the scroll around it.
/// </summary>
public class ScrollView : Graphic, IDrag, IWheel
{
    const float Friction = 4;
    const float SpringBack = 12;
    const float OverscrollFactor = .4f;

    readonly bool horizontal;
    bool dragging;
    float speed;

    public ScrollView(Node content, bool across = false)
    {
        Content = content;
        this.horizontal = across;
        content.Anchor = across ? Anchor.Left : Anchor.Top;
        content.Pivot = across ? new(0, .5f) : new(.5f, 1);
        Add(new Mask());
        Add(content);
    }

    public Node Content { get; }

    /// <summary>Units from the beginning.</summary>
    public float Offset
    {
        get => horizontal ? -Content.Position.X : Content.Position.Y;
        set => Content.Position = horizontal ? new(-value, Content.Position.Y) : new(Content.Position.X, value);
    }

    public float MaxOffset => MathF.Max(0, Along(Content.Rect.Size) - Along(Rect.Size));

    public void JumpTo(float offset)
    {
        Offset = Math.Clamp(offset, 0, MaxOffset);
        speed = 0;
    }

    public void OnBeginDrag(Pointer pointer)
    {
        var way = Vector2.Abs(pointer.Position - pointer.PressedAt);
        if (way.X > way.Y != horizontal)
            pointer.PassDragToParent();
        else
            dragging = true;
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
        var home = Math.Clamp(Offset, 0, MaxOffset);
        if (home != Offset)
        {
            speed = 0;
            var left = (Offset - home) * MathF.Exp(-SpringBack * seconds);
            Offset = home + (MathF.Abs(left) < .5f ? 0 : left);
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
