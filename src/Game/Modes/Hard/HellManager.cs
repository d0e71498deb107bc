namespace Game.Modes.Hard;

[Unbuilt]
public sealed class HellManager : Manager<HellManager>
{
    /// <summary>Null unless the mode is entered.</summary>
    public IGameController? gameController { get; private set; }

    public event Action? UnlockEvent;

    public bool isGuided => true;
    public int LowUnlockScore => 1000;
    public bool IsUnlocked { get; private set; }

    /// <summary>Debug command: unlocks hard mode.</summary>
    public static void EnableHellMode()
    {
        Instance.IsUnlocked = true;
        Instance.UnlockEvent?.Invoke();
    }

    public void EnterMode() { }

    public void ExitMode() => gameController = null;

    public bool isGaming => false;
    public bool UseHell => false;

    public int GetBestScore() => 0;

    public void SaveData() { }

    public void StartNewGame(StartGameSource source, bool soft) { }

    public void StopTutorial() { }

    public void OnScoreChanged(int bestScore) { }
}
