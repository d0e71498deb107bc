using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;

namespace Game.BrickBoard.Control;

/// <summary>What the controller asks of the event whose level it runs.</summary>
public interface IActivityPlayer
{
    int GetCurrentLevelIndex();
    ActivityLevelConfig GetLevelConfig(int index);

    /// <summary>Without <paramref name="immediate"/> the record is only marked to be written.</summary>
    void Save(bool immediate);
    void OnFillSuccess(FillResult result);
    void SendRoundEvent();

    /// <summary>Returns null when no attempt was running.</summary>
    LevelCompleteResult? OnGameSuccess();
    void OnGameFail();

    /// <summary>Opens the dialog of a won level. Called once the board and the panel are still.</summary>
    void ShowSuccess(LevelOutcome outcome);

    /// <summary>Opens the dialog of a lost level.</summary>
    void ShowFailure(LevelOutcome outcome);
    void RestartGame();
    void BackToLevelPageFromGame();
}

/// <param name="CompleteLevelIndex">The level that was just won, counted from 0.</param>
public sealed record LevelCompleteResult(int CompleteLevelIndex);

/// <summary>All that a result dialog shows.</summary>
/// <param name="LevelIndex">Counted from 0; the dialogs count from 1.</param>
/// <param name="IsBadgeLevel">Whether the level has a reward.</param>
public sealed record LevelOutcome(
    int LevelIndex,
    EActivityLevelType Type,
    bool IsBadgeLevel,
    int Score,
    int TargetScore,
    int CatchScore,
    IReadOnlyList<Collection> Targets
);
