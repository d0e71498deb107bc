namespace Game.Modes.Tray;

/// <summary>Added to a piece view by whoever guides its drag.</summary>
public sealed class DraggableListener : Component, IDrag
{
    event Action<bool>? OnDragged;

    /// <summary>The listener is told true when a drag begins and false when it ends.</summary>
    public void AddDragListener(Action<bool>? listener) => OnDragged += listener;

    public void RemoveDragListener(Action<bool>? listener) => OnDragged -= listener;

    void IDrag.OnBeginDrag(Pointer pointer) => OnDragged?.Invoke(true);

    void IDrag.OnDrag(Pointer pointer) { }

    void IDrag.OnEndDrag(Pointer pointer) => OnDragged?.Invoke(false);
}
