using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.Foundation.States;

namespace Game.Legacy.Battle.States;

/// <summary>Waits for the running player, and shows what the dragged piece or razor would do.</summary>
public sealed class StatePlayerDrag : GameState
{
    readonly BlockSlot piece = new();
    readonly FillResult trial = new();
    readonly List<IntVector2> cells = [];
    readonly List<int> brickIds = [];
    (int PlayerId, int SlotIndex, IntVector2 Cell)? shown;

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
        TryShowOnlyTip(slot.Id);
        var cell = View.GetRowColWithWorldPos(drag.Pos);
        if (shown == (drag.PlayerId, drag.SlotIndex, cell))
            return;
        ClearHint();
        Players.GetBlockSlot(piece, drag.PlayerId, drag.SlotIndex);
        if (!Board.TestFill(cell.x, cell.y, piece, trial))
            return;
        shown = (drag.PlayerId, drag.SlotIndex, cell);
        View.SetBlocksCanPut(CoveredCells(slot.Id, cell));
        HighlightTrialLines();
    }

    void TryShowOnlyTip(int pieceId)
    {
        if (
            Host.StateHandler.GetFillCount(pieceId) == 1
            && Host.StateHandler.TryGetBestFillPos(pieceId, out var x, out var y)
        )
            View.SetBlocksTip(CoveredCells(pieceId, new(x, y)));
    }

    void ShowRazorHint(IntVector2 cell)
    {
        ClearHint();
        if (!Board.Board.IsInRange(cell.x, cell.y, 1, 1))
            return;
        trial.ClearLineX.Add(cell.x);
        trial.ClearLineY.Add(cell.y);
        HighlightTrialLines();
        View.SetRazorTrail(cell);
    }

    void HighlightTrialLines()
    {
        brickIds.Clear();
        Board.GetBrickOnLine(brickIds, trial.ClearLineX, trial.ClearLineY);
        View.SetBlocksHint(brickIds);
    }

    void ClearAllMarks()
    {
        View.ClearTipEffect();
        ClearHint();
    }

    void ClearHint()
    {
        shown = null;
        trial.OnRecycle();
        View.ClearBlocksEffect();
        View.SetRazorTrail(null);
    }

    List<IntVector2> CoveredCells(int pieceId, IntVector2 origin)
    {
        cells.Clear();
        foreach (var (x, y) in Pieces.Cells(pieceId))
            cells.Add(new(origin.x + x, origin.y + y));
        return cells;
    }
}
