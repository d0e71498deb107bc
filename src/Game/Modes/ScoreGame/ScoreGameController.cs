using Game.Analytics.Counters;
using Game.Board;
using Game.Board.Generation;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Boards;
using Game.Modes.Tray;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>
/// Runs a game for score, as classic and hard mode play it, and fixes the order of its effects. This file enters,
/// saves and leaves the mode; the other two follow a move, and a game from its first round to its end.
/// </summary>
public abstract partial class ScoreGameController : IGameController
{
    const int SlotCount = GameConst.Tradition.SlotsCount;

    readonly ScoreGameSetup setup;
    readonly BlockSlotDataManager slots = new(SlotCount);
    readonly GameGridHandler grid = new(GameDataHandler.GRID_SIZE);
    readonly GameSessionInfoManager session;
    readonly BlockStateHandler solver;
    readonly BlockSlotHandler tray;
    readonly BlockGeneratorHandler generator;
    readonly BoardMagnet magnet;
    readonly GameOverSequence gameOver;
    readonly GameSnapshot snapshot = new();

    SlotsContainer container = null!;
    Action? onTutorialFill;
    bool isRunning;

    private protected ScoreGameController(ScoreGameSetup setup)
    {
        this.setup = setup;
        session = new(setup.Session);
        Data.Init(setup.Save);
        solver = new(grid, slots, setup.Pieces, Config<NormalBlockConfig>.Instance.GetDataList());
        tray = new(slots, solver);
        generator = new(slots, setup.Tables, solver, Data, setup.CreateGenerator(SlotCount, solver));
        magnet = new(grid, solver, setup.ScreenName);
        gameOver = new(slots, IsRevivalEnabled, DoRevival, DoFailedAction);
        Scores = new(Data, Mode);
        Reporter = new(grid, Session);
    }

    /// <summary>The number of piece sets dealt in this game.</summary>
    public int Round { get; private set; }

    /// <summary>
    /// True from the loss until a revival, a new game or leaving the mode. No move is accepted meanwhile.
    /// </summary>
    public bool IsEnding => gameOver.IsActive;

    protected GameDataHandler Data { get; } = new();
    protected ScoreBoardView View { get; private set; } = null!;
    protected ScoreKeeper Scores { get; }
    protected MoveReporter Reporter { get; init; }

    /// <summary>Null in a mode without markers.</summary>
    protected BoardMarkers? Markers { get; init; }
    protected BaseGameSessionInfo Session => session.GameSessionInfo;
    internal static bool IsTutorialActive => GameTutorial.IsPlayingTutorial || GuideManager.Instance.IsTutorialRunning;
    EGameMode Mode => setup.Mode;
    HolderView HolderView => container.GetHolderView()!;

    public IBlockBoard GetBlockBoardUI() => View.GetBlockBoardUI();

    public BoardPanel GetBoardPanel() => View.GetBoardPanel();

    public BlockSlotDataManager GetBlockSlotDataManager() => slots;

    public BlockSlotHandler GetBlockSlotHandler() => tray;

    public GameSessionInfoManager GetGameSessionInfoManager() => session;

    public BlockStateHandler GetBlockStateHandler() => solver;

    public SlotsContainer GetSlotsContainer() => container;

    public GameDataHandler GetGameDataHandler() => Data;

    public GameGridHandler GetGameGridHandler() => grid;

    public Node? GetExposedTrans(UIExposeTransType type) => View.GetExposedTrans(type);

    public void SetOnTutorialFillSuccess(Action? action) => onTutorialFill = action;

    public bool IsHolderEmpty() => tray.IsHolderEmpty();

    /// <summary>The play page calls this and <see cref="AddEvents"/> before the mode is entered.</summary>
    public void InitUI(ScoreBoardView boardView, IReadOnlyList<SlotView> slotViews, HolderView holder)
    {
        View = boardView;
        container = new(slotViews, holder);
        NewbieTargetStatistics.SetBoardPanel(boardView.GetBoardPanel());
    }

    public void AddEvents()
    {
        RotateManager.Instance.AddRotateModeListener(OnRotateListener);
        EventBus.Register(this, EventDef.UI_CLOSE, _ => OnUIClose());
        EventBus.Register(this, EventDef.UI_OPEN, _ => CancelDrag());
    }

    void RemoveEvent()
    {
        RotateManager.Instance.RemoveRotateModeListener(OnRotateListener);
        EventBus.Unregister(this);
    }

    public void EnterMode()
    {
        isRunning = true;
        OnEnterMode();
    }

    public void ExitMode()
    {
        if (isRunning)
            OnExitMode();
        isRunning = false;
    }

    /// <summary>
    /// A mode enters through <see cref="LoadSavedGame"/>, <see cref="FillSlot"/> and <see cref="ResumeOrRestart"/>.
    /// </summary>
    protected abstract void OnEnterMode();

    protected void LoadSavedGame()
    {
        LoadData(setup.Save.GameData.GameSnapShot);
        LoadSession();
        OnRoundStepStart();
    }

    protected void LoadSession()
    {
        Session.LoadData();
        GameInfo.Instance.gameId = Session.gameId;
    }

    /// <summary>
    /// Shows the loaded game. One that has no move left is ended and replaced, unless its revival is still open.
    /// </summary>
    protected void ResumeOrRestart()
    {
        var awaitsRevival = IsRevivalPending && CheckFailure();
        if (!awaitsRevival && CheckFailure() && !TryResumeInRotateMode())
        {
            if (Session.alive)
                GameInfo.Instance.EndGame(Data.CurScore, Data.BestScore, EndGameSource.Main);
            StartNewGame(StartGameSource.MainRecover, false);
            return;
        }
        FillHolder();
        View.RefreshGameGrid(grid.GetBoardData());
        if (awaitsRevival)
            ProcessFailure();
        else if (
            tray.IsAllSlotsEmpty()
            && MainTutorialStage.FinishTutorial
            && !GuideManager.Instance.HasTutorialForInit
        )
            GenNewBlocks();
    }

