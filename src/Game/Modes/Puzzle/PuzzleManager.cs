using Game.Ads;
using Game.Analytics.Experiments;
using Game.Analytics.Senders;
using Game.Modes.Classic;
using Game.Modes.Hard;
using Game.Modes.Puzzle.Hints;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;

namespace Game.Modes.Puzzle;

/// <summary>
/// Owns the player's puzzles for the whole run, starts them, and holds a controller while the mode is entered.
/// </summary>
public sealed class PuzzleManager : Manager<PuzzleManager>, ISerializableData
{
    /// <summary>The id that stands for no puzzle.</summary>
    public const int None = -1;
    public const string PUZZLE_TOTAL_PLAY_COUNT = "puzzle_total_play_count";
    public const string PUZZLE_TOTAL_WIN_COUNT = "puzzle_total_win_count";
    const int ButtonAnimationCooldownSeconds = 300;

    readonly PuzzleStorage storage = PuzzleStorage.Load();
    int activePuzzle = None;
    bool isResuming;
    double nextSecondAt;

    public PuzzleManager()
    {
        Supply = new(this, storage);
        Popups = new(storage, Supply);
    }

    public PuzzleSupply Supply { get; }
    public PuzzlePopups Popups { get; }

    /// <summary>Null unless the mode is entered.</summary>
    public PuzzleGameController? gameController { get; private set; }
    public bool IsDirty => storage.isDirty;

    /// <summary>A backup with a lower best score does not take the puzzles away while the game runs.</summary>
    public bool IsPuzzleUnlocked =>
        GameABTest.IsChallengeMode()
        && (Supply.IsBestScoreReachUnlock || GetMaxScore() >= PuzzleCommonConfig.Instance.bestscore_unclock);

    /// <summary>True while the puzzle button's animation is cooling down.</summary>
    public bool IsInButtonAniCd =>
        storage.guide_button_cd - TimeUtils.GetUnixTimeMap() is >= 0 and <= ButtonAnimationCooldownSeconds;

    protected override void OnWake() => PuzzleHintManager.Create();

    public void Init()
    {
        if (!GameABTest.IsChallengeMode())
            return;
        Supply.Init();
        Popups.JoinHomeDialogs();
    }

    public void SaveData() => storage.Save();

    /// <summary>Saves a changed puzzle in this frame, together with whatever it has paid.</summary>
    public void SaveNow()
    {
        storage.isDirty = true;
        SerializeDataManager.Instance.SaveNow();
    }

    public int GetMaxScore() =>
        Math.Max(TraditionalManager.Instance.GetBestScore(), HellManager.Instance.GetBestScore());

    /// <summary>Whether the buttons that lead to the puzzles show.</summary>
    public bool PuzzleIsActived() => IsPuzzleUnlocked && (storage.puzzle_list.Count > 0 || storage.is_actived);

    /// <summary>Returns the live list, not a copy.</summary>
    public List<PuzzleData> GetAllPuzzles() => storage.puzzle_list;

    public PuzzleData? GetPuzzle(int id)
    {
        foreach (var puzzle in storage.puzzle_list)
            if (puzzle.id == id)
                return puzzle;
        return null;
    }

    public PuzzleData? GetActivePuzzle() => GetPuzzle(activePuzzle);

    public int GetUnCompletePuzzleCount() => storage.puzzle_list.Count(static puzzle => puzzle.win_count <= 0);

    public int GetUnCompleteAndUnlockablePuzzleCount() =>
        storage.puzzle_list.Count(static puzzle => puzzle.win_count <= 0 && (puzzle.isUnlocked || CanAfford(puzzle)));

    static bool CanAfford(PuzzleData puzzle) => puzzle.cost_key <= HolderManager.Instance.GetKeyCount();

    /// <summary>Pays a locked puzzle's keys, if the player has enough.</summary>
    public void UnlockPuzzle(int puzzleId)
    {
        if (GetPuzzle(puzzleId) is not { } puzzle)
            D.Error("UnlockPuzzle Error: Can't find puzzle data for:" + puzzleId);
        else if (puzzle.isUnlocked)
            D.Error($"UnlockPuzzle Error: Puzzle [{puzzleId}] has been unlocked!");
        else if (CanAfford(puzzle))
        {
            HolderManager.Instance.UseKeyForPuzzle(puzzle.cost_key);
            puzzle.isUnlocked = true;
            SaveNow();
            EventBus.Call(EventDef.PUZZLE_UPDATE);
        }
    }

    /// <summary>Returns the key of a text that announces such a puzzle, or null.</summary>
    public string? GetPushDesc(int type, int difficulty) =>
        PuzzleDraw.FindDifficulty(type, difficulty)?.push_des is [_, ..] keys
            ? keys[App.CosmeticRandom.Next(keys.Length)]
            : null;

    public int GetRotateCount() => RotateManager.Instance.ItemCount;

    public long GetPuzzleLeftSeconds() => Supply.GetPuzzleLeftSeconds();

    /// <inheritdoc cref="PuzzleSupply.GetNextScore"/>
    public int GetNextScore(int index) => Supply.GetNextScore(index);

    /// <inheritdoc cref="PuzzleSupply.CheckNewPuzzle"/>
    public int CheckNewPuzzle() => Supply.CheckNewPuzzle();

    public void OnScoreAdded(int addedScore, int bestScore) => Supply.OnScoreAdded(addedScore, bestScore);

    public void OnScoreUpdate(int bestScore) { }

