using Game.Records;

namespace Game.Modes.Puzzle;

[Unbuilt]
public sealed class PuzzleManager : Manager<PuzzleManager>, ISerializableData
{
    public bool IsDirty => false;

    /// <summary>Null unless the mode is entered.</summary>
    public IGameController? gameController { get; private set; }

    public void EnterMode() { }

    public void ExitMode() => gameController = null;

    public void Init() { }

    public void SaveData() { }

    public bool CheckLastPuzzle() => false;

    public bool PuzzleIsActived() => false;

    public bool IsPuzzleUnlocked => false;

    /// <summary>True while the puzzle button's animation is cooling down.</summary>
    public bool IsInButtonAniCd => true;

    public void FreshPuzzleButtonAniCd() { }

    /// <summary>Returns the id of a puzzle not yet announced to the player, or -1.</summary>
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
