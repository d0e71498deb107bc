namespace Game.Events.LevelPages;

/// <summary>Turns pages that lie side by side, each as wide as the carousel, by drag, wheel or call.</summary>
public sealed class CarouselWidget : HotArea, IDrag, IWheel
{
    public enum UpdateType
    {
        Auto,
        Scroll,
        Click,
    }

    const float WheelStep = 100;
    const float WheelNotch = 120;

    readonly Node content;
    float? target;
    float velocity;

    public CarouselWidget(Node content)
    {
        this.content = content;
        content.Anchor = Anchor.Left;
        content.Pivot = new(0, .5f);
        X = 0;
        this.With(new Mask(), content);
    }

    public event Action<int, UpdateType>? ItemChangeEvent;

    /// <summary>Raised for every step of a drag or the wheel: true for a drag to the left, or the wheel turned up.</summary>
    public event Action<bool>? OnScrollEvent;

    /// <summary>The smoothing time of a snap, in seconds.</summary>
    public float Duration { get; set; } = .12f;

    /// <summary>The speed with which a snap starts.</summary>
    public float Velocity { get; set; }

    /// <summary>How far the pages can be pulled past either end, as a share of a page.</summary>
    public float BounceSize { get; set; } = .2f;

    /// <summary>The current page.</summary>
    public new int Index { get; private set; }

    float PageWidth => Rect.Size.X;
    float MinX => (1 - BounceSize) * PageWidth - content.Rect.Size.X;
    float MaxX => BounceSize * PageWidth;

    float X
    {
        get => content.Position.X;
        set => content.Position = content.Position with { X = value };
    }

    public void Next() => Turn(-PageWidth);

    public void Back() => Turn(PageWidth);

    /// <summary>Jumps to a page without raising an event.</summary>
    public void SetIndex(int index)
    {
        target = null;
        (content as LayoutGroup)?.Arrange();
        UpdateIndex(-PageWidth * index);
        X = -PageWidth * Index;
    }

    public void InvokeItemChangeEvent(UpdateType type) => ItemChangeEvent?.Invoke(Index, type);

    public void OnBeginDrag(Pointer pointer) => target = null;

    public void OnDrag(Pointer pointer)
    {
        ScrollByStep(pointer.Delta.X / WorldScale);
        OnScrollEvent?.Invoke(pointer.Position.X < pointer.PressedAt.X);
    }

    public void OnEndDrag(Pointer pointer) => Snap();

    public void OnWheel(Vector2 by)
    {
        ScrollByStep(WheelStep * by.Y / WheelNotch);
        Snap();
        OnScrollEvent?.Invoke(by.Y > 0);
    }

    // A critically damped spring.
    protected override void OnLateUpdate()
    {
        if (target is not { } rest)
            return;
        var seconds = App.Clock.Delta;
        var stiffness = 2 / Duration;
        var decay = MathF.Exp(-stiffness * seconds);
        var distance = X - rest;
        var pull = (velocity + stiffness * distance) * seconds;
        velocity = (velocity - stiffness * pull) * decay;
        X = rest + (distance + pull) * decay;
        if (MathF.Abs(X - rest) > .01f)
            return;
        X = rest;
        target = null;
    }

    void Turn(float by)
    {
        if (!UpdateIndex(X + by))
            return;
        Snap();
        InvokeItemChangeEvent(UpdateType.Click);
    }

    void ScrollByStep(float by)
    {
        if (X + by >= MinX && X + by <= MaxX)
            X += by;
        if (UpdateIndex(X))
            InvokeItemChangeEvent(UpdateType.Scroll);
    }

    void Snap()
    {
        velocity = Velocity;
        target = -PageWidth * Index;
    }

    /// <summary>Takes the nearest page that exists. Returns whether it is another one.</summary>
    bool UpdateIndex(float x)
    {
        var before = Index;
        Index = Math.Max(0, (int)MathF.Round(-Math.Max(x, MinX) / PageWidth));
        return Index != before;
    }
}
