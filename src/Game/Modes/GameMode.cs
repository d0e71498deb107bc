using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle;

namespace Game.Modes;

/// <summary>Tracks the running game mode and switches between modes.</summary>
public sealed class GameMode : Manager<GameMode>
{
    public EGameMode CurGameMode { get; private set; }
    public EGameMode LastGameMode { get; private set; }

    /// <summary>Classic or hard mode, whichever was played last. Classic while hard mode is locked.</summary>
    public EGameMode ScoreMode =>
        HellManager.Instance.IsUnlocked && HellManager.Instance.IsInGaming() ? EGameMode.Hell : EGameMode.Tradition;

    public void ChangeMode(EGameMode targetMode)
    {
        if (targetMode == CurGameMode)
            return;
        ExitMode();
        CurGameMode = targetMode;
        EnterMode();
        EventBus.Call(EventDef.GAME_MODE_CHANGED);
    }

    public void EnterMode()
    {
        switch (CurGameMode)
        {
            case EGameMode.Tradition:
                TraditionalManager.Instance.EnterMode(LastGameMode);
                break;
            case EGameMode.Puzzle:
                PuzzleManager.Instance.EnterMode();
                break;
            case EGameMode.Hell:
                HellManager.Instance.EnterMode();
                break;
        }
    }

    /// <summary>
    /// Exits the current mode without entering another. Event levels and battles call it when they begin.
    /// </summary>
    public void ExitMode()
    {
        LastGameMode = CurGameMode;
        CurGameMode = EGameMode.None;
        switch (LastGameMode)
        {
            case EGameMode.Tradition:
                TraditionalManager.Instance.ExitMode();
                break;
            case EGameMode.Puzzle:
                PuzzleManager.Instance.ExitMode();
                break;
            case EGameMode.Hell:
                HellManager.Instance.ExitMode();
                break;
        }
    }

    /// <summary>Called at start-up, when a puzzle is resumed, with the mode that was left for it.</summary>
    public void InitLastGameMode(EGameMode mode) => LastGameMode = mode;

    /// <summary>Returns from a puzzle or an event to <see cref="ScoreMode"/>.</summary>
    public void BackToLastMode() => ChangeMode(ScoreMode);

    public IGameController? GetCurrentGameController()
    {
        switch (CurGameMode)
        {
            case EGameMode.Tradition:
                return TraditionalManager.Instance.gameController;
            case EGameMode.Puzzle:
                return PuzzleManager.Instance.gameController;
            case EGameMode.Hell:
                return HellManager.Instance.gameController;
        }
        D.Error("获取GameController失败， 当前玩法 : " + CurGameMode);
        return null;
    }
}