    public void OnBoardFilled(bool gameOver)
    {
        if (!gameOver)
            ShowGuideForDailyAdd();
    }

    public void ShowGuideInGame(PuzzleData puzzle) => Popups.ShowGuide(PuzzlePopups.FromGame, puzzle);

    public bool ShowGuideForDailyAdd() => Popups.ShowGuideForDailyAdd();

    public void ClearGuide() => Popups.ClearGuide();

    public void FreshPuzzleButtonAniCd()
    {
        storage.guide_button_cd = TimeUtils.GetUnixTimeMap() + ButtonAnimationCooldownSeconds;
        storage.isDirty = true;
    }

    /// <summary>Returns true when the last session ended during a puzzle; entering the mode then resumes it.</summary>
    public bool CheckLastPuzzle()
    {
        if (!GameABTest.IsChallengeMode() || GetPuzzle(storage.last_puzzle) is not { IsRunning: true } puzzle)
            return false;
        Activate(puzzle.id);
        isResuming = true;
        AnalyticsCommon.SendScrShow("puzzle_scr", UISourceType.LoadingScr);
        return true;
    }

    void Activate(int puzzleId)
    {
        activePuzzle = storage.last_puzzle = puzzleId;
        storage.isDirty = true;
        ClearGuide();
    }

    /// <summary>Starts a listed puzzle from any mode; the one being played starts again.</summary>
    public bool StartPuzzle(int puzzleId, EPuzzleSource source)
    {
        if (GetPuzzle(puzzleId) is not { } puzzle)
        {
            D.Error("can't find puzzle data for:" + puzzleId);
            return false;
        }
        var isRestart = puzzleId == activePuzzle;
        Activate(puzzleId);
        if (gameController == null)
            GameMode.Instance.ChangeMode(EGameMode.Puzzle);
        else if (isRestart)
            gameController.StartNewGame(StartGameSource.Unknown, soft: false);
        else
            gameController.OnPuzzleReplaced(puzzle);
        if (source != EPuzzleSource.Splash)
            CountPlay();
        SaveNow();
        UIManager.Instance.Show(UIType.Puzzle_TaskGuide, puzzle);
        EventBus.Call(EventDef.PuzzleStateChange, puzzle);
        PuzzleHintManager.Instance.CheckRewardVideo();
        PuzzleHintManager.Instance.RefreshHintButton();
        return true;
    }

    void CountPlay()
    {
        storage.today_play_count++;
        if (Increment(PUZZLE_TOTAL_PLAY_COUNT) > 1)
            GameAdManager.Instance.ShowPuzzleInterAd();
    }

    internal void CountWin()
    {
        Increment(PUZZLE_TOTAL_WIN_COUNT);
        storage.today_win_count++;
        SaveNow();
    }

    static int Increment(string key)
    {
        var count = PrefsTool.GetCount(key) + 1;
        PrefsTool.SetKey(key, count);
        return count;
    }

    public void NewGame(EPuzzleSource from) => StartPuzzle(activePuzzle, from);

    /// <summary>Restarts the puzzle without counting a play.</summary>
    public void SoftRestart() => gameController?.StartNewGame(StartGameSource.Unknown, soft: true);

    public PuzzleGameController? GetGameController() => gameController;

    public void EnterMode()
    {
        var puzzle = GetActivePuzzle() ?? throw new InvalidOperationException("Enter the mode with StartPuzzle.");
        nextSecondAt = App.Clock.Time + 1;
        gameController = new();
        UIManager.Instance.Show(UIType.PuzzlePlayPage, gameController, audioType: GameAudioType.AudioDlgShow);
        gameController.EnterMode(puzzle);
        if (isResuming)
            EventBus.Call(EventDef.PuzzleStateChange, puzzle);
        isResuming = false;
    }

    public void ExitMode()
    {
        gameController?.ExitMode();
        gameController = null;
    }

    public void OnPuzzleModuleExit()
    {
        activePuzzle = storage.last_puzzle = None;
        storage.isDirty = true;
        EventBus.Call(EventDef.PuzzleStateChange);
    }

    /// <summary>Counts the seconds of the run. Call it every frame of the puzzle page.</summary>
    public void Update()
    {
        if (App.Clock.Time < nextSecondAt)
            return;
        nextSecondAt++;
        GetActivePuzzle()?.time_cost += 1;
    }

    /// <inheritdoc cref="PuzzleData.ReadCollectInfo"/>
    public void ReadRewardItem(Dictionary<IntVector2, int> markers) => ActivePuzzleOrLog()?.ReadCollectInfo(markers);

    public void CollectRewardItem(int x, int y, bool needUpdate)
    {
        if (ActivePuzzleOrLog() is not { } puzzle)
            return;
        puzzle.CollectItem(x, y);
        if (needUpdate)
            EventBus.Call(EventDef.PUZZLE_COLLECT_ITEM);
    }

    PuzzleData? ActivePuzzleOrLog()
    {
        var puzzle = GetActivePuzzle();
        if (puzzle == null)
            D.Error("can't not find active puzzle for collect info...");
        return puzzle;
    }

    /// <summary>Debug command: makes the daily announcement due again.</summary>
    public void TestDailyGuide()
    {
        storage.is_daily_first_guided = false;
        storage.isDirty = true;
    }

    /// <summary>Debug command: adds that many puzzles and lists what was drawn. The player's list is lost.</summary>
    public void TestPuzzleAddLogic(int times) => PuzzleDrawTrial.Run(this, times);
}
