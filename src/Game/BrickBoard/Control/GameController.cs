/*
 * Owns the board, the slots, the piece generator and the record of a level, and hands itself to
 * the state machine that plays the rounds. InitUI has to come first; StartGame then checks and
 * loads a level and enters RoundStart. From there the widgets' drags and drops only queue
 * commands, and Tick runs the current state before offering them to it. ExitGame empties the same
 * objects, so one controller can run level after level.
 */
using Game.BrickBoard.Control.Slots;
using Game.BrickBoard.Control.States;
using Game.BrickBoard.Generation;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.BrickBoard.Saves;
using Game.Foundation.States;
using Game.Props.Rotate;

namespace Game.BrickBoard.Control;

/// <summary>
/// Runs one level on the brick board. The piece widgets queue commands, and once a frame the current state takes them.
/// </summary>
public sealed class GameController : IGameController
{
    public const int BoardSize = 10;

    readonly CommandQueue<AbstractCommand> commands;
    /// <summary>
    /// Null until InitUI. ExitGame reads this field and not BoardView, so without a view it logs an
    /// error instead of throwing.
    /// </summary>
    IBoardDisplay? boardView;

    public GameController()
    {
        // The queue binds Sm.DoCommand at once, so the machine has to exist before it.
        Sm = new(this);
        commands = new(Sm.DoCommand, LogFailure);
        Sm.AddState(EGameState.Idle, new StateIdle());
        Sm.AddState(EGameState.RoundStart, new StateRoundStart());
        Sm.AddState(EGameState.RoundEnd, new StateRoundEnd());
        Sm.AddState(EGameState.Success, new StateSuccess());
        Sm.AddState(EGameState.Failure, new StateFailure());
        SlotHandler.SetStateHandler(StateHandler);
        BlockGenerator.SetBlockStateHandler(StateHandler);
        RotateManager.Instance.AddRotateModeListener(OnRotateStateChanged);
    }

    public FsmMachine<GameController, EGameState, AbstractCommand> Sm { get; }
    public GameRecord GameRecord { get; } = new();
    public BoardHandler BoardHandler { get; } = new(BoardSize, BoardSize);
    public SlotHandler SlotHandler { get; } = new BaseSlotHandler();
    public SlotGenerateHandler BlockGenerator { get; } = new();
    public BlockStateHandler StateHandler { get; } =
        new(Config<BlockConfig>.Instance[CgVariant.Activity].GetDataList());
    public IActivityPlayer Player { get; private set; } = null!;
    public IBoardDisplay BoardView => boardView ?? throw new InvalidOperationException("Call InitUI first.");
    public IScorePanel ScorePanel { get; private set; } = null!;
    public bool IsRunning { get; private set; }
    public int LevelId => GameRecord.LevelId;
    public EActivityLevelType LevelType => GameRecord.LevelType;

    public void InitUI(IBoardDisplay view, ISlotsWidget widget, IScorePanel scorePanel)
    {
        boardView = view;
        SlotHandler.SetWidget(widget);
        ScorePanel = scorePanel;
        // The listener hears only of changes, so the mode that already holds is applied by hand.
        OnRotateModeListener(RotateManager.Instance.InRotateMode);
    }

    public void AddEvents() => RotateManager.Instance.AddRotateModeListener(OnRotateModeListener);

    public void RemoveEvents() => RotateManager.Instance.RemoveRotateModeListener(OnRotateModeListener);

    void OnRotateModeListener(bool on)
    {
        SlotHandler.SetRotateState(on);
        if (!on)
            SlotHandler.UpdateAll(SlotHandler.UpdateMethod.ExitRotate);
    }

    // Whether a move is left depends on the mode.
    void OnRotateStateChanged(bool on) => Enqueue(new RotateStateChangeCommand());

    /// <summary>
    /// Starts a new attempt or resumes the one in <paramref name="gameData"/>. Returns false when the level is broken;
    /// ask <see cref="LevelCheck.Accept"/> first to know that before a page opens.
    /// </summary>
    public bool StartGame(
        IActivityPlayer player,
        ActivityGameData gameData,
        ActivityLevelConfig cfg,
        LevelMapCfg map,
        bool isNewGame
    )
    {
        // Ends a level that is still running before its player is replaced. If the check below
        // then fails, IsRunning stays false, so Tick does nothing and new commands are released at
        // once.
        ExitGame();
        Player = player;
        if (!LevelCheck.Accept(cfg, map))
            return false;
        BlockGenerator.SetActivityDifficulty(cfg.difficult);
        BlockGenerator.SetGenList(map.GenerateBlocks);
        // A new game skips CanResume and its warning; a saved attempt that cannot be resumed
        // starts from the map like a new one. The slots are read only afterwards, because Init
        // rewrites them for a new attempt.
        LoadLevel(gameData, cfg, map, fromMap: isNewGame || !LevelCheck.CanResume(cfg, gameData));
        SlotHandler.SetSlotData(gameData.Slots);
        SlotHandler.SetHolderData(gameData.Holder);
        BoardView.Init(
            BoardHandler.GetAllBrick(),
            BoardHandler.GetAllBrickAttaches(),
            BoardHandler.GetAllOutBoardBlocks(),
            GameRecord,
            player
        );
        // Needs the board and the slots loaded, and comes before the slots are set below, since
        // the tray is told with each new piece whether it can be put.
        UpdateState(updateAll: false);
        SlotHandler.SetGamePlay(this);
        SlotHandler.OnGameStart();
        SlotHandler.UpdateAll(SlotHandler.UpdateMethod.Set);
        Sm.ChangeState(EGameState.RoundStart);
        // Set last, so a command that arrives while the level is still loading is released and not
        // queued.
        IsRunning = true;
        return true;
    }

