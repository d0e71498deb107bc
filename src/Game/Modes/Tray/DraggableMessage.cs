using Game.Board.Pieces;

namespace Game.Modes.Tray;

/// <summary>Names a piece on screen together with the slot that it shows.</summary>
public record DraggableMessage(Draggable DraggableItem, BlockSlot Slot);

public sealed record DraggableInitMessage(Draggable DraggableItem, BlockSlot Slot)
    : DraggableMessage(DraggableItem, Slot);
