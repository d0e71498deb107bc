/*
 * Tells by its type whether a drag begins or ends, and by SlotIndex where.
 */
namespace Game.Modes.Tray;

public abstract record DragEvent(int SlotIndex);

public sealed record BeginDragEvent(int SlotIndex) : DragEvent(SlotIndex);

public sealed record EndDragEvent(int SlotIndex) : DragEvent(SlotIndex);