    void LoadLevel(ActivityGameData gameData, ActivityLevelConfig cfg, LevelMapCfg map, bool fromMap)
    {
        GameRecord.Init(gameData, cfg, fromMap);
        if (fromMap)
        {
            BoardHandler.LoadFromMap(map);
            GameRecord.UpdateBoard(BoardHandler);
        }
        else
            BoardHandler.LoadFromBoardInfo(gameData.Board);
    }

    /// <summary>
    /// Stops the machine before the queue and the data are emptied, so no state is left running on
    /// a cleared record. Afterwards GameRecord.GameData throws, while Player, LevelId and LevelType
    /// keep their last values. It may run while a command is being delivered; that command is then
    /// released by the Clear here.
    /// </summary>
    public void ExitGame()
    {
        Sm.Stop();
        commands.Clear();
        SlotHandler.OnGameExit();
        GameRecord.Clear();
        BoardHandler.ClearBoard();
        if (boardView == null)
            D.Error("[GameController]: BoardView is null");
        else
            boardView.ClearBoard();
        IsRunning = false;
    }

    public void Restart()
    {
        ExitGame();
        Player.RestartGame();
    }

    public void OnBackClick() => Player.BackToLevelPageFromGame();

    public void Tick()
    {
        if (!IsRunning)
            return;
        Sm.Tick();
        commands.Deliver();
    }

    void LogFailure(AbstractCommand command, Exception e) =>
        App.Current.Log.Error(e, $"Handling the {command.Type} command of level {LevelId}");

    void Enqueue(AbstractCommand command)
    {
        if (IsRunning)
            commands.Add(command);
        else
            command.Release();
    }

    public void StartFill(int index) { }

    public void ExitFill(int index) => Enqueue(DragCommand.DragEnd(index));

    public void TryFill(int index, Vector2 pos, Vector2 geoPos) => Enqueue(DragCommand.OnDrag(index, pos, geoPos));

    public void Fill(int index, Vector2 pos, Vector2 geoPos) => Enqueue(new FillCommand(index, pos, geoPos));

    public void UpdateSlot(int index, SlotHandler.UpdateMethod method)
    {
        // A turn changes which shapes the slots can offer, so the fits are worked out again before
        // the slot is updated.
        if (method == SlotHandler.UpdateMethod.Rotate)
            UpdateState(updateAll: false);
        SlotHandler.UpdateSlot(index, method);
    }

    /// <summary>Finds where pieces fit: all of them, or those in the slots with their turns.</summary>
    public void UpdateState(bool updateAll)
    {
        // The set is borrowed from a pool and goes back below, so nothing may hold on to it after
        // this method.
        var ids = HashSetPool<int>.Get();
        SlotHandler.GetAllActiveSlotWithRChain(ids);
        StateHandler.UpdateStates(BoardHandler, updateAll ? null : ids);
        HashSetPool<int>.Release(ids);
    }

    public bool IsSuccess() => GameRecord.IsSuccess(BoardHandler);

    public bool IsFailure(out EFailureReason reason)
    {
        // The order matters: HasNoMoreMove may show the guide to the holder, and it is not asked
        // once the catcher has caught up.
        reason =
            GameRecord.IsFailure() ? EFailureReason.Caught
            : HasNoMoreMove() ? EFailureReason.NoFill
            : EFailureReason.NoFailure;
        return reason != EFailureReason.NoFailure;
    }

    /// <summary>A last piece that fits nowhere can still be parked; the player is then shown how.</summary>
    public bool HasNoMoreMove()
    {
        if (!SlotHandler.IsSlotsCanNotPut())
            return false;
        if (!SlotHandler.GetHolder().IsEmpty)
            return !SlotHandler.IsHolderCanPut();
        // Here no offered piece fits and the holder is empty. With two pieces left the game is
        // lost; with one the guide is shown and play goes on.
        if (SlotHandler.GetActiveSlotCount() > 1)
            return true;
        SlotHandler.GuideToHolder();
        return false;
    }

    /// <summary>For the debug console.</summary>
    public void ClearBoard()
    {
        BoardHandler.ClearBoard();
        BoardView.ClearBoard();
    }

    /// <summary>For the debug console.</summary>
    public void ForceToNextRound() => Sm.ChangeState(EGameState.RoundEnd);

    /// <summary>For the debug console. An attachment comes on a plain brick of its own.</summary>
    public void AddBlock(int x, int y, int cfgId)
    {
        var block = Block.Create(cfgId);
        var piece = new BlockSlot();
        // An attachment is no Brick, so the cast gives null and a plain brick takes the cell. A
        // brick goes in as it is.
        piece.AddBrick(0, 0, block as Brick ?? (Brick)Block.Create(Block.PlainCfgId));
        if (block is BrickAttach attach)
            piece.AddBrickAttach(0, 0, attach);
        var result = new FillResult();
        if (BoardHandler.Fill(x, y, piece, result))
            BoardView.PlayFillAnim(result);
        else
            BlockCoreLog.Error("无法放置到:{0}-{1}", x, y);
    }
}
