/*
 * Runs one puzzle at a time: the PlayField holds the board and pieces, an AbstractPuzzle the
 * rules, PuzzleData the run, and PuzzleBoardView the display. InitUI comes before EnterMode,
 * because loading a level already draws on the view. From then on TryFill previews a dragged piece
 * and Fill places it, through FillToBoard and AfterPlacement to CheckState, which ends a won or
 * lost run. Restart and replacement share SetUpBoard with the entry, and ExitMode saves and lets
 * go of the page.
 */
using Game.Analytics.Counters;
using Game.Board;
using Game.Board.Grid;
using Game.Board.Pieces;
using Game.Board.Solving;
using Game.Modes.Boards;
using Game.Modes.Puzzle.Hud;
using Game.Modes.Puzzle.Levels;
using Game.Modes.Tray;
using Game.Props.Markers;
using Game.Records;
using Game.Tutorials;

namespace Game.Modes.Puzzle;

/// <summary>
/// Runs puzzle levels: four pieces that are dealt once, and no score, holder, rotation or magnet.
/// </summary>
public sealed class PuzzleGameController : IGameController
{
    readonly PlayField board = new(GameConst.Puzzle.SlotsCount, Config<NormalBlockConfig>.Instance.GetDataList());
    readonly BoardMarkers markers;

    /// <summary>
    /// Null until LoadActivePuzzle has run, so Puzzle must not be read before the mode is entered.
    /// </summary>
    AbstractPuzzle level = null!;
    PuzzleBoardView view = null!;
    Action? onTutorialFill;
    /// <summary>
    /// Lets ExitMode do its work once for each EnterMode; a repeated call returns at once.
    /// </summary>
    bool isRunning;

    public PuzzleGameController()
    {
        // The lambda reads the view field when it is called, not here, where InitUI has not set it
        // yet.
        markers = new(new(), cells => view.RefreshItemStatus(cells));
        markers.Manager.Init(new PuzzleBlockItemData());
    }

    static PuzzleManager Manager => PuzzleManager.Instance;
    PuzzleData Puzzle => level.PuzzleData;

    /// <summary>The play page calls this and <see cref="AddEvents"/> before the mode is entered.</summary>
    public void InitUI(PuzzleBoardView boardView, IReadOnlyList<SlotView> slotViews)
    {
        view = boardView;
        board.InitUI(boardView, slotViews, holder: null);
    }

    /// <summary>
    /// Any UI that opens cancels the drag, so no piece stays in the hand beneath it. ExitMode drops
    /// this registration.
    /// </summary>
    public void AddEvents() => EventBus.Register(this, EventDef.UI_OPEN, _ => board.CancelDrag());

    public void EnterMode(PuzzleData puzzleData)
    {
        isRunning = true;
        LoadActivePuzzle(puzzleData);
        // The view is bound after loading, because its progress is read from the counts that
        // loading fills in. CheckState comes last, so a result appears over a finished page.
        view.Init(puzzleData);
        CheckState();
    }

    /// <summary>Switches to another puzzle without leaving the mode.</summary>
    public void OnPuzzleReplaced(PuzzleData puzzleData)
    {
        // Must run while the field still holds the old level. It sets that puzzle idle and clears
        // its chests and grid before LoadActivePuzzle replaces the field.
        level.Exit(PuzzleDefine.PUZZLE_END_RESTART);
        NewbieTargetStatistics.OnNewGame();
        markers.Manager.BeforeNewGame();
        GuideManager.Instance.OnNewGame();
        LoadActivePuzzle(puzzleData);
        markers.AfterNewGame();
        view.OnNewGameEndCall(puzzleData);
        CheckState();
    }

    /// <summary>Starts the puzzle again; a soft restart does not count as a play.</summary>
    public void StartNewGame(StartGameSource source, bool soft)
    {
        // Reloads the puzzle's grid and pieces from its level, which SetUpBoard then copies to the
        // board. The level object stays, with its stage set back to Running so that it can end
        // again.
        level.Restart(soft);
        SetUpBoard();
        view.OnNewGameEndCall(Puzzle);
        CheckState();
        PlayerLifeCycle.StartNewGame(source, EGameMode.Puzzle);
    }