    // Rotate mode is not saved, and a game that was left in it may have no other move than a rotated piece.
    bool TryResumeInRotateMode()
    {
        var rotate = RotateManager.Instance;
        if (!Session.alive || !rotate.IsRotateUnlocked || !rotate.IsItemEnoughToRotate || !tray.AnyPieceFitsRotated())
            return false;
        rotate.EnterRotateMode();
        return true;
    }

    void OnExitMode()
    {
        CancelGameOver();
        SaveGameData();
        GuideManager.Instance.Interrupt();
        View.ExitMode();
        UIManager.Instance.Close(setup.Page);
        RemoveEvent();
    }

    public virtual void Update()
    {
        if (Data.IsSaveDue && !GuideManager.Instance.IsTutorialRunning)
        {
            Data.SaveData(Snapshot());
            session.SaveGame();
            RoundStepInfo.SaveData();
            SerializeDataManager.Instance.SaveNow();
            GameStatistics.Instance.Flush();
        }
        Session.gameTime += App.Current.Clock.Delta;
        Session.roundTime += App.Current.Clock.Delta;
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            CancelDrag();
    }

    // A piece must not be dropped behind a dialog or in a window that lost the focus.
    void CancelDrag()
    {
        container.OnApplicationPause();
        View.ClearAllBoardEffect();
        HolderView.ShowCanPutHolder(false);
    }

    public virtual void RestartModeEnterAnim() => RefreshRotateState(RotateManager.Instance.InRotateMode);

    public void SaveGameData()
    {
        Markers?.Manager.SaveData();
        if (!GameTutorial.IsPlayingTutorial && GuideManager.Instance.CanSaveData)
            Data.SaveData(Snapshot());
        session.SaveGame();
    }

    /// <summary>Rotations are not saved: a rotated piece comes back as it was dealt.</summary>
    GameSnapshot Snapshot()
    {
        snapshot.Score = Data.CurScore;
        snapshot.Round = Round;
        snapshot.PrevBestScore = Data.PrevBestScore;
        snapshot.Holder = slots.GetHolderOriginBlock();
        grid.Snapshot().WriteData(snapshot);
        slots.Snapshot().WriteSlot(snapshot);
        return snapshot;
    }

    void LoadData(GameSnapshot game)
    {
        Round = game.Round;
        grid.SetGridData(DataAdapter.TransferToIntData(game.GridData, game.GridSize));
        tray.Load(game.Slots, game.Holder);
        solver.UpdateBlockState(false);
    }

    // Leaving rotate mode undoes all rotations, and the original pieces may fit nowhere.
    void OnRotateListener(bool state)
    {
        RefreshRotateState(state);
        if (CheckFailure())
            ProcessFailure();
    }

    protected void RefreshRotateState(bool state)
    {
        View.OnRotateModeChange(state);
        container.OnRotateModeChange(state);
        if (state)
            return;
        tray.ResetAllBlockRotate();
        container.ResetAllBlockRotate(slots.Slots, slots.Holder);
        UpdateSlotsState();
    }

    void OnUIClose()
    {
        var onlyPageIsOpen = UIManager.Instance.ShowingUINum() == 1 && UIManager.Instance.IsUIOpened(setup.Page);
        if (onlyPageIsOpen && RotateManager.Instance.ItemCount == 0)
            RotateManager.Instance.ExitRotateMode();
    }

    /// <summary>
    /// Lends a pooled record with the current scores to <paramref name="use"/>, which must not keep it.
    /// </summary>
    protected void WithCurrentScore(Action<FillScore> use)
    {
        var score = ObjectPool<FillScore>.Get();
        score.AddedScore = 0;
        GetInitFillScore(score);
        use(score);
        ObjectPool<FillScore>.Release(score);
    }

    protected virtual void GetInitFillScore(FillScore score)
    {
        score.CurScore = Data.CurScore;
        score.BestScore = Data.BestScore;
    }

    /// <summary>Debug command: adds points as if a move had earned them.</summary>
    public void CheatAddScore(int number)
    {
        Data.CurScore += number;
        Data.BestScore = Math.Max(Data.BestScore, Data.CurScore);
        WithCurrentScore(score =>
        {
            score.AddedScore = number;
            OnCheatScore(score);
            View.AddScore(score);
            View.PlayScoreEffect(score);
            HandOverKeys(score.RewardGift, inDialog: true);
        });
    }

    protected virtual void OnCheatScore(FillScore score) => Scores.AdvanceUnlocks(score, includePuzzles: true);

    /// <summary>
    /// Debug command: plays the effects of clearing <paramref name="count"/> lines without clearing any.
    /// </summary>
    public void CheatTriggerCombo(int count, int times)
    {
        var result = ObjectPool<FillResult>.Get();
        result.GridData = grid.GetBoardData();
        result.ClearCount = count;
        Array.Clear(result.Efx);
        Array.Clear(result.Efy);
        GetInitFillScore(result.FillScore);
        for (var n = 0; n < times; n++)
            View.OnFill(result);
    }

    /// <summary>Debug command: shows the slots after the console has changed them.</summary>
    public virtual void DebugOnSlotDataUpdate(bool gen) => OnSlotDataUpdate(gen);
}
