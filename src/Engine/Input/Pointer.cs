namespace Engine.Input;

// A listener may be a node or any part of one. Each event looks for its own kind of listener, from the touched graphic upwards,
// so a button in a list gets the click and the list gets the drag.
public interface IPress { void OnDown(Pointer pointer); void OnUp(Pointer pointer); }
public interface IClick { void OnClick(Pointer pointer); }
public interface IDrag { void OnBeginDrag(Pointer pointer) { } void OnDrag(Pointer pointer); void OnEndDrag(Pointer pointer) { } }

/// <summary>The mouse or the first finger. What the host reports is delivered at the beginning of the next frame.</summary>
public sealed class Pointer(Stage stage)
{
    const float DragThreshold = 16;

    readonly Queue<(Vector2 place, bool? down)> events = [];
    Node? pressed, dragged;
    Vector2 pressedAt;
    bool dragging;

    /// <summary>On the canvas, y up from its centre.</summary>
    public Vector2 Position { get; private set; }
    public bool Down { get; private set; }
    /// <summary>Escape, or the phone's own key.</summary>
    public bool BackKey { get; set; }

    public void Move(Vector2 place) => events.Enqueue((place, null));
    public void Press(Vector2 place) => events.Enqueue((place, true));
    public void Release(Vector2 place) => events.Enqueue((place, false));

    internal void Deliver()
    {
        while (events.TryDequeue(out var e))
        {
            Position = e.place;
            var hit = stage.Hit(e.place);
            if (e.down == true) Begin(hit);
            else if (e.down == false) End(hit);
            else if (Down) Drag();
        }
    }

    void Begin(Node? hit)
    {
        (Down, pressedAt, dragging) = (true, Position, false);
        (pressed, dragged) = (Listener<IPress>(hit) ?? Listener<IClick>(hit), Listener<IDrag>(hit));
        Send<IPress>(pressed, static (l, p) => l.OnDown(p));
    }

    void Drag()
    {
        if (!dragging && Vector2.Distance(Position, pressedAt) >= DragThreshold)
        {
            dragging = true;
            Send<IDrag>(dragged, static (l, p) => l.OnBeginDrag(p));
        }
        if (dragging) Send<IDrag>(dragged, static (l, p) => l.OnDrag(p));
    }

    void End(Node? hit)
    {
        Down = false;
        Send<IPress>(pressed, static (l, p) => l.OnUp(p));                   // wherever the finger is by now
        if (Listener<IClick>(hit) is { } clicked && clicked == pressed && !(dragging && dragged != null)) Send<IClick>(clicked, static (l, p) => l.OnClick(p));
        if (dragging) Send<IDrag>(dragged, static (l, p) => l.OnEndDrag(p));
        (pressed, dragged, dragging) = (null, null, false);
    }

    static Node? Listener<T>(Node? node) where T : class
    {
        while (node != null && node.Get<T>() == null) node = node.Parent;
        return node;
    }

    void Send<T>(Node? node, Action<T, Pointer> call) where T : class
    {
        if (node is not { Living: true }) return;
        for (var i = 0; i < node.Parts.Count; i++)
            if (node.Parts[i] is T listener && node.Parts[i].Enabled)
                try { call(listener, this); }
                catch (Exception e) { App.Current.Log.Error(e); }
    }
}
