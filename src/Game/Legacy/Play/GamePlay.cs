/*
 * Carries a piece from drag to landing: TryFill previews it, Fill drops it on the board or into
 * the holder, and ExitFill abandons it. A landing changes the grid, tray and score first, then
 * lets the subclass save, and only then plays the effects, whose end leads to CheckGameOver. The
 * tray is dealt anew once its slots are empty. The chained setters must supply the board, grid,
 * slots, analyser, generator and data before StartGame, while the listener may stay null.
 */
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Saves;
using Game.BrickBoard.Views.Tray;
using Game.Legacy.Boards;
using Game.Legacy.Generation;
using Game.Legacy.Grid;
using Game.Props.Rotate;
using static Game.BrickBoard.Control.Slots.SlotHandler;

namespace Game.Legacy.Play;

/// <summary>
/// The earlier core's loop of placing and clearing. Of a dragged piece, <c>pos</c> is the lower right corner of its
/// cell (0, 0) and decides the board cell; <c>geoPos</c> is tested against the holder.
/// </summary>
public abstract class GamePlay
{
    BlockGenerator generator = null!;

    public GameData Data { get; private set; } = null!;
    public SlotHandler Slots { get; private set; } = null!;
    public BlockStateHandler Analyser { get; private set; } = null!;
    public bool IsActivity { get; private set; }
    protected GameBoard Board { get; private set; } = null!;
    protected GridHandler Grid { get; private set; } = null!;
    protected IGamePlayListener? Listener { get; private set; }

    /// <summary>True from a piece's landing until its effects start. The tray is not to be judged meanwhile.</summary>
    protected bool IsPlacing { get; private set; }

    /// <summary>
    /// Built anew at each use, so it follows a board, grid or slot handler that was replaced by a
    /// setter.
    /// </summary>
    DropPreview Preview => new(Board, Slots, Grid);

    public GamePlay SetGridHandler(GridHandler handler)
    {
        Grid = handler;
        return this;
    }

    public GamePlay SetSlotHandler(SlotHandler handler)
    {
        Slots = handler;
        return this;
    }

    public GamePlay SetBlockGenerator(BlockGenerator blockGenerator)
    {
        generator = blockGenerator;
        return this;
    }

    public GamePlay SetStateHandler(BlockStateHandler handler)
    {
        Analyser = handler;
        return this;
    }

    public GamePlay SetGameData(GameData gameData)
    {
        Data = gameData;
        return this;
    }

    public GamePlay SetGameBoard(GameBoard gameBoard)
    {
        Board = gameBoard;
        return this;
    }

    public GamePlay SetSlotWidget(SlotsWidget widget)
    {
        // SetSlotHandler must have been called before, since the widget is handed to that handler
        // and not kept here.
        Slots.SetWidget(widget);
        return this;
    }

    public GamePlay SetListener(IGamePlayListener listener)
    {
        Listener = listener;
        return this;
    }

    public void SetIsActivity(bool isActivity) => IsActivity = isActivity;

    public abstract void StartGame();
    public abstract void ExitGame();
    public abstract void StartFill(int index);

    /// <returns>Whether the game has ended.</returns>
    public abstract bool CheckGameOver();
    protected abstract void EndFill();
    protected abstract void EndFillWithInterrupt();
    protected abstract void FillBoardSuccess();
    protected abstract void CheckGameFromBack();

    /// <summary>The piece is being dragged.</summary>
    public void TryFill(int index, Vector2 pos, Vector2 geoPos)
    {
        Slots.TryCancelHolderHighLight();
        TryShowOnlyTip(index);
        // The holder is asked first, so a piece over both the holder and the board gets no landing
        // preview.
        if (Slots.IsInHolder(geoPos))
            Slots.HighLightHolder();
        else if (Board.Contains(pos))
        {
            TryFillBoard(index, pos);
            // Repeated because TryFillBoard begins by removing the tips, and that also takes away
            // the one shown above.
            TryShowOnlyTip(index);
        }
    }

    /// <summary>The piece was dropped.</summary>
    public void Fill(int index, Vector2 pos, Vector2 geoPos)
    {
        var isOverBoard = Board.Contains(pos);
        var isPlaced = isOverBoard && FillBoard(index, pos);
        // FillBoard reports its own failure, so the last branch covers only drops beside the
        // board; otherwise the listener would hear of one failed drop twice.
        if (!isPlaced && Slots.IsInHolder(geoPos) && TryPutToHolder(index))
            PutToHolder(index);
        else if (!isOverBoard)
            FillFail(index);
        EndFill();
    }

