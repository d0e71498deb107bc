/*
 * Keeps one classic save in memory and hands it to a new controller each time the mode is entered.
 * Scores and dash storage are read from the save, so they are available while no controller
 * exists. Calls that need a running game go to the controller and do nothing, or return null, when
 * the mode is not entered.
 */
using Game.Board;
using Game.Progression.Bests;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Classic;

/// <summary>Owns the classic save for the whole run, and a controller while the mode is entered.</summary>
public sealed class TraditionalManager : Manager<TraditionalManager>
{
    const string BestScoreKey = GameConst.Tradition.BestScoreSync;

    /// <summary>
    /// Loaded in OnWake, which must run before any other member uses it.
    /// </summary>
    ProtoGameData game = null!;

    /// <summary>Null unless the mode is entered.</summary>
    public TraditionalGameController? gameController { get; private set; }
    public bool IsRunning => gameController != null;

    protected override void OnWake() => game = GamePersistence.Load(GameConst.Tradition.GameDataPath);

    public void EnterMode(EGameMode lastMode)
    {
        gameController = new(game);
        // The page opens without a sound when no mode or the puzzle came before, or when a
        // tutorial is about to start.
        var quiet = lastMode is EGameMode.None or EGameMode.Puzzle || GuideManager.Instance.HasTutorialForInit;
        UIManager.Instance.Show(
            UIType.NormalPlayPage,
            gameController,
            audioType: quiet ? GameAudioType.None : GameAudioType.AudioDlgShow
        );
        // Comes after the page is shown, because entering the mode already drives the view.
        gameController.EnterMode();
    }

    public void ExitMode()
    {
        gameController?.ExitMode();
        gameController = null;
    }

    public TraditionalGameController? GetGameController() => gameController;

    public int GetBestScore() => game.BestScore;

    /// <summary>
    /// Changes the save in memory and the synced preference; the save file itself is written by
    /// SaveRecords or SaveData.
    /// </summary>
    public void SetBestScore(int value)
    {
        game.BestScore = value;
        PrefsTool.SetKey(BestScoreKey, value);
    }

    public int GetCurScore() => game.GameSnapShot.Score;

    public int GetPrevBestScore() => game.GameSnapShot.PrevBestScore;

    public bool CreateBestRecord => game.CreateBestRecord;
    public bool AlreadyPlayBestEffect => game.AlreadyPlayBestEffect;

    public DashStorage GetDashStorage() => game.DashStorage;

    public void SetDashStorage(DashStorage storage) => game.DashStorage = storage;

    public DashHandler? GetDashHandler() => gameController?.Dash;

    /// <summary>Called after a backup has replaced the best scores.</summary>
    public void OnDataUpdate() => gameController?.OnDataUpdate();

    public void SaveData() => gameController?.SaveGameData();

    /// <summary>Writes the best scores to the save, also while the mode is not entered.</summary>
    public void SaveRecords() => Json.Save(GameConst.Tradition.GameDataPath, game);

    public void StartNewGame(StartGameSource source, bool soft) => gameController?.StartNewGame(source, soft);

    public void StopTutorial()
    {
        // The tutorial's board is replaced by a new game before the HUD is told to stop the
        // tutorial.
        gameController?.StartNewGame(StartGameSource.TutorialComplete, false);
        gameController?.GetBlockBoardUI().StopTutorial();
    }
}
