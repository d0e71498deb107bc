namespace Engine.Input;

/// <summary>
/// The mouse or the first finger. The host's events are queued and delivered at the start of the next frame.
/// </summary>
public sealed class Pointer(Stage stage)
{
    const float DragThreshold = 16;
    const float DoubleClickSeconds = .4f;

    /// <summary>Nobody reads a new screen and aims at its button in less time than this.</summary>
    const float ReactionSeconds = .3f;

    /// <summary>A screen that fades in is still invisible, and so untouchable, in the frame after it was opened.</summary>
    const int FramesUntilCovered = 2;

    enum EventKind
    {
        Move,
        Press,
        Release,
        Wheel,
        Leave,
    }

    readonly Queue<(EventKind kind, Vector2 value)> events = [];
    Node? pressed;
    Node? clickable;
    Node? dragged;
    Node? hovered;
    Node? lastClicked;
    Vector2 lastClickPosition;
    double lastClickTime = double.NegativeInfinity;
    int framesSinceChange = FramesUntilCovered;
    bool dragging;
    bool inWindow;

    /// <summary>What the player last pointed with. The host sets it before it queues an event.</summary>
    public PointerKind Kind { get; set; }

    /// <summary>The button, piece or other pressable node under the mouse; while the mouse is down, the pressed one.</summary>
    public Node? Pressable { get; private set; }

    /// <summary>Whether the pointer is far enough from the latest press to be more than a click.</summary>
    public bool LeftPressPoint => Vector2.Distance(Position, PressedAt) >= DragThreshold;

    /// <summary>The position in canvas units, y up from the canvas centre.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>The position of the latest press.</summary>
    public Vector2 PressedAt { get; private set; }

    /// <summary>The movement since the previous event, not the previous frame.</summary>
    public Vector2 Delta { get; private set; }
    public bool Down { get; private set; }

    /// <summary>The wheel's movement in this frame.</summary>
    public Vector2 WheelDelta { get; private set; }

    /// <summary>True during the frame of a press, whether or not it hit anything.</summary>
    public bool WentDown { get; private set; }

    /// <summary>The number of quick clicks on one element, including this press: 2 for a double click.</summary>
    public int ClickCount { get; private set; }

    /// <summary>The front-most graphic under the press; null after the release.</summary>
    public Graphic? Touched { get; private set; }

    /// <summary>True for one frame after Escape, which stands in for a phone's back key.</summary>
    public bool BackKey { get; set; }

    public void Move(Vector2 position) => events.Enqueue((EventKind.Move, position));

    public void Press(Vector2 position) => events.Enqueue((EventKind.Press, position));

    public void Release(Vector2 position) => events.Enqueue((EventKind.Release, position));

    public void Wheel(Vector2 by) => events.Enqueue((EventKind.Wheel, by));

    /// <summary>Called by the host when the mouse leaves the window.</summary>
    public void Leave() => events.Enqueue((EventKind.Leave, default));

    internal void Deliver()
    {
        WentDown = false;
        WheelDelta = default;
        while (events.TryPeek(out var e))
        {
            // A press waits until what the last click, or an answer, has opened is there to catch it.
            if (e.kind == EventKind.Press && framesSinceChange < FramesUntilCovered)
                break;
            if (e.kind == EventKind.Release)
                framesSinceChange = 0;
            events.Dequeue();
            if (e.kind == EventKind.Wheel)
            {
                WheelDelta += e.value;
                SendWheel(e.value);
                continue;
            }
            inWindow = e.kind != EventKind.Leave;
            if (!inWindow)
                continue;
            Delta = e.value - Position;
            Position = e.value;
            switch (e.kind)
            {
                case EventKind.Press:
                    Begin(stage.HitTest(Position));
                    break;
                case EventKind.Release:
                    End(stage.HitTest(Position));
                    break;
                case EventKind.Move:
                    Hover(FindListener<IHover>(stage.HitTest(Position)));
                    if (Down)
                        Drag();
                    break;
            }
        }
        framesSinceChange++;
        FindPressable();
    }

    // Runs every frame, because screens also change under a mouse that rests.
    void FindPressable()
    {
        if (!Down)
            Pressable = Kind == PointerKind.Mouse && inWindow ? PressableAt(Position) : null;
        stage.Highlighted = Down ? null : Pressable;
    }

