using Game.Ads;
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Boards;
using Game.Modes.Results;
using Game.Modes.Tray;
using Game.Platform.Ios;
using Game.Progression.Today;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

/// <summary>
/// Runs a game for score, as classic and hard mode play it. It enters and leaves the mode, starts games and decides
/// when one is lost. Moves, dealing, saving and the end of a game are classes that it holds; they call its virtual
/// members wherever the two modes differ.
/// </summary>
public abstract class ScoreGameController : IGameController
{
    readonly ScoreGameSetup setup;
    readonly PlayField board;
    readonly MoveFlow moves;
    readonly GameOverSequence gameOver;
    bool isRunning;

    private protected ScoreGameController(ScoreGameSetup setup)
    {
        this.setup = setup;
        board = new(GameConst.Tradition.SlotsCount, setup.Pieces);
        Saved = new(board, setup);
        moves = new(this, board);
        gameOver = new(this, board, Saved);
        Dealer = new(this, board, Saved, setup);
        Rotation = new(this, board, setup);
        Magnet = new(this, board, setup.ScreenName);
        Scores = new(Data, setup.Mode);
        Reporter = new(board.Grid, Saved.Session);
    }

    /// <inheritdoc cref="SavedGame.Round"/>
    public int Round => Saved.Round;

    /// <summary>
    /// True from the loss until a revival, a new game or leaving the mode, and while a loaded game without a move waits
    /// to be seen. No move is accepted meanwhile.
    /// </summary>
    public bool IsEnding => gameOver.IsActive;

    /// <summary>Whether the player can make a move now: no screen covers the game, and it is not lost.</summary>
    public static bool IsInPlay =>
        ScorePageUI.IsInFront
        && GameMode.Instance.GetCurrentGameController() is ScoreGameController { IsEnding: false };

    internal ScoreBoardView View { get; private set; } = null!;
    internal SavedGame Saved { get; }
    internal Dealer Dealer { get; }
    internal BoardRotation Rotation { get; }
    internal BoardMagnet Magnet { get; }
    internal ScoreKeeper Scores { get; }
    internal MoveReporter Reporter { get; init; }

    /// <summary>Null in a mode without markers.</summary>
    internal BoardMarkers? Markers { get; init; }
    internal GameDataHandler Data => Saved.Data;
    internal static bool IsTutorialActive => GameTutorial.IsPlayingTutorial || GuideManager.Instance.IsTutorialRunning;

    public IBlockBoard GetBlockBoardUI() => View.GetBlockBoardUI();

    public BoardPanel GetBoardPanel() => View.GetBoardPanel();

    public BlockSlotDataManager GetBlockSlotDataManager() => board.Slots;

    public BlockSlotHandler GetBlockSlotHandler() => board.Tray;

    public GameSessionInfoManager GetGameSessionInfoManager() => Saved.Sessions;

    public BlockStateHandler GetBlockStateHandler() => board.Solver;

    public SlotsContainer GetSlotsContainer() => board.SlotViews;

    public GameDataHandler GetGameDataHandler() => Data;

    public GameGridHandler GetGameGridHandler() => board.Grid;

    public Node? GetExposedTrans(UIExposeTransType type) => View.GetExposedTrans(type);

    public void SetOnTutorialFillSuccess(Action? action) => moves.OnTutorialFillSuccess = action;

    public bool IsHolderEmpty() => board.Tray.IsHolderEmpty();

