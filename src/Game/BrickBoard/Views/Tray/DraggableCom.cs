/*
 * Passes drag callbacks on as start, move and end events, but only while IsActive holds. During a
 * drag it places the target first and then calls the listeners. DraggableBlock sets the offset,
 * switches the two flags with its state and its turn, and calls Follow itself when a drag starts
 * or ends.
 */
namespace Game.BrickBoard.Views.Tray;

/// <summary>Moves a child of its node with the pointer while the node is dragged.</summary>
public sealed class DraggableCom : Component, IDrag
{
    Action<Pointer>? started;
    Action<Pointer>? moved;
    Action<Pointer>? ended;
    Node? target;
    Vector2 offset;
    bool active;
    bool running = true;

    public bool IsActive() => target != null && active && running;

    public DraggableCom SetTarget(Node? child)
    {
        target = child;
        return this;
    }

    /// <summary>Where the target lies relative to the pointer.</summary>
    public DraggableCom SetOffset(float x, float y)
    {
        offset = new(x, y);
        return this;
    }

    public DraggableCom SetActive(bool value)
    {
        active = value;
        return this;
    }

    public DraggableCom SetRunning(bool value)
    {
        running = value;
        return this;
    }

    public void AddStartDragEvent(Action<Pointer> handler) => started += handler;

    public void RemoveStartDragEvent(Action<Pointer> handler) => started -= handler;

    public void AddDraggingEvent(Action<Pointer> handler) => moved += handler;

    public void RemoveDraggingEvent(Action<Pointer> handler) => moved -= handler;

    public void AddEndDraggingEvent(Action<Pointer> handler) => ended += handler;

    public void RemoveEndDraggingEvent(Action<Pointer> handler) => ended -= handler;

    public void Follow(Pointer pointer) => target?.Position = Node.ToLocal(pointer.Position) + offset;

    void IDrag.OnBeginDrag(Pointer pointer)
    {
        if (IsActive())
            started?.Invoke(pointer);
    }

    void IDrag.OnDrag(Pointer pointer)
    {
        if (!IsActive())
            return;
        // Moved first, because DraggableBlock reads the target's place in its handler to find the
        // board cell.
        Follow(pointer);
        moved?.Invoke(pointer);
    }

    void IDrag.OnEndDrag(Pointer pointer)
    {
        // A drag that is switched off midway ends without this event, so the owner has to put the
        // target back itself.
        if (IsActive())
            ended?.Invoke(pointer);
    }
}
