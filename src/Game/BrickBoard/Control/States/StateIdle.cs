/*
 * Handles commands while the player can act. A drag only updates hints, while a drop tries the
 * board first, then the holder, and otherwise returns the piece. After a placement or parking, the
 * record is updated and CheckState saves and picks the next state. Every command is reported as
 * used, including one for an empty slot.
 */
using Game.Analytics.Senders;
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;
using Game.Foundation.States;
using Game.Props.Rotate;

namespace Game.BrickBoard.Control.States;

/// <summary>The player's turn: a dropped piece is placed, parked in the holder or sent back.</summary>
public sealed class StateIdle : GameState
{
    readonly BlockSlot piece = new();

    DragHints Hints => field ??= new(Host);

    public override void Leave()
    {
        Hints.Forget();
        Host.BoardView.ClearBlocksEffect();
    }

    public override ECommandRet DoCommand(AbstractCommand command)
    {
        switch (command)
        {
            // Must stand before the general drag case, which would otherwise take a drag's end for
            // another move.
            case DragCommand { IsDragEnd: true } end:
                Hints.Clear(end.SlotIndex);
                break;
            case DragCommand drag when Slots.GetSlot(drag.SlotIndex) is { IsEmpty: false } slot:
                Hints.Show(drag, slot.Id);
                break;
            case FillCommand fill when Slots.GetSlot(fill.SlotIndex) is { IsEmpty: false } slot:
                Hints.Clear(fill.SlotIndex);
                DoFill(fill, slot);
                break;
            case RotateStateChangeCommand:
                CheckState();
                break;
        }
        return ECommandRet.Used;
    }

    void DoFill(FillCommand fill, SlotData slot)
    {
        // A negative coordinate means that the drop has no board cell. A piece dropped from the
        // holder onto the holder finds it occupied and is sent back.
        var (x, y) = Host.BoardView.GetRowColWithWorldPos(fill.Pos);
        if (x >= 0 && y >= 0 && FillToBoard(slot, x, y))
            FinishPlacement(fill.SlotIndex);
        else if (Slots.IsInHolder(fill.GeoPos) && Slots.GetHolder().IsEmpty)
            Park(fill.SlotIndex);
        else
            SendBack(fill.SlotIndex);
    }

    bool FillToBoard(SlotData slot, int x, int y)
    {
        // The shape comes first, because the elements then replace bricks in it.
        piece.SetShape(slot.Id);
        foreach (var (key, cfgId) in slot.Elements)
            piece.ReplaceBrick(slot.CellOf(key), cfgId);
        var result = ObjectPool<FillResult>.Get();
        var fits = Board.Fill(x, y, piece, result);
        if (fits)
        {
            TryCostRotateItem(slot, result.GetClearedLineCount());
            CountAndShow(result);
            Host.Player.OnFillSuccess(result);
        }
        // The result returns to the pool whether or not the piece fitted, so it must not be used
        // after this.
        ObjectPool<FillResult>.Release(result);
        return fits;
    }

    void TryCostRotateItem(SlotData slot, int clearLineCount)
    {
        if (!SlotHandler.IsRotate(slot))
            return;
        // Spending the last item ends rotate mode, which turns the slot's piece back.
        var placedId = slot.Id;
        var rotate = RotateManager.Instance;
        var cost = rotate.RotateCost;
        rotate.CostRotateItem(cost);
        AnalyticsItem.SendActivityPropUse(
            Record.GameData.Id,
            cost,
            rotate.ItemCount,
            slot.OrignId,
            placedId,
            clearLineCount
        );
    }

    void FinishPlacement(int slotIndex)
    {
        // The order matters: the passes can still change the board, so the fit state is updated
        // after them, and the slot flags are refreshed from that. The used slot is emptied before
        // CheckState, which looks for an empty tray.
        RunPassivePasses();
        Host.UpdateState(updateAll: false);
        Slots.UpdateSlot(slotIndex, SlotHandler.UpdateMethod.Remove);
        Slots.UpdateAll(SlotHandler.UpdateMethod.FreshState);
        Record.UpdateBoard(Board);
        RecordSlots();
        CheckState();
    }

    void Park(int slotIndex)
    {
        Slots.MoveToHolder(slotIndex);
        RecordSlots();
        CheckState();
        AudioPlayer.PlayAudio(GameAudioType.AudioHolder);
    }

    void CheckState()
    {
        Host.Player.Save(immediate: false);
        // The end of the level takes precedence: a last piece that wins leads to Success, not to
        // RoundEnd.
        if (!TryEndLevel() && Slots.IsSlotsEmpty())
            ChangeState(EGameState.RoundEnd);
    }
}
