using Game.BrickBoard.Control;
using Game.BrickBoard.Rules;
using Game.Foundation.States;
using Game.Legacy.Battle.Modes;
using Game.Legacy.Battle.States;
using Game.Legacy.Battle.Views;
using Game.Legacy.Generation;
using Game.Shell.Assets;

namespace Game.Legacy.Battle;

/// <summary>
/// Runs battles of two to four players on one brick board. Their seats queue commands, and the state of the round
/// takes them when it is ready. Nothing is saved.
/// </summary>
public sealed class BattleController
{
    public const int BoardSize = 10;
    public const int NoWinner = -1;

    readonly FsmMachine<BattleController, EBattleState, AbstractBattleCommand> machine;
    readonly CommandQueue<AbstractBattleCommand> commands;
    bool running;

    public BattleController()
    {
        BlockGenerator.SetBlockStateHandler(StateHandler);
        machine = CreateStateMachine();
        commands = new(machine.DoCommand, (_, e) => D.Error("BattleCommandError:" + e));
    }

    public GameRecord Record { get; } = new();

    /// <summary>Null while no game runs.</summary>
    public IBattleMode? Mode { get; private set; }
    public BoardHandler BoardHandler { get; } = new(BoardSize, BoardSize);
    public BattlePlayerHandler PlayerHandler { get; } = new();
    public BattleBlockGenerator BlockGenerator { get; } = new();
    public BlockStateHandler StateHandler { get; } = new([.. Config<BattleBlockConfig>.Instance.GetDataList()]);
    public BattleView BattleView { get; private set; } = null!;
    public PlayerView PlayerView { get; private set; } = null!;

    /// <summary>The choice of the latest game; null before the first.</summary>
    public BattleParam? Param { get; private set; }
    public EBattleType BattleType => Param?.Type ?? default;

    /// <summary>Null while no game runs.</summary>
    public EBattleState? State => machine.Current?.Type;

    /// <summary>As of the last <see cref="IsGameEnd"/>.</summary>
    public int WinnerId { get; private set; } = NoWinner;

    FsmMachine<BattleController, EBattleState, AbstractBattleCommand> CreateStateMachine()
    {
        var states = new FsmMachine<BattleController, EBattleState, AbstractBattleCommand>(this);
        states.AddState(EBattleState.RollDice, new StateRollDice());
        states.AddState(EBattleState.RoundStart, new StateRoundStart());
        states.AddState(EBattleState.PlayerEnter, new StatePlayerEnter());
        states.AddState(EBattleState.PlayerDrag, new StatePlayerDrag());
        states.AddState(EBattleState.PlayerFill, new StatePlayerFill());
        states.AddState(EBattleState.PlayerExit, new StatePlayerExit());
        states.AddState(EBattleState.PlayerDie, new StatePlayerDie());
        states.AddState(EBattleState.ChangePlayer, new StateChangePlayer());
        states.AddState(EBattleState.RoundEnd, new StateRoundEnd());
        states.AddState(EBattleState.GameEnd, new StateGameEnd());
        return states;
    }

    public void InitUI(BattleView battleView, PlayerView playerView)
    {
        BattleView = battleView;
        PlayerView = playerView;
    }

    /// <summary>Drops the views.</summary>
    public void Clear() => InitUI(null!, null!);

    public void Release()
    {
        running = false;
        machine.Clear();
        PlayerHandler.Clear();
        BoardHandler.ClearBoard();
        StateHandler.Reset();
    }

    public void StartGame(BattleParam param)
    {
        ExitGame();
        Param = param;
        if (LoadMap(param.Type) is { } map)
            BoardHandler.LoadFromMap(map);
        PlayerHandler.Init(param.PlayerCount);
        Record.Init();
        // A mode may share out what lies on the map, so it comes after the map and the players.
        Mode = BattleModeHelper.CreateMode(this, param);
        BattleView.InitPlayPage(param);
        BattleView.InitBoard(
            BoardHandler.GetAllBrick(),
            BoardHandler.GetAllBrickAttaches(),
            BoardHandler.GetAllOutBoardBlocks()
        );
        PlayerView.Init(PlayerHandler.PlayerList, this);
        machine.ChangeState(EBattleState.RollDice);
        running = true;
    }

    /// <summary>Ends the game with all that waits for it: its commands, its notice and its result.</summary>
    public void ExitGame()
    {
        running = false;
        machine.Stop();
        commands.Clear();
        UIManager.Instance.Close(UIType.BattleNotify);
        WinnerId = NoWinner;
        Mode = null;
        PlayerHandler.Clear();
        BoardHandler.ClearBoard();
        BattleView.ClearBoard();
    }

    /// <summary>Returns null for a battle that starts on an empty board.</summary>
    public static LevelMapCfg? LoadMap(EBattleType type)
    {
        var path = type switch
        {
            EBattleType.CollectTargetRabbit => "Debug/level_rabbit",
            EBattleType.CollectTargetPearl => "Debug/level_pearl",
            EBattleType.LightLampBulb => "Debug/level_light",
            EBattleType.NeutralResource => "Debug/level_neutral",
            _ => null,
        };
        return path != null && ResourceManager.Instance.LoadTextAsset(path) is { } file
            ? Json.Read<EditorMap>(file.Text)?.map
            : null;
    }

    public void AddCommand(AbstractBattleCommand command) => commands.Add(command);

    public void Tick()
    {
        if (!running)
            return;
        machine.Tick();
        commands.Deliver();
    }

    /// <summary>Finds where pieces fit: all of them, or only those of the living players.</summary>
    public void UpdateState(bool updateAll)
    {
        if (updateAll)
        {
            StateHandler.UpdateStates(BoardHandler);
            return;
        }
        var pieces = HashSetPool<int>.Get();
        PlayerHandler.GetAllActivePlayerSlots(pieces, withChain: false);
        StateHandler.UpdateStates(BoardHandler, pieces);
        HashSetPool<int>.Release(pieces);
    }

    public bool IsGameEnd(out int winner)
    {
        var ended = Mode!.IsGameEnd(out winner);
        WinnerId = winner;
        return ended;
    }

    public void ShowGameResult() => Mode?.ShowResult();
}
