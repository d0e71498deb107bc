/*
 * Joins the grid, slots, solver, tray and generator of one game and takes it from loading to
 * leaving. The parts share the same grid and slots, so what one changes the others see. InitUI
 * must come before EnterMode, because the view and the container do not exist earlier. EnterMode
 * restores the saved snapshot and then either goes on with it or starts a new game. Update and
 * SaveGameData write the state back through Snapshot, and ExitMode saves once more and removes the
 * listeners.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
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

namespace Game.Modes;

/// <summary>
/// A game for score on one board, as classic and hard mode play it: the order in which a move has its effects, how rounds follow one another,
/// and how the game ends. A mode says where it differs.
/// </summary>
public abstract partial class ScoreGameController : IGameController
{
    const int Slots = GameConst.Tradition.SlotsCount;

    readonly BlockSlotDataManager slots = new(Slots);
    readonly GameGridHandler grid = new(GameDataHandler.GRID_SIZE);
    readonly GameDataHandler data = new();
    readonly GameSessionInfoManager session;
    readonly BlockGenerateDataManager tables;
    readonly BlockStateHandler solver;
    readonly BlockSlotHandler tray;
    readonly BlockGeneratorHandler generator;
    readonly ProtoGameData saved;
    /// <summary>
    /// One object refilled for each save, so a reference kept from an earlier save shows the newer
    /// state.
    /// </summary>
    readonly GameSnapshot snapshot = new();

    /// <summary>
    /// Null until InitUI, as is the view; methods that draw or reach for the holder fail before
    /// that.
    /// </summary>
    SlotsContainer container = null!;
    BoardView view = null!;
    Action? onTutorialFill;

    private protected ScoreGameController(ScoreGameSetup parts)
    {
        session = new(parts.Session);
        tables = parts.Tables;
        saved = parts.Save.GameData;
        data.Init(parts.Save);
        // The solver comes first because the tray, the generator and the mode's dealer are all
        // built on it.
        solver = new(grid, slots, parts.Pieces, Config<NormalBlockConfig>.Instance.GetDataList());
        tray = new(slots, solver);
        generator = new(slots, tables, solver, data, parts.Dealer(Slots, solver));
    }

    protected abstract EGameMode Mode { get; }
    protected abstract UIType Page { get; }

    /// <summary>Sets of pieces dealt in this game.</summary>
    public int Round { get; private set; }

    protected BaseGameSessionInfo Session => session.GameSessionInfo;
    protected HolderView HolderView => container.GetHolderView()!;
    static bool IsTeaching => GameTutorial.IsPlayingTutorial || GuideManager.Instance.IsTutorialRunning;

    public IBlockBoard GetBlockBoardUI() => view.GetBlockBoardUI();

    public BoardPanel GetBoardPanel() => view.GetBoardPanel();

    public BlockSlotDataManager GetBlockSlotDataManager() => slots;

    public BlockSlotHandler GetBlockSlotHandler() => tray;

    public GameSessionInfoManager GetGameSessionInfoManager() => session;

    public BlockStateHandler GetBlockStateHandler() => solver;

    public SlotsContainer GetSlotsContainer() => container;

    public GameDataHandler GetGameDataHandler() => data;

    public GameGridHandler GetGameGridHandler() => grid;

    public Node? GetExposedTrans(UIExposeTransType type) => view.GetExposedTrans(type);

    /// <summary>
    /// Replaces the former callback instead of adding to it; null removes it.
    /// </summary>
    public void SetOnTutorialFillSuccess(Action? action) => onTutorialFill = action;

    public bool IsHolderEmpty() => tray.IsHolderEmpty();

    /// <summary>The play page hands over what it shows.</summary>
    public virtual void InitUI(BoardView boardView, IReadOnlyList<SlotView> slotViews, HolderView holder)
    {
        view = boardView;
        container = new(slotViews, holder);
        NewbieTargetStatistics.SetBoardPanel(boardView.GetBoardPanel());
    }

    /// <summary>
    /// ExitMode takes these listeners away again, so they have to be added anew for each stay in
    /// the mode.
    /// </summary>
    public void AddEvents()
    {
        RotateManager.Instance.AddRotateModeListener(OnRotateListener);
        EventBus.Register(this, EventDef.UI_CLOSE, _ => OnUIClose());
        EventBus.Register(this, EventDef.UI_OPEN, _ => TakeHome());
    }

    void RemoveEvent()
    {
        RotateManager.Instance.RemoveRotateModeListener(OnRotateListener);
        EventBus.Unregister(this);
    }

    public virtual void EnterMode()
    {
        // Board, pieces and round must be in place before the steps below, which show them and
        // check them for failure.
        LoadData(saved.GameSnapShot);
        Session.LoadData();
        // Taken after the session is loaded, so that the id is that of the restored game.
        GameInfo.Instance.gameId = Session.gameId;
        OnRoundStepStart();
        OnGameEntered();
        ShowScore(view.EnterMode);
        FillSlot();
        if (RotateStateCounts)
            RefreshRotateState(RotateManager.Instance.InRotateMode);
        // The restored pieces may fit nowhere. Then the old game is closed, if its session is
        // still alive, and a new one starts at once.
        if (CheckFailure())
        {
            if (Session.alive)
                GameInfo.Instance.EndGame(data.CurScore, data.BestScore, EndGameSource.Main);
            StartNewGame(StartGameSource.MainRecover, false);
        }
        else
        {
            FillHolder();
            view.RefreshGameGrid(grid.GetBoardData());
            // New pieces are dealt only into a wholly empty tray, so restored ones are kept, and
            // only when no tutorial has its own plans for the start.
            if (tray.IsAllSlotsEmpty() && MainTutorialStage.FinishTutorial && !GuideManager.Instance.HasTutorialForInit)
                GenNewBlocks();
        }
        UpdateMagnetCase();
        UpdateSlotsState();
        CheckMagnetGuide();
    }

    public virtual void ExitMode()
    {
        CallOffEnd();
        SaveGameData();
        view.ExitMode();
        UIManager.Instance.Close(Page);
        RemoveEvent();
    }

    /// <summary>The mode has its own say before the first score is shown.</summary>
    protected virtual void OnGameEntered() { }

    protected virtual bool RotateStateCounts => GuideManager.Instance.IsAllCompleted;

    public virtual void Update()
    {
        // While a tutorial runs, a save that is due is held back here.
        if (data.IsSaveDue && !GuideManager.Instance.IsTutorialRunning)
        {
            data.SaveData(Snapshot());
            session.SaveGame();
            // Comes after the game and the session have been handed over, so that both are
            // included.
            SerializeDataManager.Instance.SaveNow();
            GameStatistics.Instance.Flush();
        }
        // Both times grow with each call, whether or not a save took place.
        Session.gameTime += App.Current.Clock.Delta;
        Session.roundTime += App.Current.Clock.Delta;
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            TakeHome();
    }

    // Whatever comes between the player and the board, nothing is dropped behind it.
    void TakeHome()
    {
        container.OnApplicationPause();
        view.ClearAllBoardEffect();
        HolderView.ShowCanPutHolder(false);
    }

    public virtual void RestartModeEnterAnim() => RefreshRotateState(RotateManager.Instance.InRotateMode);

    /// <summary>The backup has brought other records.</summary>
    public virtual void OnDataUpdate() { }

    public virtual void SaveGameData()
    {
        // The session is saved even when the board is not, so a tutorial's board does not replace
        // the player's own.
        if (!GameTutorial.IsPlayingTutorial && GuideManager.Instance.CanSaveData)
            data.SaveData(Snapshot());
        session.SaveGame();
    }

    /// <summary>Turns are not kept: a turned piece comes back as it was offered.</summary>
    GameSnapshot Snapshot()
    {
        snapshot.Score = data.CurScore;
        snapshot.Round = Round;
        snapshot.PrevBestScore = data.PrevBestScore;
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
        // Comes last, because the solver judges the grid and the slots that were just loaded.
        solver.UpdateBlockState(false);
    }

    // Leaving rotate mode undoes all turns, and what is left may fit nowhere.
    void OnRotateListener(bool state)
    {
        // Must precede the check, which has to judge the pieces as they lie after being turned
        // back.
        RefreshRotateState(state);
        if (CheckFailure())
            ProcessFailure();
    }

    void RefreshRotateState(bool state)
    {
        view.OnRotateModeChange(state);
        container.OnRotateModeChange(state);
        // Entering only changes the display; all below is for leaving, and EnterMode also runs it
        // when a game is loaded outside rotate mode.
        if (state)
            return;
        // The pieces are turned back before their views, which are then reset from the slots.
        tray.ResetAllBlockRotate();
        container.ResetAllBlockRotate(slots.Slots, slots.Holder);
        UpdateSlotsState();
    }

    void OnUIClose()
    {
        // Ends rotate mode only once the play page alone is left and no turns remain. With one
        // turn in stock, closing a dialog leaves the mode on.
        if (
            UIManager.Instance.ShowingUINum() == 1
            && UIManager.Instance.IsUIOpened(Page)
            && RotateManager.Instance.ItemCount == 0
        )
            RotateManager.Instance.ExitRotateMode();
    }

    /// <summary>Hands the scores as they stand to whoever shows them.</summary>
    protected void ShowScore(Action<FillScore> show, int added = 0)
    {
        // The object goes back to the pool as soon as show returns, so show must copy what it
        // wants to keep.
        var score = ObjectPool<FillScore>.Get();
        score.AddedScore = added;
        score.CurScore = data.CurScore;
        score.BestScore = data.BestScore;
        // Runs after the common fields are filled, so a mode can add to them or change them before
        // they are shown.
        Describe(score);
        show(score);
        ObjectPool<FillScore>.Release(score);
    }

    protected virtual void Describe(FillScore score) { }
}
