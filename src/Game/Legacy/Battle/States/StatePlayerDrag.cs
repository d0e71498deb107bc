/*
 * Handles the part of a turn in which the running player chooses. Entering lights up the seat;
 * drag and razor commands then redraw hints on the board, while a drop hands over to PlayerFill
 * and a pass to PlayerExit. The field shown remembers the drawn hint, and leaving clears all
 * marks.
 */
using Game.BrickBoard.Control;
using Game.Foundation.States;

namespace Game.Legacy.Battle.States;

/// <summary>Waits for the running player, and shows what the dragged piece or razor would do.</summary>
public sealed class StatePlayerDrag : GameState
{
    (int PlayerId, int SlotIndex, IntVector2 Cell)? shown;

    /// <summary>
    /// Built on first use and then kept, because Board and StateHandler are reached through Host.
    /// </summary>
    DropMarks Marks => field ??= new(Board, Host.StateHandler);

    public override void Enter()
    {
        Seats.SetPlayerActive(
            Running.Id,
            active: true,
            [.. Running.Slots.Select(slot => Host.StateHandler.CanPut(slot.Id))]
        );
        Seats.SetPlayerSkipState(Running.Id, BattleHelper.MustPass(Host, Running.Id));
    }

    public override void Leave() => ClearAllMarks();

    public override ECommandRet DoCommand(AbstractBattleCommand command)
    {
        switch (command)
        {
            case FillCommand or RazorFillCommand:
                // The command stays in the queue for the next state.
                ChangeState(EBattleState.PlayerFill);
                return ECommandRet.None;
            case DragCommand { IsDragEnd: true } or RazorCommand { IsEnd: true }:
                ClearAllMarks();
                break;
            case DragCommand drag:
                ShowDragHint(drag);
                break;
            case RazorCommand razor:
                ShowRazorHint(View.GetRowColWithWorldPos(razor.Pos));
                break;
            // A skip from another player hides that seat's button but leaves the turn as it is.
            case SkipCommand skip:
                if (skip.PlayerId == Running.Id)
                    ChangeState(EBattleState.PlayerExit);
                Seats.SetPlayerSkipState(skip.PlayerId, shown: false);
                break;
        }
        return ECommandRet.Used;
    }

    void ShowDragHint(DragCommand drag)
    {
        var slot = Players.GetSlotData(drag.PlayerId, drag.SlotIndex);
        if (slot.IsEmpty)
            return;
        // Runs before the cell comparison, so the tip is refreshed even while the piece stays over
        // one cell.
        Marks.TryShowOnlyTip(View, slot.Id);
        var cell = View.GetRowColWithWorldPos(drag.Pos);
        if (shown == (drag.PlayerId, drag.SlotIndex, cell))
            return;
        ClearHint();
        // Remembered only when a drop was shown, so a cell that shows none is tried again on the
        // next drag command.
        if (Marks.TryShowDrop(View, slot.Id, cell))
            shown = (drag.PlayerId, drag.SlotIndex, cell);
    }

    void ShowRazorHint(IntVector2 cell)
    {
        // Cleared before the range check, so a razor dragged off the board leaves no cross behind.
        ClearHint();
        if (!Board.Board.IsInRange(cell.x, cell.y, 1, 1))
            return;
        Marks.ShowCross(View, cell);
        View.SetRazorTrail(cell);
    }

    void ClearAllMarks()
    {
        View.ClearTipEffect();
        ClearHint();
    }

    void ClearHint()
    {
        shown = null;
        View.ClearBlocksEffect();
        View.SetRazorTrail(null);
    }
}
