/*
 * Lists the stages of a drag in an order that matters: Draggable.RewindTween refuses BeginDrag and
 * everything after it unless forced.
 */
namespace Game.Modes.Tray;

public enum DragState
{
    None,
    ClickDown,
    BeginDrag,
    OnDrag,
    EndDrag,
    Rotate,
}
