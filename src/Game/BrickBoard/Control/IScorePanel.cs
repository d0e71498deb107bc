namespace Game.BrickBoard.Control;

/// <summary>What the end of a level asks of the panel that shows its goal.</summary>
public interface IScorePanel
{
    void OnGameSuccess();
    void OnGameFail(EFailureReason reason);

    /// <summary>The result dialog waits while this is true.</summary>
    bool IsPlayingAnimation();
}
