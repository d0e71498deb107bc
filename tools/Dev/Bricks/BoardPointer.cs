using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views;
using Game.BrickBoard.Views.Tray;
using Game.Events.Play;

namespace Dev.Bricks;

public static class BoardPointer
{
    /// <summary>Where the pointer must be for the piece of a slot to have its cell (0, 0) on a cell of the board.</summary>
    public static Vector2 PointerFor(this ChessBoard board, DraggableBlock slot, int pieceId, IntVector2 cell)
    {
        var cells = Pieces.Cells(pieceId);
        var min = new Vector2(cells.Min(c => c.x), cells.Min(c => c.y));
        var max = new Vector2(cells.Max(c => c.x), cells.Max(c => c.y));
        var center = board.ToWorld(board.GetLocalPosWithRowColForEffect((Vector2)cell + (min + max) / 2));
        var lift = board.App.Pointer.Kind == PointerKind.Touch ? slot.GetPopHeight() : 0;
        return center - new Vector2(0, lift);
    }

    /// <summary>
    /// Where the pointer must let go to make the move: over the board, over the holder, or for a turn where it was
    /// pressed.
    /// </summary>
    public static Vector2 PointerFor(this ActivityPlayPageUI page, GameController level, BrickMove move)
    {
        var slot = page.SlotsWidget.GetBlocks()[move.SlotIndex];
        if (move.IsTurn)
            return slot.WorldCenter;
        if (move.Cell is not { } cell)
            return page.SlotsWidget.GetHolderRect()!.WorldCenter;
        return page.ChessBoard.PointerFor(slot, level.SlotHandler.GetSlot(move.SlotIndex)!.Id, cell);
    }
}