    /// <summary>The drag ended without a drop.</summary>
    public void ExitFill(int index)
    {
        // What EndFill does is up to the subclass, so the tips are removed here without relying on
        // it.
        Board.CancelTip();
        EndFill();
        EndFillWithInterrupt();
    }

    public void UpdateSlot(int index, UpdateMethod method)
    {
        // The analysis is renewed before the slot is refreshed, because a turned piece is a
        // different shape to fit.
        if (method == UpdateMethod.Rotate)
            UpdateSlotWithRotate();
        Slots.UpdateSlot(index, method);
    }

    protected void TryShowOnlyTip(int index) => Preview.ShowOnlyPlace(index, Analyser);

    void TryFillBoard(int index, Vector2 pos)
    {
        // Removes the preview of the previous drag position, so that a place where the piece does
        // not fit shows none. The anchor is ignored when the fill is null.
        UpdateTips(index, default, null);
        var cells = Preview.GetFillCoordinates(index, pos, out var anchor);
        // The cells may lie beside the board, so their bounds are checked before the grid is asked
        // about them.
        if (cells.TrueForAll(Preview.IsBlockInBoard) && Grid.TryFill(cells, out var fill))
            UpdateTips(index, anchor, fill);
    }

    /// <summary>Previews a placement on the board and on the piece; with null, removes the preview.</summary>
    protected virtual void UpdateTips(int index, IntVector2 anchor, FillData? fill)
    {
        if (fill == null)
            Preview.Hide(index);
        else
            Preview.Show(index, anchor, fill);
    }

    bool FillBoard(int index, Vector2 pos)
    {
        var cells = Preview.GetFillCoordinates(index, pos, out _);
        // Nothing has been changed yet when this fails, so the piece can simply go back to the
        // tray.
        if (!cells.TrueForAll(Preview.IsBlockInBoard) || !Grid.Fill(cells, out var fill))
        {
            FillFail(index);
            return false;
        }
        // Set before the rotate item is spent below: that can end rotate mode, and its listener
        // would otherwise judge a tray and board that are only half updated.
        IsPlacing = true;
        PutToBoard(fill);
        // Asked before the slot is updated with Remove, and kept for the charge below.
        var wasRotated = IsRotate(Slots.GetSlot(index));
        Slots.UpdateSlot(index, UpdateMethod.Remove);
        // Scored before a new set is dealt, so the generator gets the score with this move
        // included. By the base Calculate on 8 rows, 4 cells give 4 points without a line, 4 + 8 =
        // 12 with one, 4 + 16 = 20 with two, and 2 * (4 + 24) = 56 with three.
        fill.BreakScoreRecord = AddScore(cells.Count, fill.ClearInfo.Count);
        if (wasRotated)
            RotateManager.Instance.CostRotateItem(1);
        // Must follow the removal, as an emptied tray is what triggers the deal, and precede
        // FillBoardSuccess, so that the save receives the new set too.
        UpdateLeftSlot();
        UpdateGameBoard();
        FillBoardSuccess();
        IsPlacing = false;
        // If no line was cleared, this runs GameBoardEffectEnd at once, so the game may already be
        // judged before the listener hears OnFillToBoard.
        StartGameBoardEffect(fill);
        Listener?.OnFillToBoard(fill);
        return true;
    }

