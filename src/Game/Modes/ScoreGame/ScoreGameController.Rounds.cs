using Game.Ads;
using Game.Analytics.Actions;
using Game.Analytics.Counters;
using Game.Analytics.Experiments;
using Game.Analytics.Growth;
using Game.Analytics.Senders;
using Game.Board.Pieces;
using Game.Modes.Results;
using Game.Modes.Revival;
using Game.Online.Ranks;
using Game.Platform.Ios;
using Game.Progression.Today;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.ScoreGame;

public abstract partial class ScoreGameController
{
    public virtual void StartNewGame(StartGameSource source, bool soft)
    {
        CancelGameOver();
        NewbieTargetStatistics.OnNewGame();
        Markers?.Manager.BeforeNewGame();
        GuideManager.Instance.OnNewGame();
        InnerStartNewGame(source);
        Markers?.AfterNewGame();
        WithCurrentScore(score =>
        {
            View.OnNewGameEndCall(score);
            HolderView.OnNewGameEndCall();
            EventBus.Call(RefactoringTempEventDef.BlockHandlerOnNewGameEnd, score);
        });
    }

    /// <summary>Resets the game and deals its first set; the score is shown afterwards.</summary>
    protected virtual void InnerStartNewGame(StartGameSource source)
    {
        Data.HasRevival = false;
        Data.GameMode = Mode == EGameMode.Hell ? 1 : 0;
        GameStatistics.Instance.Report(DataKind.GAME_TIMES, 1);
        var fresh = Data.ResetSnapShot();
        Data.PrevBestScore = Data.BestScore;
        Data.CreateBestRecord = false;
        Data.AlreadyPlayBestEffect = false;
        LoadData(fresh);
        GameInfo.Instance.StartGame(source == StartGameSource.Menu, Session);
        ReportNewGame(source);
        GenNewBlocks();
        container.ClearHolder();
        // A first game has no record to break.
        if (Data.BestScore == 0)
            Data.AlreadyPlayBestEffect = true;
        TodayScoreManager.Instance.UpdateDate();
        Markers?.RefreshView();
        View.RefreshGameGrid(grid.GetBoardData());
        GameStatistics.NewGameCountInThisSession++;
        PlayerLifeCycle.StartNewGame(source, Mode);
    }

    /// <summary>Called when the new game has its id, before its first set is dealt.</summary>
    protected virtual void ReportNewGame(StartGameSource source) => AnalyticsGame.SendNewGameStart(source, Mode);

    /// <summary>Abandons this game for a new one, as the menu's restart button does.</summary>
    public void Restart()
    {
        // The first drops are no game yet, so it is their guide that starts over.
        if (GuideManager.Instance.IsNewbieRunning && GuideManager.Instance.CheckAllTutorials())
            return;
        GuideManager.Instance.Abandon();
        GameInfo.Instance.EndGame(Data.CurScore, Data.BestScore, EndGameSource.Menu);
        EndRound(nextRound: false);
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
        CancelGameOver();
        grid.SetGridData(data);
        Markers?.Manager.LoadGrid(blockReward);
        tray.SetGuideMode(blocks, targetIndex, targetPosition);
        FillHolder();
        OnSlotDataUpdate(gen: false);
        UpdateSlotsState();
        Markers?.RefreshView();
        if (needClearScore)
            WithCurrentScore(score => Scores.AdvanceUnlocks(score, includePuzzles: true));
        View.RefreshGameGrid(grid.GetBoardData());
    }

    protected virtual void GenNewBlocks(bool forceRevival = false, bool isNextRound = false)
    {
        if (isNextRound)
            EndRound(nextRound: true);
        RoundInfo.Instance.StartRound(Round);
        Session.roundTime = 0;
        GameInfo.Instance.RoundCount = Round;
        Round++;
        GameStatistics.Instance.Report(DataKind.ROUND_COUNT, 1);
        Analyze.Get<ActionFirstDay>().OnRoundStart();
        generator.GenBlocks(forceRevival, grid.FillRate(), Session.isFastMode, Data.PrevBestScore);
        Session.lastGenType = setup.Tables.GetLastGenType();
        OnSlotDataUpdate(gen: true);
        UpdateSlotsState();
        OnRoundStepStart();
        View.OnGenNewBlocks();
    }

    void OnSlotDataUpdate(bool gen)
    {
        ShowSlots();
        Markers?.Manager.OnGenBlocks(gen, 1 - grid.FillRate());
        if (!IsEnding)
            RotateManager.Instance.CheckTutorial();
    }