    Node? PressableAt(Vector2 point)
    {
        var node = FindListener<IPressable>(stage.HitTest(point));
        if (node == null || !node.Get<IPressable>()!.Interactable)
            return null;
        // A scrim that catches clicks all over the screen is not a button.
        var size = node.Rect.Size;
        return size.X * size.Y > Stage.CanvasSize.X * Stage.CanvasSize.Y / 2 ? null : node;
    }

    /// <summary>
    /// Ends the press without a click, as when the window loses focus. A drag in progress gets its end.
    /// </summary>
    public void Cancel()
    {
        WentDown = false; // or a panel that a quick tap has opened would take that tap for its own
        if (Down)
            End(null);
    }

    /// <summary>
    /// Keeps the press in progress from becoming a click, because a screen opens over the pressed button.
    /// </summary>
    public void ForgetClick()
    {
        clickable = null;
        framesSinceChange = 0;
    }

    /// <summary>
    /// Call from <see cref="IDrag.OnBeginDrag"/> to hand the drag to the next drag listener up the tree.
    /// </summary>
    public void PassDragToParent()
    {
        dragged = FindListener<IDrag>(dragged?.Parent);
        Send<IDrag>(dragged, static (l, p) => l.OnBeginDrag(p));
    }

    void Begin(Graphic? hit)
    {
        if (Down)
            End(null);
        if (IsStrayDoubleClick(hit))
            return;
        Down = true;
        WentDown = true;
        PressedAt = Position;
        Touched = hit;
        dragging = false;
        pressed = FindListener<IPress>(hit);
        clickable = FindListener<IClick>(hit);
        dragged = FindListener<IDrag>(hit);
        var repeated = clickable == lastClicked && App.Current.Clock.RealTime - lastClickTime < DoubleClickSeconds;
        ClickCount = repeated ? ClickCount + 1 : 1;
        Send<IPress>(pressed, static (l, p) => l.OnDown(p));
    }

    // Many people double-click buttons. The second click is not meant for what the first has put in the button's place.
    bool IsStrayDoubleClick(Graphic? hit) =>
        Kind == PointerKind.Mouse
        && App.Current.Clock.RealTime - lastClickTime < ReactionSeconds
        && Vector2.Distance(Position, lastClickPosition) < DragThreshold
        && FindListener<IClick>(hit) != lastClicked;

    void Drag()
    {
        if (!dragging && LeftPressPoint)
        {
            dragging = true;
            Send<IDrag>(dragged, static (l, p) => l.OnBeginDrag(p));
        }
        if (dragging)
            Send<IDrag>(dragged, static (l, p) => l.OnDrag(p));
    }

    void End(Node? hit)
    {
        if (!Down)
            return;
        Down = false;
        var press = pressed;
        var click = clickable;
        var drag = dragged;
        var moved = dragging;
        pressed = null;
        clickable = null;
        dragged = null;
        dragging = false;
        Touched = null;
        Send<IPress>(press, static (l, p) => l.OnUp(p));
        if (click != null && FindListener<IClick>(hit) == click && !(moved && drag != null))
        {
            lastClicked = click;
            lastClickPosition = Position;
            lastClickTime = App.Current.Clock.RealTime;
            Send<IClick>(click, static (l, p) => l.OnClick(p));
        }
        if (moved)
            Send<IDrag>(drag, static (l, p) => l.OnEndDrag(p));
    }

    void Hover(Node? node)
    {
        if (node == hovered)
            return;
        var previous = hovered;
        hovered = node;
        Send<IHover>(previous, static (l, p) => l.OnExit(p));
        Send<IHover>(node, static (l, p) => l.OnEnter(p));
    }

    void SendWheel(Vector2 by) => Send<IWheel>(FindListener<IWheel>(stage.HitTest(Position)), (l, _) => l.OnWheel(by));

    internal static Node? FindListener<T>(Node? node)
        where T : class
    {
        while (node != null && node.Get<T>() == null)
            node = node.Parent;
        return node;
    }

    void Send<T>(Node? node, Action<T, Pointer> call)
        where T : class
    {
        if (node is not { ActiveInTree: true })
            return;
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is T listener && node.Components[i].Enabled)
                try
                {
                    call(listener, this);
                }
                catch (Exception e)
                {
                    App.Current.Log.Error(e);
                }
    }
}
