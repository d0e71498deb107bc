/*
 * Turns each drag step into hints on the board and the tray, and takes them away again. The field
 * shown remembers the slot and cell of the current drop hint, so staying over one cell does not
 * redraw it, and clearing is skipped when nothing is shown. Forget resets only that memory, so its
 * caller must clear the views itself.
 */
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;

namespace Game.BrickBoard.Control.States;

/// <summary>Shows, while a piece is dragged, where it would land and what it would clear.</summary>
sealed class DragHints(GameController game)
{
    readonly DropMarks marks = new(game.BoardHandler, game.StateHandler);
    readonly List<IntVector2> cells = [];
    (int SlotIndex, IntVector2 Cell)? shown;

    SlotHandler Slots => game.SlotHandler;

    public void Show(DragCommand drag, int pieceId)
    {
        Slots.TryCancelHolderHighLight();
        marks.TryShowOnlyTip(game.BoardView, pieceId);
        var cell = game.BoardView.GetRowColWithWorldPos(drag.Pos);
        if (shown == (drag.SlotIndex, cell))
            return;
        if (marks.TryShowDrop(game.BoardView, pieceId, cell))
        {
            shown = (drag.SlotIndex, cell);
            HighlightPiece(drag.SlotIndex, pieceId, cell);
            return;
        }
        ClearDragHint(drag.SlotIndex);
        if (Slots.IsInHolder(drag.GeoPos))
            Slots.HighLightHolder();
    }

    public void Clear(int slotIndex)
    {
        game.BoardView.ClearTipEffect();
        ClearDragHint(slotIndex);
    }

    /// <summary>Makes the next drag show its hint anew.</summary>
    public void Forget() => shown = null;

    /// <summary>Highlights the piece's own cells on the lines that it would clear.</summary>
    void HighlightPiece(int slotIndex, int pieceId, IntVector2 origin)
    {
        // Old highlights go first, because the new cells may be fewer or none.
        Slots.ShowTip(slotIndex, cells: null);
        cells.Clear();
        // For a piece at (3, 5), its cell (1, 0) is tested as board cell (4, 5) but stored as (1,
        // 0), since the tray needs positions within the piece.
        foreach (var (x, y) in Pieces.Cells(pieceId))
            if (marks.IsOnMarkedLine(origin.x + x, origin.y + y))
                cells.Add(new(x, y));
        Slots.ShowTip(slotIndex, cells);
    }

    void ClearDragHint(int slotIndex)
    {
        Slots.TryCancelHolderHighLight();
        if (shown == null)
            return;
        Forget();
        game.BoardView.ClearBlocksEffect();
        Slots.ShowTip(slotIndex, cells: null);
    }
}