    /// <summary>Shows the changed slots, and ends the game if none of their pieces fits.</summary>
    protected void ShowSlots()
    {
        FillSlot();
        if (CheckFailure())
            ProcessFailure();
        Data.SetDirty();
    }

    void OnRoundStepStart() => RoundStepInfo.OnRoundStart(slots.Slots, slots.Holder);

    void EndRound(bool nextRound) => RoundInfo.Instance.EndRound(nextRound, Data.CreateBestRecord, Mode, Session);

    protected void FillSlot()
    {
        container.FillZone(slots.Slots, modeCanRotate: true);
        foreach (var slot in slots.Slots)
            ClearSlotWithoutView(slot);
    }

    void FillHolder()
    {
        container.ClearHolder();
        if (!slots.IsHolderEmpty())
            container.FillHolder(slots.Holder, modeCanRotate: true);
        ClearSlotWithoutView(slots.Holder);
    }

    // A piece without a view cannot be picked up, so the tray would never get empty.
    void ClearSlotWithoutView(BlockSlot slot)
    {
        if (container.GetSlotView(slot.SlotIndex).IsEmpty)
            slot.Clear();
    }

    bool CheckSlotForGenerate() => tray.IsAllSlotsEmpty() && !IsTutorialActive;

    /// <summary>Ends the game when nothing fits, or deals a new set when the tray is empty.</summary>
    /// <returns>Whether the game is over; false if only the new set ended it.</returns>
    public bool CheckState(bool hasFloatVideo)
    {
        if (IsEnding)
            return true;
        if (CheckFailure())
        {
            ProcessFailure();
            return true;
        }
        if (!CheckSlotForGenerate())
            return false;
        GenNewBlocks(isNextRound: true);
        OnRoundEnded(hasFloatVideo);
        return false;
    }

    /// <summary>Called after the player has emptied the tray and the next set is dealt.</summary>
    protected virtual void OnRoundEnded(bool hasFloatVideo) { }

    protected virtual bool CheckFailure()
    {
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
    public void ProcessFailure()
    {
        if (!gameOver.TryBegin())
            return;
        // A game that comes back to its revival was counted as lost before the program ended.
        if (!IsRevivalPending)
            OnLost();
        View.OnNoMoreMove();
        if (RankManager.Exists)
            RankManager.Instance.UpdateBestScore();
        gameOver.Play(View, PlayNoMoreMoveAnim());
    }

    /// <summary>Called when no move is left, before anything shows it and before a revival is offered.</summary>
    protected virtual void OnLost() { }

    protected virtual IEnumerable<Wait> PlayNoMoreMoveAnim() => [];

    /// <summary>Asks for the store's own rating prompt, and keeps interstitials away from it.</summary>
    public static void ShowIOSRate()
    {
        NativeReviewRequest.RequestReview();
        AnalyticsHelper.ShowRateFromEnding();
        GameAdManager.Instance.SetAdIntervalTime();
    }

    void CancelGameOver()
    {
        if (gameOver.TryCancel())
            View.OnEndCancelled();
    }

    /// <summary>The player has asked for this game's revival, and has neither got it nor given up.</summary>
    bool IsRevivalPending => Session.alive && !Data.HasRevival && RevivalRequest.WasMadeIn(Session.gameId);

    bool IsRevivalEnabled() =>
        GameABTest.IsNewRevival()
        && !Data.HasRevival
        && (GameAdManager.Instance.IsRevivalVideoValid() || IsRevivalPending)
        && GuideManager.Instance.IsAllCompleted;

    /// <summary>Keeps the board, empties the holder and deals a set that fits.</summary>
    void DoRevival()
    {
        CancelGameOver();
        Data.HasRevival = true;
        View.RefreshGameGrid(grid.GetBoardData());
        slots.UpdateHolder(0, 0, 0);
        container.ClearHolder();
        GenNewBlocks(forceRevival: true);
        FillHolder();
    }

    void DoFailedAction()
    {
        EndRound(nextRound: false);
        GameInfo.Instance.EndGame(Data.CurScore, Data.BestScore, EndGameSource.Main);
        GameStatistics.Instance.Report(DataKind.GAME_TIMES_OVER, 1);
        // Save the ended session, or the game would end a second time after a kill.
        Data.SetDirty();
        var result = new ResultInfo
        {
            CurScore = Data.CurScore,
            BestScore = Data.BestScore,
            PrevBestScore = Data.PrevBestScore,
            CreateBestRecord = Data.CreateBestRecord,
            AlreadyPlayBestEffect = Data.AlreadyPlayBestEffect,
            GameMode = Mode,
        };
        ShowResultOrRate(result);
        View.OnGameOver();
    }

    protected abstract void ShowResultOrRate(ResultInfo result);
}
