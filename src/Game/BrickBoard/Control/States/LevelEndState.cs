using Game.Foundation.States;

namespace Game.BrickBoard.Control.States;

/// <summary>A decided level. Its dialog opens when the board and the panel are still, or when the level is left.</summary>
public abstract class LevelEndState : GameState
{
    LevelOutcome? pending;

    public override void Enter()
    {
        var levelIndex = EndAttempt();
        var data = Record.GameData;
        pending = new(
            levelIndex,
            Record.LevelType,
            IsBadgeLevel: Host.Player.GetLevelConfig(levelIndex).reward_type != 0,
            data.Score,
            Record.TargetScore,
            data.CatchScore,
            [.. data.Collections]
        );
    }

    public override void Tick()
    {
        if (pending != null && Host.BoardView.CheckAllBlockAnimFinish() && !Host.ScorePanel.IsPlayingAnimation())
            ShowResult();
    }

    public override void Leave() => ShowResult();

    public void ShowResult()
    {
        if (pending is not { } outcome)
            return;
        pending = null;
        ShowDialog(outcome);
    }

    // No other state follows, so a command that was left in the queue would block it for good.
    public override ECommandRet DoCommand(AbstractCommand command)
    {
        if (command is FillCommand fill)
            SendBack(fill.SlotIndex);
        else if (command is DragCommand { IsDragEnd: true } end)
            SendBack(end.SlotIndex);
        return ECommandRet.Used;
    }

    /// <summary>Tells the event and the views. Returns the index of the level that ended.</summary>
    protected abstract int EndAttempt();

    protected abstract void ShowDialog(LevelOutcome outcome);
}

public sealed class StateSuccess : LevelEndState
{
    protected override int EndAttempt()
    {
        var levelIndex = Host.Player.OnGameSuccess()?.CompleteLevelIndex ?? Host.Player.GetCurrentLevelIndex();
        Host.ScorePanel.OnGameSuccess();
        return levelIndex;
    }

    protected override void ShowDialog(LevelOutcome outcome) => Host.Player.ShowSuccess(outcome);
}

public sealed class StateFailure : LevelEndState
{
    protected override int EndAttempt()
    {
        var levelIndex = Host.Player.GetCurrentLevelIndex();
        Host.Player.OnGameFail();
        Host.BoardView.SetBlocksGray();
        Host.ScorePanel.OnGameFail(Record.FailureReason);
        return levelIndex;
    }

    protected override void ShowDialog(LevelOutcome outcome) => Host.Player.ShowFailure(outcome);
}
