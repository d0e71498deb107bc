using Game.Analytics.Experiments;
using Game.Board;
using Game.Debugging.Commands;
using Game.Foundation.Commands;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Hard;

/// <summary>
/// Unlocks and announces hard mode, owns its save for the whole run, and a controller while the mode is entered.
/// </summary>
public sealed class HellManager : Manager<HellManager>, ICommandExecutor
{
    const int UnlockScore = 3072;
    const int HomeDialogPriority = 2;
    const string GamingKey = "hell_gaming";
    const string AnnouncedKey = "hell_guide_dialog";

    ProtoGameData game = null!;
    HellTutorial? lesson;
    bool isGaming;
    bool scoreReached;
    bool announced;
    bool enabledByCheat;

    /// <summary>Raised by every score that is high enough, not only by the first.</summary>
    public event Action? UnlockEvent;

    /// <summary>Null unless the mode is entered.</summary>
    public HellGameController? gameController { get; private set; }
    public bool IsRunning => gameController != null;

    /// <summary>Whether the mode's lesson is complete.</summary>
    public bool IsGuided { get; private set; }
    public int LowUnlockScore => 1000;

    /// <summary>Whether the mode exists for this player.</summary>
    public bool UseHell => GameABTest.IsLimitValueStart() || GameABTest.IsHellMode() || enabledByCheat;
    public bool IsUnlocked => UseHell && scoreReached && GuideManager.Instance.IsAllCompleted;

    protected override void OnWake()
    {
        scoreReached = IsGreaterThanUnlockScore(PrefsTool.GetCount(GameConst.Tradition.BestScoreSync));
        isGaming = IsSet(GamingKey);
        IsGuided = IsSet(HellTutorial.Name);
        announced = IsSet(AnnouncedKey);
        game = GamePersistence.Load(GameConst.Hell.GameDataPath);
        AwaitAnnouncement();
    }

    /// <summary>Whether hard mode was entered last, and not classic.</summary>
    public bool IsInGaming() => isGaming;

    static bool IsSet(string key) => PrefsTool.GetKey(key, -1) == 1;

    [DebugConsoleCheatCommand("EnableHellMode")]
    public static void EnableHellMode()
    {
        var hell = Instance;
        hell.scoreReached = true;
        hell.announced = false;
        hell.enabledByCheat = true;
        hell.AwaitAnnouncement();
        hell.UnlockEvent?.Invoke();
    }

    public bool IsGreaterThanUnlockScore(int normalBestScore) =>
        normalBestScore >= (GameABTest.IsLimitValueStart() ? LowUnlockScore : UnlockScore);

    public void OnScoreChanged(int normalBestScore)
    {
        if (!IsGreaterThanUnlockScore(normalBestScore))
            return;
        scoreReached = true;
        UnlockEvent?.Invoke();
    }

    // The announcement comes with the next visit to the home page or the next classic game, whichever is first.
    void AwaitAnnouncement()
    {
        if (!UseHell || announced)
            return;
        PlayerLifeCycle.RemoveStartNewGameEvent(OnNewGameStart);
        PlayerLifeCycle.AddStartNewGameEvent(OnNewGameStart);
        if (!CommandManager.Exists)
            return;
        CommandManager.Instance.RemoveCommandExecutor(CommandDefine.HomeDialogPop, this);
        CommandManager.Instance.AddCommandExecutor(CommandDefine.HomeDialogPop, this, null, HomeDialogPriority);
    }

    public bool ExecuteCommand(Command command)
    {
        if (!ShowGuide(UISourceType.HomeScr))
            return false;
        command.Success();
        return true;
    }

    public void OnNewGameStart(StartGameSource source, EGameMode mode)
    {
        // A game that replaces a stuck one begins behind the home page, which has its own turn for this.
        if (mode == EGameMode.Tradition && source != StartGameSource.MainRecover)
            ShowGuide(UISourceType.MainScr);
    }

    public void OnUIOpen() => ShowGuide(UISourceType.HomeScr);

    /// <summary>Announces the mode, once. Returns whether the dialog was opened.</summary>
    public bool ShowGuide(UISourceType type)
    {
        var screens = UIManager.Instance;
        if (!scoreReached || announced || screens.IsUIOpened(UIType.Puzzle_Guide))
            return false;
        if (!GuideManager.Instance.IsAllCompleted)
            return false;
        OnHellGuideDlgShowed();
        screens.Show(UIType.HellGuide, source: type, audioType: GameAudioType.AudioDlgShow);
        return true;
    }

    public void OnHellGuideDlgShowed()
    {
        announced = true;
        PrefsTool.SetKey(AnnouncedKey, 1);
        PlayerLifeCycle.RemoveStartNewGameEvent(OnNewGameStart);
    }

    /// <summary>A player who has found the mode needs no announcement.</summary>
    public void StartHellGame()
    {
        if (isGaming)
            return;
        isGaming = true;
        PrefsTool.SetKey(GamingKey, 1);
        OnHellGuideDlgShowed();
    }

    public void ExitHellGame()
    {
        isGaming = false;
        PrefsTool.SetKey(GamingKey, 0);
    }

    public void StartGuide(HellGameController controller)
    {
        lesson = new(controller, OnHellGuideFinished);
        lesson.Start();
    }

    public void OnHellGuideFinished()
    {
        lesson = null;
        IsGuided = true;
        PrefsTool.SetKey(HellTutorial.Name, 1);
    }

    public void EnterMode()
    {
        gameController = new(game);
        UIManager.Instance.Show(UIType.HellPlayPage, gameController, audioType: GameAudioType.AudioDlgShow);
        gameController.EnterMode();
    }

    public void ExitMode()
    {
        lesson?.OnInterrupt();
        lesson = null;
        gameController?.ExitMode();
        gameController = null;
    }

    public HellGameController? GetGameController() => gameController;

    public int GetBestScore() => game.BestScore;

    public int GetCurScore() => game.GameSnapShot.Score;

    public int GetPrevBestScore() => game.GameSnapShot.PrevBestScore;

    public void SaveData() => gameController?.SaveGameData();

    public void StartNewGame(StartGameSource source, bool soft) => gameController?.StartNewGame(source, soft);

    public void StopTutorial()
    {
        gameController?.StartNewGame(StartGameSource.TutorialComplete, false);
        gameController?.GetBlockBoardUI().StopTutorial();
    }
}