    void LoadActivePuzzle(PuzzleData puzzle)
    {
        // Every type but Collect is played as a clean level, which also needs the grid to see
        // whether the board is empty.
        level =
            puzzle.Type == EPuzzleType.Collect
                ? new CollectPuzzle(puzzle, board.Slots, board.Solver)
                : new CleanPuzzle(puzzle, board.Slots, board.Solver, board.Grid);
        // Fills the puzzle's grid, slots and targets, which SetUpBoard reads next.
        level.Enter();
        SetUpBoard();
    }

    void SetUpBoard()
    {
        markers.Manager.Enter();
        board.Grid.SetGridData(DataAdapter.TransferToIntData(Puzzle.grid));
        board.Tray.Load(Puzzle.slots);
        // Follows the grid and the tray, so the solver works on the new board, and precedes
        // ShowPieces, which updates the state of the slots.
        board.Solver.UpdateBlockState(false);
        ShowPieces();
        // A clear that is still playing would take covers and flowers from the new board.
        view.GetBoardPanel().StopAllAnimations();
        view.RefreshGameGrid(board.Grid.GetBoardData());
        markers.RefreshView();
    }

    void ShowPieces()
    {
        board.SlotViews.FillZone(board.Slots.Slots, modeCanRotate: false);
        board.UpdateSlotsState();
    }

    public void ExitMode()
    {
        if (!isRunning)
            return;
        isRunning = false;
        // The level is left and expired puzzles are removed before SaveData, so the save reflects
        // both. The exit type counts only if a run was in progress; a puzzle already won or lost
        // keeps its own.
        level.Exit(PuzzleDefine.PUZZLE_END_DISTURB);
        Manager.OnPuzzleModuleExit();
        Manager.Supply.RemoveExpiredPuzzle();
        SaveGameData();
        Manager.SaveData();
        view.Clear();
        UIManager.Instance.Close(UIType.PuzzlePlayPage);
        EventBus.Unregister(this);
    }

    public void Update() => Manager.Update();

    public void SaveGameData() => markers.Manager.SaveData();

    public void OnApplicationPause(bool pauseStatus)
    {
        if (pauseStatus)
            board.CancelDrag();
    }

    public void TryFill(SlotView slotView, BlockSlot blockSlot, Vector2 position)
    {
        view.ClearAllBoardEffect();
        board.ShowPreview(slotView, blockSlot, view.CellAt(position));
    }

    public void Fill(SlotView slotView, BlockSlot blockSlot, Vector2 shapePosition)
    {
        view.ClearAllBoardEffect();
        var cell = view.CellAt(shapePosition);
        // The order of the tests matters: a piece released off the board never reaches
        // FillToBoard, which needs a real cell. A refused piece goes back to its slot like one
        // released outside.
        if (cell != BoardView.OffBoard && FillToBoard(blockSlot, cell, shapePosition))
            AfterPlacement(slotView, blockSlot);
        else
            board.ReturnPiece(slotView, blockSlot);
        NewbieTargetStatistics.OnDraggableDown();
    }

    /// <summary>
    /// Returns true once the piece is on the grid and the markers, level and view have been told.
    /// The slot is not emptied here; that is left to AfterPlacement.
    /// </summary>
    bool FillToBoard(BlockSlot slot, IntVector2 cell, Vector2 shapePosition)
    {
        var block = board.PieceAt(slot, cell);
        var result = new FillResult { DropOffset = view.OffsetFromCell(cell, shapePosition) };
        // A won or lost puzzle is idle, so a piece dropped after the end of the run is refused.
        if (!Puzzle.IsRunning || !board.Grid.Fill(block, ref result))
            return false;
        markers.Collect(result);
        result.IsBoardClear = board.Grid.IsClear();

        var fill = new FillEvent(slot, cell, result.ClearCount, Modify: true);
        EventBus.Call(EventDef.OnFill, fill);
        markers.OnFill(fill);
        // Must follow the fill and precede Progress, which is computed from these counts. If 20
        // cells are filled and a piece of 4 clears 8, clear_total becomes 24 and 16 cells remain,
        // so a clean puzzle shows 8/24.
        level.OnFillBoard(block, board.Grid.FillCount());
        NewbieTargetStatistics.OnFill(fill);
        view.OnFill(result, Progress());

        DropInfo.Instance.Result = result.ClearCount;
        if (result.ClearCount > 0)
            GameStatistics.Instance.Report(DataKind.CLEAR, 1, -1);
        if (result.IsBoardClear)
            GameStatistics.Instance.Report(DataKind.CLEAN, 1, -1);
        return true;
    }