    protected virtual void FillFail(int index)
    {
        // The tips go as well, since the piece is no longer over the place that they mark. Without
        // a widget there is nothing to move, but the sound and the listener still follow.
        Slots.GetSlotsWidget()?.MoveBack(index);
        UpdateTips(index, default, null);
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockWithdraw);
        Listener?.OnFillFail();
    }

    protected virtual void PutToBoard(FillData fill)
    {
        foreach (var (row, column, value) in fill.FillInfo)
            Board.ShowGridAt(row, column, value);
        AudioPlayer.PlayAudio(GameAudioType.AudioBlockPutDown);
    }

    /// <summary>The points of a move.</summary>
    public virtual int Calculate(int cells, int lines) => Math.Max(1, lines - 1) * (cells + lines * Data.Grid.Rows);

    /// <returns>Whether the score is a new record.</returns>
    public bool AddScore(int cells, int lines) => Data.AddPoints(Calculate(cells, lines));

    /// <summary>
    /// A deal analyses the grid itself. Without one, the remaining pieces are analysed again,
    /// because the landing changed what fits. The holder is refreshed in both cases, as its piece
    /// outlives a round.
    /// </summary>
    void UpdateLeftSlot()
    {
        if (TryGenBLocks(out var set))
            ProcessRoundEnd(set);
        else
        {
            UpdateSlotWithRotate();
            Slots.UpdateSlots(UpdateMethod.FreshState);
        }
        Slots.UpdateHolder(UpdateMethod.FreshState);
    }

    void UpdateSlotWithRotate()
    {
        // A set, so that a shape held by several slots is passed to the analyser once.
        HashSet<int> ids = [];
        Slots.GetAllActiveSlotWithRChain(ids);
        Analyser.UpdateState(ids);
    }

    /// <summary>Deals a new set, unless a slot still holds a piece.</summary>
    protected virtual bool TryGenBLocks(out BlockGenerateResult result)
    {
        // Callers must use the result only when true is returned; otherwise it stays at its
        // default.
        result = default;
        if (!Slots.IsSlotsEmpty())
            return false;
        Analyser.UpdateState();
        var (filled, empty) = Grid.GetGridFillInfo();
        result = generator.Gen(
            new()
            {
                Score = Data.Score,
                FillCount = filled,
                EmptyCount = empty,
                PreBestScore = Data.PreBestScore,
            }
        );
        // Changes the tray but not the save, so a caller has to see that SyncSlots runs
        // afterwards.
        Slots.UpdateSlots(result.Result);
        return true;
    }

    protected virtual void ProcessRoundEnd(BlockGenerateResult result)
    {
        // Told before the reset, so the listener can still read the finished round in
        // Data.RoundInfo.
        Listener?.OnRoundEnd(result);
        Data.RoundInfo.Reset();
        Data.RoundInfo.Type = result.Type;
    }

    /// <summary>
    /// A piece that already lies in the holder cannot be put there again, and a filled holder takes
    /// no second one.
    /// </summary>
    bool TryPutToHolder(int index) => !Slots.IsHolder(index) && Slots.GetHolder().IsEmpty;

    void PutToHolder(int index)
    {
        Slots.MoveToHolder(index);
        Analyser.UpdateState();
        // Moving the last piece out of the slots empties them and so starts a new round, although
        // nothing landed on the board.
        var isNewRound = TryGenBLocks(out var set);
        if (isNewRound)
            ProcessRoundEnd(set);
        SyncSlots();
        Listener?.OnFillToHolder();
        Slots.TryCancelHolderHighLight();
        AudioPlayer.PlayAudio(GameAudioType.AudioHolder);
        // No board effect follows a move to the holder, so the new set is judged here instead of
        // in GameBoardEffectEnd.
        if (isNewRound)
            CheckGameOver();
    }

    protected virtual void StartGameBoardEffect(FillData fill) =>
        PlacementEffects.Play(Board, Grid, fill, GameBoardEffectEnd);

    /// <summary>
    /// Waits for the clear and cleanup effects, so that a lost game is not announced while they
    /// still play.
    /// </summary>
    protected virtual void GameBoardEffectEnd() => CheckGameOver();

    protected virtual void UpdateGameBoard()
    {
        var grid = Grid.GetGridData();
        Board.ShowGrid(grid.Grid).ShowObstacles(grid.Obstacle);
    }

    protected virtual void SetSlotsAndHolder() => Slots.UpdateAll(UpdateMethod.Set);

    /// <summary>Empties the saved slots that the tray has no room for.</summary>
    /// <returns>Whether the save and the tray differ in their number of slots.</returns>
    public virtual bool CheckDirtyData()
    {
        if (Slots.GetSlotsWidget() is not SlotsWidget tray)
            return false;
        // The tray's blocks include the holder, which is not among the saved slots. With 4 blocks,
        // one of them the holder, 3 are shown; of 5 saved slots the last 2 are emptied, and true
        // is returned. With fewer saved than shown, nothing is emptied, but the result is true as
        // well.
        var shown = tray.GetBlocks().Count - (tray.HasHolder ? 1 : 0);
        foreach (var slot in Data.Slots.Skip(shown))
            slot.Reset();
        return shown != Data.Slots.Length;
    }

    /// <summary>Copies the slots and the holder into the saved game.</summary>
    protected void SyncSlots()
    {
        // The saved slot is the receiver and the tray's slot the source. The handler must have at
        // least as many slots as the save.
        for (var i = 0; i < Data.Slots.Length; i++)
            Data.Slots[i].Clone(Slots.GetSlots()[i]);
        Data.Holder.Clone(Slots.GetHolder());
    }
}
