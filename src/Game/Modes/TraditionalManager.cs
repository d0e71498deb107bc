/*
 * Keeps a reference to the game controller and drops it in ExitMode, so callers must be ready for
 * null.
 */
using Game.Board;

namespace Game.Modes;

[Unbuilt]
public sealed class TraditionalManager : Manager<TraditionalManager>
{
    /// <summary>Only while the mode is entered.</summary>
    public IGameController? gameController { get; private set; }

    public void EnterMode(EGameMode lastMode) { }
    public void ExitMode() => gameController = null;
    public int GetBestScore() => 0;
    public void SaveData() { }
    public void StopTutorial() { }
}
