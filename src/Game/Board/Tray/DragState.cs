/*
 * Names the phases of handling a piece; None is the default value.
 */
namespace Game.Board.Tray;

public enum DragState { None, ClickDown, BeginDrag, OnDrag, EndDrag, Rotate }