    public void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position) =>
        moves.TryFill(slotView, blockSlot, position);

    public void Fill(SlotView slotView, BlockSlot blockSlot, Vector2 shapePosition) =>
        GuideManager.Instance.Play(() => moves.Fill(slotView, blockSlot, shapePosition));

    public void RotateBlock(SlotView slotView, BlockSlot blockSlot) => Rotation.RotateBlock(slotView, blockSlot);

    public bool UseMagnet(string? source = null) => Magnet.Use(source);

    /// <summary>The play page calls this and <see cref="AddEvents"/> before the mode is entered.</summary>
    public void InitUI(ScoreBoardView boardView, IReadOnlyList<SlotView> slotViews, HolderView holder)
    {
        View = boardView;
        board.InitUI(boardView, slotViews, holder);
        NewbieTargetStatistics.SetBoardPanel(boardView.GetBoardPanel());
    }

    public void AddEvents()
    {
        Rotation.AddEvents();
        EventBus.Register(this, EventDef.UI_OPEN, _ => board.CancelDrag());
    }

    public void EnterMode()
    {
        isRunning = true;
        SkipFirstRecord();
        OnEnterMode();
    }

    /// <summary>Loads the saved game, shows its score and its slots, then calls <see cref="ResumeOrRestart"/>.</summary>
    protected abstract void OnEnterMode();

    /// <summary>
    /// Shows the loaded game. One that has no move left is ended and replaced, unless a revival or a rotation could still
    /// save it.
    /// </summary>
    protected void ResumeOrRestart()
    {
        var awaitsRevival = gameOver.IsRevivalPending && CheckFailure();
        var isStuck = !awaitsRevival && IsStuck();
        if (isStuck && !Rotation.CanSaveGame)
        {
            if (Saved.Session.alive)
                Saved.EndGame(EndGameSource.Main);
            StartNewGame(StartGameSource.MainRecover, false);
            return;
        }
        Dealer.FillHolder();
        View.RefreshGameGrid(board.Grid.GetBoardData());
        var awaitsGuide = !MainTutorialStage.FinishTutorial || GuideManager.Instance.HasTutorialForInit;
        if (awaitsRevival)
            ProcessFailure();
        else if (isStuck)
            gameOver.BeginWhenSeen();
        else if (board.Tray.IsAllSlotsEmpty() && !awaitsGuide)
            GenNewBlocks();
    }

    public void ExitMode()
    {
        if (isRunning)
            OnExitMode();
        isRunning = false;
    }

    void OnExitMode()
    {
        gameOver.Cancel();
        SaveGameData();
        GuideManager.Instance.Interrupt();
        View.ExitMode();
        UIManager.Instance.Close(setup.Page);
        Rotation.RemoveEvents();
        EventBus.Unregister(this);
    }

    public virtual void Update()
    {
        gameOver.Update();
        Saved.Update();
    }

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            board.CancelDrag();
    }

    public virtual void RestartModeEnterAnim() => Rotation.RefreshRotateState();

    public void SaveGameData()
    {
        Markers?.Manager.SaveData();
        Saved.Save();
    }

    public virtual void StartNewGame(StartGameSource source, bool soft)
    {
        gameOver.Cancel();
        NewbieTargetStatistics.OnNewGame();
        Markers?.Manager.BeforeNewGame();
        GuideManager.Instance.OnNewGame();
        InnerStartNewGame(source);
        Markers?.AfterNewGame();
        WithCurrentScore(score =>
        {
            View.OnNewGameEndCall(score);
            board.SlotViews.GetHolderView()!.OnNewGameEndCall();
            EventBus.Call(RefactoringTempEventDef.BlockHandlerOnNewGameEnd, score);
        });
    }

    /// <summary>Resets the game and deals its first set; the score is shown afterwards.</summary>
    protected virtual void InnerStartNewGame(StartGameSource source)
    {
        Saved.StartGame(source);
        ReportNewGame(source);
        GenNewBlocks();
        board.SlotViews.ClearHolder();
        SkipFirstRecord();
        TodayScoreManager.Instance.UpdateDate();
        Markers?.RefreshView();
        View.RefreshGameGrid(board.Grid.GetBoardData());
        GameStatistics.NewGameCountInThisSession++;
        PlayerLifeCycle.StartNewGame(source, setup.Mode);
    }

    /// <summary>A first game has no record to break.</summary>
    void SkipFirstRecord() => Data.AlreadyPlayBestEffect |= Data.BestScore == 0;

    /// <summary>Called when the new game has its id, before its first set is dealt.</summary>
    protected virtual void ReportNewGame(StartGameSource source) => AnalyticsGame.SendNewGameStart(source, setup.Mode);

    /// <summary>Abandons this game for a new one, as the menu's restart button does.</summary>
    public void Restart()
    {
        // A new player's first drops are not a game yet, so their guide starts over instead.
        if (GuideManager.Instance.IsNewbieRunning && GuideManager.Instance.CheckAllTutorials())
            return;
        GuideManager.Instance.Abandon();
        Saved.EndGame(EndGameSource.Menu);
        Dealer.EndRound(nextRound: false);
        StartNewGame(StartGameSource.Menu, false);
        AnalyticsCommon.SendScrShow("main_scr", UISourceType.RefreshBtn);
    }

    public void NewTutorialGame(
        int[]? blocks,
        int targetIndex,
        IntVector2 targetPosition,
        int[,] data,
        bool needRefreshBoard,
        Dictionary<IntVector2, int>? blockReward,
        bool needClearScore
    )
    {
        gameOver.Cancel();
        board.Grid.SetGridData(data);
        Markers?.Manager.LoadGrid(blockReward);
        board.Tray.SetGuideMode(blocks, targetIndex, targetPosition);
        Dealer.FillHolder();
        Dealer.OnSlotDataUpdate(gen: false);
        board.UpdateSlotsState();
        Markers?.RefreshView();
        if (needClearScore)
            WithCurrentScore(score => Scores.AdvanceUnlocks(score, includePuzzles: true));
        View.RefreshGameGrid(board.Grid.GetBoardData());
    }

    internal virtual void GenNewBlocks(bool forceRevival = false, bool isNextRound = false) =>
        Dealer.GenNewBlocks(forceRevival, isNextRound);

    protected void UpdateSlotsState() => board.UpdateSlotsState();

    /// <summary>Adds the points of a placement and updates the bests, by the steps of <see cref="Scores"/>.</summary>
    internal abstract void UpdateScore(int points, FillScore score);

    /// <summary>Passes the counted points on, before the board view shows them.</summary>
    internal virtual void OnAddScore(FillScore score)
    {
        var failed = CheckFailure();
        RoundInfo.Instance.AddScore(score.AddedScore);
        Scores.AdvanceUnlocks(score, includePuzzles: !failed);
    }

    /// <summary>Called when a placed piece has left the tray, before <see cref="CheckState"/>.</summary>
    internal virtual void OnBoardChanged() { }

    /// <summary>Called when a placement has had all its effects, before its keys are handed over.</summary>
    internal abstract void OnPlacementEnd(bool lost);

    /// <summary>Ends the game when nothing fits, or deals a new set when the tray is empty.</summary>
    /// <returns>Whether the game is over; false if only the new set ended it.</returns>
    public bool CheckState(bool hasFloatVideo)
    {
        if (IsEnding || EndIfStuck())
            return true;
        if (Dealer.CheckSlotForGenerate())
        {
            GenNewBlocks(isNextRound: true);
            OnRoundEnded(hasFloatVideo);
        }
        return false;
    }

    /// <summary>Called after the player has emptied the tray and the next set is dealt.</summary>
    protected virtual void OnRoundEnded(bool hasFloatVideo) { }

    /// <summary>Returns whether no move was left.</summary>
    internal bool EndIfStuck()
    {
        var isStuck = IsStuck();
        if (isStuck)
            ProcessFailure();
        return isStuck;
    }

    /// <summary>Whether no move is left. If only rotated pieces fit, rotate mode is switched on and the game goes on.</summary>
    bool IsStuck() => CheckFailure() && !Rotation.TryEnterToSaveGame();

    protected virtual bool CheckFailure()
    {
        var tray = board.Tray;
        if (IsTutorialActive || !tray.CheckAllSlotsCanNotPut() || tray.IsHolderCanFill())
            return false;
        // Putting the last piece into the holder deals a new set, so the game is not lost yet.
        var canHoldLastPiece =
            HolderManager.Instance.IsHolderAvailable && tray.IsHolderEmpty() && tray.GetSlotsNotEmptyCount() == 1;
        if (!canHoldLastPiece || RotateManager.Instance.IsInTutorial)
            return true;
        View.StartDragToHolderTutorial(true);
        return false;
    }

    /// <summary>Ends the game as lost. Does nothing when it is already ending.</summary>
    public void ProcessFailure() => gameOver.Begin();

    /// <summary>Called when no move is left, before anything shows it and before a revival is offered.</summary>
    internal virtual void OnLost() { }

    /// <summary>Plays after the last move's celebrations, and before the revival or the result.</summary>
    internal virtual IEnumerable<Wait> PlayNoMoreMoveAnim() => [];

    internal abstract void ShowResultOrRate(ResultInfo result);

    /// <summary>Asks for the store's own rating prompt, and keeps interstitials away from it.</summary>
    public static void ShowIOSRate()
    {
        NativeReviewRequest.RequestReview();
        AnalyticsHelper.ShowRateFromEnding();
        GameAdManager.Instance.SetAdIntervalTime();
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
            moves.HandOverKeys(score.RewardGift, inDialog: true);
        });
    }

    protected virtual void OnCheatScore(FillScore score) => Scores.AdvanceUnlocks(score, includePuzzles: true);

    /// <summary>
    /// Debug command: plays the effects of clearing <paramref name="count"/> lines without clearing any.
    /// </summary>
    public void CheatTriggerCombo(int count, int times)
    {
        var result = new FillResult { GridData = board.Grid.GetBoardData(), ClearCount = count };
        GetInitFillScore(result.FillScore);
        for (var n = 0; n < times; n++)
            View.OnFill(result);
    }

    /// <summary>Debug command: shows the slots after the console has changed them.</summary>
    public virtual void DebugOnSlotDataUpdate(bool gen) => Dealer.OnSlotDataUpdate(gen);
}
