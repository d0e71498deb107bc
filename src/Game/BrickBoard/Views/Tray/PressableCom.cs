namespace Game.BrickBoard.Views.Tray;

/// <summary>Tells a tap on its node from a long press.</summary>
public sealed class PressableCom : Component, IPress, IDrag
{
    Action<Pointer>? clicked;
    Action<Pointer>? longPressed;
    Action<Pointer>? cancelled;
    bool active;
    bool running = true;

    /// <summary>When the press began; null once it has become anything else.</summary>
    double? pressTime;

    /// <summary>The seconds after which a press is a long one.</summary>
    public float ClickLimit { get; set; }

    bool IPressable.Interactable => IsActive();

    public bool IsActive() => active && running;

    public void SetActive(bool value) => active = value;

    public void SetRunning(bool value) => running = value;

    public void AddClickEvent(Action<Pointer> handler) => clicked += handler;

    public void RemoveClickEvent(Action<Pointer> handler) => clicked -= handler;

    public void AddLongPressEvent(Action<Pointer> handler) => longPressed += handler;

    public void RemoveLongPressEvent(Action<Pointer> handler) => longPressed -= handler;

    /// <summary>The handler is called at every release, and when a press becomes a drag.</summary>
    public void AddPressCancelEvent(Action<Pointer> handler) => cancelled += handler;

    public void RemovePressCancelEvent(Action<Pointer> handler) => cancelled -= handler;

    void IPress.OnDown(Pointer pointer)
    {
        if (IsActive())
            pressTime = App.Clock.Time;
    }

    protected override void OnUpdate()
    {
        if (!IsActive() || pressTime is not { } since || App.Clock.Time - since < ClickLimit)
            return;
        pressTime = null;
        longPressed?.Invoke(App.Pointer);
    }

    void IPress.OnUp(Pointer pointer)
    {
        cancelled?.Invoke(pointer);
        var isClick = App.Clock.Time - pressTime < ClickLimit;
        pressTime = null;
        if (isClick)
            clicked?.Invoke(pointer);
    }

    void IDrag.OnDrag(Pointer pointer)
    {
        if (!IsActive() || pressTime == null)
            return;
        cancelled?.Invoke(pointer);
        pressTime = null;
    }

    /// <summary>Forgets a press, so that its release is no tap.</summary>
    public void Forget() => pressTime = null;

    // The release will not arrive here.
    protected override void OnDisable() => Forget();
}
