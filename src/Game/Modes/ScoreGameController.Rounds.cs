/*
 * Starts games and rounds, keeps the tray filled and decides when a game is lost. StartNewGame
 * resets the save and deals the first set. After a placement or a parking, CheckState tests for
 * failure and then, on an empty tray, deals the next set through GenNewBlocks. Changed pieces go
 * through OnSlotDataUpdate, which fills the views and can itself start the end of the game.
 * NewTutorialGame loads a given board and guided pieces instead of dealing.
 */
using Game.Analytics.Counters;
using Game.Analytics.Senders;
using Game.Board.Pieces;
using Game.Progression.Today;
using Game.Props.Holder;
using Game.Props.Rotate;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes;

public abstract partial class ScoreGameController
{
    public void StartNewGame(StartGameSource source, bool soft)
    {
        // Comes first, as a farewell still running could end the new game, and IsEnding would
        // block its moves.
        CallOffEnd();
        NewbieTargetStatistics.OnNewGame();
        BeforeNewGame();
        GuideManager.Instance.OnNewGame();
        SetUpNewGame(source);
        AfterNewGame();
        ShowScore(score =>
        {
            view.OnNewGameEndCall(score);
            HolderView.OnNewGameEndCall();
            EventBus.Call(RefactoringTempEventDef.BlockHandlerOnNewGameEnd, score);
        });
        OnNewGameShown();
    }

    void SetUpNewGame(StartGameSource source)
    {
        data.HasRevival = false;
        data.GameMode = Mode == EGameMode.Hell ? 1 : 0;
        Count(DataKind.GAME_TIMES);
        var fresh = data.ResetSnapShot();
        // Kept before this game can raise the best: the generator and the result page are given
        // this value.
        data.PrevBestScore = data.BestScore;
        data.CreateBestRecord = false;
        data.AlreadyPlayBestEffect = false;
        LoadData(fresh);
        GameInfo.Instance.StartGame(source == StartGameSource.Menu, Session);
        AnalyticsGame.SendNewGameStart(source, Mode);
        GenNewBlocks();
        container.ClearHolder();
        // Whoever plays for the first time has no record to break.
        if (data.BestScore == 0)
            data.AlreadyPlayBestEffect = true;
        TodayScoreManager.Instance.UpdateDate();
        OnNewBoard();
        view.RefreshGameGrid(grid.GetBoardData());
        GameStatistics.NewGameCountInThisSession++;
        PlayerLifeCycle.StartNewGame(source, Mode);
    }

    protected virtual void BeforeNewGame() { }

    protected virtual void OnNewBoard() { }

    protected virtual void AfterNewGame() { }

    protected virtual void OnNewGameShown() { }

    protected virtual void GenNewBlocks(bool forceRevival = false, bool isNextRound = false)
    {
        if (isNextRound)
            EndRound(nextRound: true);
        // With Round at 3, the round is started and stored as 3, and Round is already 4 while its
        // pieces are played.
        RoundInfo.Instance.StartRound(Round);
        Session.roundTime = 0;
        GameInfo.Instance.RoundCount = Round;
        Round++;
        Count(DataKind.ROUND_COUNT);
        OnRoundStart();
        generator.GenBlocks(forceRevival, grid.FillRate(), Session.isFastMode, data.PrevBestScore);
        Session.lastGenType = tables.GetLastGenType();
        OnSlotDataUpdate(gen: true);
        UpdateSlotsState();
        OnRoundStepStart();
        view.OnGenNewBlocks();
    }

    /// <summary>The offered pieces are others than before. Should none of them fit, that is the end.</summary>
    protected void OnSlotDataUpdate(bool gen)
    {
        // Filling comes first, because it also frees slots whose piece has no picture, and those
        // must not count in CheckFailure.
        FillSlot();
        if (CheckFailure())
            ProcessFailure();
        // The hook and the save follow even when the new pieces have just lost the game.
        OnTrayFilled(gen);
        data.SetDirty();
    }

    protected virtual void OnRoundStart() { }

    protected virtual void OnTrayFilled(bool gen) { }

    protected virtual void OnRoundStepStart() { }

    void EndRound(bool nextRound) => RoundInfo.Instance.EndRound(nextRound, data.CreateBestRecord, Session);

    void FillSlot()
    {
        // The views are filled before the loop, since FreeWhatIsUnseen goes by what the container
        // shows.
        container.FillZone(slots.Slots, modeCanRotate: true);
        foreach (var slot in slots.Slots)
            FreeWhatIsUnseen(slot);
    }

    void FillHolder()
    {
        container.ClearHolder();
        if (!slots.IsHolderEmpty())
            container.FillHolder(slots.Holder, modeCanRotate: true);
        FreeWhatIsUnseen(slots.Holder);
    }

    // A piece without a picture cannot be taken, and the tray would never get empty.
    void FreeWhatIsUnseen(BlockSlot slot)
    {
        if (container.GetSlotView(slot.SlotIndex).IsEmpty)
            slot.Clear();
    }

    /// <summary>The whole tray has been used up, and no guide wants it to stay empty.</summary>
    bool CheckSlotForGenerate() => tray.IsAllSlotsEmpty() && !IsTeaching;

    /// <summary>The tray has changed: deals a new set when it is empty and ends the game when nothing fits. True when the game is over.</summary>
    public bool CheckState(bool hasFloatVideo)
    {
        // An end already under way counts as over, and nothing more is dealt.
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

    protected virtual void OnRoundEnded(bool hasFloatVideo) { }

    /// <summary>
    /// Besides answering, this can start the hint to use the holder. Teaching does not fail, nor
    /// does a game with a fitting piece in tray or holder.
    /// </summary>
    protected virtual bool CheckFailure()
    {
        if (IsTeaching || !tray.CheckAllSlotsCanNotPut() || tray.IsHolderCanFill())
            return false;
        // One stuck piece with the holder free is no loss, as parking it empties the tray. With
        // two stuck pieces one would remain after parking, so the game is lost.
        if (
            !HolderManager.Instance.IsHolderAvailable
            || !tray.IsHolderEmpty()
            || tray.GetSlotsNotEmptyCount() != 1
            || RotateManager.Instance.IsInTutorial
        )
            return true;
        view.StartDragToHolderTutorial(true); // parking the last piece brings a new set
        return false;
    }

    /// <summary>
    /// Inside this method data is the given board and hides the member that holds the saved game.
    /// </summary>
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
        CallOffEnd();
        grid.SetGridData(data);
        LoadMarkers(blockReward);
        tray.SetGuideMode(blocks, targetIndex, targetPosition);
        FillHolder();
        // Board and guide must be in place by now, since this call already checks for failure.
        OnSlotDataUpdate(gen: false);
        UpdateSlotsState();
        OnNewBoard();
        if (needClearScore)
            ShowScore(score => PassOn(score, toPuzzles: true));
        view.RefreshGameGrid(grid.GetBoardData());
    }

    protected virtual void LoadMarkers(Dictionary<IntVector2, int>? markers) { }
}