    PuzzleFillResult Progress() =>
        new()
        {
            PuzzleType = Puzzle.puzzle_type,
            CurCount = Puzzle.GetProgressCurrent(),
            TargetCount = Puzzle.GetProgressMax(),
        };

    void AfterPlacement(SlotView slotView, BlockSlot slot)
    {
        slotView.RemoveSlot();
        SnapShot();
        board.Slots.UpdateSlot(slot, 0, 0, 0);
        board.Solver.UpdateBlockState(false);
        board.UpdateSlotsState();
        // Called before CheckState, so the tutorial also hears of the move that ends the run.
        onTutorialFill?.Invoke();
        // Relies on the slot being emptied and the solver updated above, since CheckFailure skips
        // empty slots. When the last piece is gone and the goal is not reached, no slot can help
        // and the run is lost.
        CheckState();
    }

    void SnapShot()
    {
        board.Grid.Snapshot(Puzzle.grid);
        Puzzle.slots.Clear();
        Puzzle.slots.AddRange(board.Slots.Snapshot());
        Manager.SaveData();
    }

    /// <summary>Ends the run if it is won or lost. The last piece may do both, and then wins.</summary>
    public void CheckState()
    {
        if (level.CheckSuccess())
            level.ProcessSuccess();
        else if (level.CheckFailure())
            level.ProcessFailure();
    }

    public bool BlockCanPut(int blockId) => board.Solver.IsPossibleFill(blockId);

    /// <summary>
    /// Gives the same answer as BlockCanPut, because no rotation could make a piece fit here.
    /// </summary>
    public bool SlotCanPut(int blockId) => BlockCanPut(blockId);

    /// <summary>Debug command: shows the slots after the console has changed them.</summary>
    public void DebugOnSlotDataUpdate(bool gen)
    {
        board.Solver.UpdateBlockState(false);
        ShowPieces();
        // Passes the complement of the fill rate: a rate of .25 gives .75.
        markers.Manager.OnGenBlocks(gen, 1 - board.Grid.FillRate());
    }

    public IBlockBoard GetBlockBoardUI() => view.GetBlockBoardUI();

    public BoardPanel GetBoardPanel() => view.GetBoardPanel();

    public BlockSlotDataManager GetBlockSlotDataManager() => board.Slots;

    public BlockSlotHandler GetBlockSlotHandler() => board.Tray;

    public BlockStateHandler GetBlockStateHandler() => board.Solver;

    public SlotsContainer GetSlotsContainer() => board.SlotViews;

    public GameGridHandler GetGameGridHandler() => board.Grid;

    public Node? GetExposedTrans(UIExposeTransType type) => view.GetExposedTrans(type);

    public void SetOnTutorialFillSuccess(Action? action) => onTutorialFill = action;

    /// <summary>
    /// Logs an error that asks to check the caller and returns null, because this mode has no such
    /// manager.
    /// </summary>
    public GameSessionInfoManager? GetGameSessionInfoManager()
    {
        D.Error("Puzzle模式没有GameSessionInfoManager，检查上层调用");
        return null;
    }

    public GameDataHandler? GetGameDataHandler()
    {
        D.Error("Puzzle模式没有GameDataHandler，检查上层调用");
        return null;
    }

    /// <summary>
    /// Without a holder the answer is "not empty", and PutToHolder refuses each piece, so callers
    /// find no free place in it.
    /// </summary>
    public bool IsHolderEmpty() => false;

    public bool PutToHolder(BlockSlot blockSlot) => false;

    public void RotateBlock(SlotView slotView, BlockSlot blockSlot) { }

    public bool UseMagnet(string? source = null) => false;

    /// <summary>
    /// Does nothing, whatever the arguments: the boards and pieces of this mode come from the
    /// puzzle's level.
    /// </summary>
    public void NewTutorialGame(
        int[]? blocks,
        int targetIndex,
        IntVector2 targetPosition,
        int[,] data,
        bool needRefreshBoard,
        Dictionary<IntVector2, int>? blockReward,
        bool needClearScore
    ) { }
}
