namespace Game.Modes.Tray;

/// <summary>A tutorial adds this to a piece view to learn when it is dragged.</summary>
public sealed class DraggableListener : Component, IDrag
{
    event Action<bool>? OnDragged;

    /// <summary>The listener receives true when a drag begins and false when it ends.</summary>
    public void AddDragListener(Action<bool>? listener) => OnDragged += listener;

    public void RemoveDragListener(Action<bool>? listener) => OnDragged -= listener;

    void IDrag.OnBeginDrag(Pointer pointer) => OnDragged?.Invoke(true);

    void IDrag.OnDrag(Pointer pointer) { }

    void IDrag.OnEndDrag(Pointer pointer) => OnDragged?.Invoke(false);
}
