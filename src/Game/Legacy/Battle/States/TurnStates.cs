/*
 * Opens and closes turns around the PlayerDrag and PlayerFill states. Entering deals pieces into
 * empty slots; exiting tests for the game's end, then for death, then moves on through AfterTurn.
 * StateChangePlayer must switch the player before PlayerEnter, which works on Running.
 */
namespace Game.Legacy.Battle.States;

public sealed class StatePlayerEnter : GameState
{
    public override void Enter()
    {
        FillEmptySlots(Running);
        ChangeState(EBattleState.PlayerDrag);
    }
}

public sealed class StatePlayerExit : GameState
{
    public override void Enter()
    {
        Seats.SetPlayerActive(Running.Id, active: false, new bool[Running.SlotCount]);
        // Leaving with pieces still in the tray counts as a pass.
        Running.HasPassed = !Running.IsSlotEmpty();
        if (Host.IsGameEnd(out _))
            ChangeState(EBattleState.GameEnd);
        else if (Host.Mode!.IsPlayerDead(Running.Id))
            ChangeState(EBattleState.PlayerDie);
        else
        {
            // A partly filled tray is not topped up here; PlayerEnter does that.
            if (Running.IsSlotEmpty())
                FillEmptySlots(Running);
            ChangeState(AfterTurn);
        }
    }
}

public sealed class StatePlayerDie : GameState
{
    public override void Enter()
    {
        Players.SetRunningPlayerDead();
        Seats.SetPlayerDead(Running.Id);
        // The end is tested when the notice closes, after the death has been recorded.
        Announce(
            $"玩家：{Running.Id}已死亡",
            () => ChangeState(Host.IsGameEnd(out _) ? EBattleState.GameEnd : AfterTurn)
        );
    }
}

public sealed class StateChangePlayer : GameState
{
    public override void Enter()
    {
        Players.ChangeToNextPlayer();
        ChangeState(EBattleState.PlayerEnter);
    }
}
