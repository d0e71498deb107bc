using Game.Records;

namespace Game.Modes.Puzzle;

[Unbuilt]
public sealed class PuzzleManager : Manager<PuzzleManager>, ISerializableData
{
    public bool IsDirty => false;

    /// <summary>Only while the mode is entered.</summary>
    public IGameController? gameController { get; private set; }

    public void EnterMode() { }

    public void ExitMode() => gameController = null;

    public void Init() { }

    public void SaveData() { }

    public bool CheckLastPuzzle() => false;

    public bool PuzzleIsActived() => false;

    public bool IsPuzzleUnlocked => false;

    /// <summary>The button on the play page has moved a moment ago.</summary>
    public bool IsInButtonAniCd => true;

    public void FreshPuzzleButtonAniCd() { }

    /// <summary>The id of a puzzle that the player has not yet been told of; -1 without one.</summary>
    public int CheckNewPuzzle() => -1;

    public object? GetPuzzle(int id) => null;

    public void ShowGuideInGame(object puzzle) { }

    public void ClearGuide() { }

    public int GetUnCompleteAndUnlockablePuzzleCount() => 0;

    public int GetUnCompletePuzzleCount() => 0;

    public long GetPuzzleLeftSeconds() => 0;

    public bool ShowGuideForDailyAdd() => false;

    public void OnScoreUpdate(int bestScore) { }

    public void OnScoreAdded(int addedScore, int bestScore) { }

    public void OnBoardFilled(bool gameOver) { }

    /// <summary>Marks the cells of all targets that are still to be collected.</summary>
    public void ReadRewardItem(Dictionary<IntVector2, int> markers) { }

    public void CollectRewardItem(int x, int y, bool needUpdate) { }
}
