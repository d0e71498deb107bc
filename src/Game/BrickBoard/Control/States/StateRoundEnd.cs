using Game.BrickBoard.Rules.Results;

namespace Game.BrickBoard.Control.States;

/// <summary>The entities move, spread and lock, and the lines that this fills are cleared.</summary>
public sealed class StateRoundEnd : GameState
{
    public override void Enter()
    {
        var result = ObjectPool<BehaviorResult>.Get();
        Board.PlayBlockBehavior(result);
        Record.OnRoundEnd();
        Host.BoardView.PlayBehaviorResult(result);
        ObjectPool<BehaviorResult>.Release(result);

        // The first pass carries the catcher's new score to the panel.
        RunPassivePasses(alwaysShowFirst: Host.LevelType == EActivityLevelType.Catcher);
        Record.UpdateBoard(Board);
        ChangeState(EGameState.RoundStart);
    }
}
