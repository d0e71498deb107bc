/*
 * Answers puzzle-mode queries with fixed values: false for states, zero for counts and time. The
 * lifecycle and score methods store nothing; the one piece of state is the controller reference,
 * which only ExitMode writes, with null, so it reads null throughout.
 */
using Game.Board;
using Game.Board.Records;

namespace Game.Modes;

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
    public int GetUnCompletePuzzleCount() => 0;
    public long GetPuzzleLeftSeconds() => 0;
    public bool ShowGuideForDailyAdd() => false;
    public void OnScoreUpdate(int bestScore) { }
    public void OnScoreAdded(int addedScore, int bestScore) { }
    public void OnBoardFilled(bool gameOver) { }
}
