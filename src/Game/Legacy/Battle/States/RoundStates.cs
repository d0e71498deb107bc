using Game.BrickBoard.Rules.Results;

namespace Game.Legacy.Battle.States;

public sealed class StateRollDice : GameState
{
    public override void Enter()
    {
        Players.ChangeToNextDiceRoller();
        Host.Record.RollDice();
        View.SetDice(Host.Record.Dices);
        ChangeState(EBattleState.RoundStart);
    }
}

public sealed class StateRoundStart : GameState
{
    public override void Enter()
    {
        if (Players.IsAllActivePlayerEmpty())
        {
            Players.FillPlayers(Generate(Players.PlayerCount, BattlePlayerHandler.SlotCount));
            Seats.FillPlayer(Players.PlayerList);
        }
        Players.ResetRunningPlayer();
        Announce($"进入新的回合：{Host.Record.Round}", () => ChangeState(EBattleState.PlayerEnter));
    }
}

public sealed class StateRoundEnd : GameState
{
    public override void Enter()
    {
        var total = ObjectPool<BehaviorResultTotal>.Get();
        Board.PlayBlockBehavior(total);
        // Rabbits have jumped, and a player who is dealt nothing would go by where they sat before.
        Host.UpdateState(updateAll: false);
        Host.Record.OnRoundEnd();
        Host.Mode!.OnRoundEnd(total);
        View.PlayBehaviorResult(total.BehaviorResult);
        total.Passives.ForEach(View.PlayFillAnim);
        ObjectPool<BehaviorResultTotal>.Release(total);
        ChangeState(EBattleState.RollDice);
    }
}

/// <summary>Leaves the last move on show for a moment, announces the winner and waits for a new game.</summary>
public sealed class StateGameEnd : GameState
{
    const float ResultDelay = 2;

    double? resultTime;

    public override void Enter() => resultTime = App.Current.Clock.RealTime + ResultDelay;

    public override void Tick()
    {
        if (resultTime == null || App.Current.Clock.RealTime < resultTime)
            return;
        resultTime = null;
        Host.ShowGameResult();
    }
}

/// <summary>Decides in one place how a game goes on. It is not part of the battle's state machine.</summary>
public sealed class StateCheckGame : GameState
{
    public override void Enter() =>
        ChangeState(
            Host.IsGameEnd(out _) ? EBattleState.GameEnd
            : Players.IsAllActivePlayerEmpty() ? EBattleState.RoundEnd
            : BattleHelper.HasCanPutSlot(Host, Running.Id) ? EBattleState.PlayerEnter
            : EBattleState.ChangePlayer
        );
}
