using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Results;
using Game.Foundation.States;
using Game.Props.Rotate;

namespace Game.BrickBoard.Control.States;

public enum EGameState
{
    RoundStart = 0,
    Idle = 1,
    RoundEnd = 2,
    Success = 3,
    Failure = 4,
}

/// <summary>A state of a level. A change that it asks for happens in the next frame.</summary>
public abstract class GameState : State<GameController, EGameState, AbstractCommand>
{
    protected BoardHandler Board => Host.BoardHandler;
    protected SlotHandler Slots => Host.SlotHandler;
    protected GameRecord Record => Host.GameRecord;

    /// <summary>
    /// Asks for the end of the level when it is decided. Winning is tested first. If only turned pieces fit, rotate mode
    /// is switched on and the level goes on.
    /// </summary>
    protected bool TryEndLevel()
    {
        if (Host.IsSuccess())
        {
            ChangeState(EGameState.Success);
            return true;
        }
        if (!Host.IsFailure(out var reason))
            return false;
        if (reason == EFailureReason.NoFill && RotateManager.Instance.TryEnterToSaveGame(Slots.AnyPieceFitsTurned()))
            return false;
        Record.SetFailureReason(reason);
        ChangeState(EGameState.Failure);
        return true;
    }

    /// <summary>Hurts the lines that are still full, again and again while that has an effect.</summary>
    /// <param name="alwaysShowFirst">Counts and shows the first pass even when it has no effect.</param>
    protected void RunPassivePasses(bool alwaysShowFirst = false)
    {
        var hadEffect = true;
        for (var pass = 0; pass < BoardHandler.MaxPassivePasses && hadEffect; pass++)
        {
            var result = ObjectPool<FillResult>.Get();
            Board.CheckBoardMatch(0, result);
            hadEffect = result.HasHurtEffect();
            if (hadEffect || alwaysShowFirst && pass == 0)
                CountAndShow(result);
            ObjectPool<FillResult>.Release(result);
        }
    }

    protected void CountAndShow(FillResult result)
    {
        Record.OnFill(result);
        Host.BoardView.PlayFillAnim(result);
    }

    protected void RecordSlots() => Record.UpdateSlot(Slots.GetSlots(), Slots.GetHolder());

    protected void SendBack(int slotIndex)
    {
        Slots.GetSlotsWidget()?.MoveBack(slotIndex);
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockWithdraw);
    }
}
