/*
 * Takes one fill command from the queue and plays it on the board. Rules come first: the board
 * accepts or refuses, then the slot, host state and mode are updated, and last the seats and the
 * view show the result. Control returns to PlayerDrag unless a good drop ends the game or empties
 * the tray, which leads to PlayerExit.
 */
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.Foundation.States;
using Game.Legacy.Battle.Modes;

namespace Game.Legacy.Battle.States;

/// <summary>Plays one drop of a piece or of the razor.</summary>
public sealed class StatePlayerFill : GameState
{
    /// <summary>
    /// Reused for each drop; GetBlockSlot loads it before Board.Fill reads it.
    /// </summary>
    readonly BlockSlot piece = new();

    public override ECommandRet DoCommand(AbstractBattleCommand command)
    {
        if (IsComplete || command is not (FillCommand or RazorFillCommand))
            return ECommandRet.None;
        // Asked for first, so that the turn goes on even when the command throws.
        ChangeState(EBattleState.PlayerDrag);
        var total = ObjectPool<FillResultTotal>.Get();
        // FillBoard is evaluated first, so the end of the game and the empty tray are judged after
        // the drop. A razor cut or a refused drop leaves the request for PlayerDrag standing.
        if (command is RazorFillCommand razor)
            OnRazorFill(razor, total);
        else if (FillBoard((FillCommand)command, total) && (Host.IsGameEnd(out _) || Running.IsSlotEmpty()))
            ChangeState(EBattleState.PlayerExit);
        // The total goes back to the pool, so nothing called above may keep it for later.
        ObjectPool<FillResultTotal>.Release(total);
        return ECommandRet.Used;
    }

    bool FillBoard(FillCommand drop, FillResultTotal total)
    {
        var cell = View.GetRowColWithWorldPos(drop.Pos);
        Players.GetBlockSlot(piece, drop.PlayerId, drop.SlotIndex);
        // The player is checked first, so a drop by someone who is not running never reaches the
        // board.
        if (drop.PlayerId != Running.Id || !Board.Fill(cell.x, cell.y, piece, total))
        {
            Seats.PlayerFillFail(drop.PlayerId, drop.SlotIndex);
            return false;
        }
        Players.RemoveSlot(drop.PlayerId, drop.SlotIndex);
        Host.UpdateState(updateAll: false);
        Host.Mode!.OnFillSuccess(total, drop);
        Seats.PlayerFillSuccess(drop.PlayerId, drop.SlotIndex);
        // The main result plays before the passive ones, and each adds its own score and
        // collection.
        foreach (var pass in total.PassiveRets.Prepend(total.Main))
            PlayFillResult(pass, drop.PlayerId);
        return true;
    }

    void PlayFillResult(FillResult result, int playerId)
    {
        // Hurts without a positive CollectId do not count: 2 collected with id 5 and 3 with id 0
        // give 2.
        var collected = result.BlockHurts.Values.Where(hurt => hurt.CollectId > 0).Sum(hurt => hurt.CollectCount);
        var score = Players.AddPlayerScore(playerId, result.AddedScore);
        var collectCount = Players.AddPlayerCollectCount(playerId, collected);
        View.PlayFillAnim(result);
        // The seat has one number, so a battle sends it either collected things or points.
        // NeutralResource sends neither from here.
        if (Host.BattleType is EBattleType.CollectTargetRabbit or EBattleType.CollectTargetPearl)
            Seats.SetPlayerCollect(playerId, collectCount, collected);
        else if (Host.BattleType != EBattleType.NeutralResource)
            Seats.SetPlayerScore(playerId, score, result.AddedScore);
        if (Host.BattleType == EBattleType.LightLampBulb)
        {
            var (lit, unlit) = LampBulbMode.CountLamps(Board);
            View.UpdateBattleBar(lit, unlit);
        }
    }

    /// <summary>The razor costs one rabbit, and neither scores nor collects.</summary>
    void OnRazorFill(RazorFillCommand razor, FillResultTotal total)
    {
        var cell = View.GetRowColWithWorldPos(razor.Pos);
        if (razor.PlayerId != Running.Id || !Board.HurtLine(cell.x, cell.y, total))
        {
            Seats.SetRabbit(razor.PlayerId, back: true);
            return;
        }
        Host.UpdateState(updateAll: false);
        Seats.SetPlayerCollect(razor.PlayerId, Players.AddPlayerCollectCount(razor.PlayerId, -1), -1);
        foreach (var pass in total.PassiveRets.Prepend(total.Main))
        {
            // Zeroed before the view receives the pass, since this path credits the player with
            // nothing.
            foreach (var hurt in pass.BlockHurts.Values)
                hurt.CollectCount = 0;
            View.PlayFillAnim(pass);
        }
        Seats.SetRabbit(razor.PlayerId, back: false);
    }
}
