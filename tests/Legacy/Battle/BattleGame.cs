using Dev.Bricks;
using Game.BrickBoard.Rules;
using Game.BrickBoard.Views.Tray;
using Game.Debugging.Commands;
using Game.Legacy.Battle;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.States;
using Game.Legacy.Battle.Views;
using Tests.BrickBoard;

namespace Tests.Legacy.Battle;

/// <summary>A fixture on the battle's page, opened by its console command, with the choice of a battle showing.</summary>
public abstract class BattleGame : StartedGame
{
    protected const int Dot = 101;
    protected const int Domino = 102;
    protected const int Square = 110;
    protected const string NobodyCanMove = "所有用户都不能行动！！";

    protected BattleGame()
        : base("debug=true")
    {
        game.PointerKind = PointerKind.Mouse;
        Enter();
    }

    protected BattleController Battle { get; private set; } = null!;
    protected BattlePlayPageUI Page { get; private set; } = null!;
    protected BattlePlayerHandler Players => Battle.PlayerHandler;
    protected BattlePlayer Seat => Page.PlayerView.SeatOf(Players.RunningPlayerId);

    /// <summary>No line is nearly full, and no square fits.</summary>
    protected static IEnumerable<BlockInfo> Chequers => Pond.Cover((x, y) => (x + y) % 2 == 0);

    protected static bool IsOpen(UIType screen) => UIManager.Instance.IsUIOpened(screen);

    protected void Enter()
    {
        DebugConsoleCheatManager.ExecuteCommand("EnterBattle");
        Battle = game.One<BattlePlayPageLogic>().Controller;
        Page = game.One<BattlePlayPageUI>();
    }

    /// <summary>Fills in the open choice of a battle and confirms it.</summary>
    protected void Choose(EBattleType type, string players, string? target = null)
    {
        Wait(.4f);
        var form = game.One<BattleChooseUI>();
        game.Tap(form.BattleTypeDrop);
        game.Tap(form.BattleTypeDrop.Rows[(int)type]);
        form.PlayerCountTxt.Text.Value = players;
        if (target != null)
            form.ScoreTet.Text.Value = target;
        Wait(.3f); // the last row lies over the button, so this would be a double click
        game.Tap(form.OkBtn);
    }

    protected void Start(EBattleType type, int players, int? target = null)
    {
        Choose(type, $"{players}", target?.ToString());
        AwaitTurn();
    }

    /// <summary>Replaces the board and every player's pieces, and begins the running turn anew.</summary>
    protected void Arrange(int[] pieces, params IEnumerable<BlockInfo> entities)
    {
        Battle.BattleView.ClearBoard();
        Battle.BoardHandler.LoadFromMap(Pond.Map(entities));
        Battle.BattleView.InitBoard(Battle.BoardHandler.GetAllBrick(), [], []);
        Players.FillPlayers([.. Players.PlayerList.Select(_ => pieces)]);
        Page.PlayerView.FillPlayer(Players.PlayerList);
        Battle.UpdateState(updateAll: true);
        // A drop beside the board makes the seat look at its pieces again.
        Battle.AddCommand(new FillCommand(Players.RunningPlayerId, 0, new(5000), default));
        AwaitTurn();
    }

    /// <summary>Runs long frames, which cost less than the usual.</summary>
    protected void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= .1f)
            game.App.Frame(.1f);
    }

    /// <summary>Waits until a player can move or the game is over.</summary>
    protected void AwaitTurn()
    {
        game.App.Frame(.1f);
        for (var frame = 0; frame < 100; frame++)
        {
            game.App.Frame(.1f);
            if (Battle.State == EBattleState.GameEnd)
                return;
            if (
                Battle.State == EBattleState.PlayerDrag
                && Seat.Slots.GetBlocks().All(slot => slot.State is BlockState.Idle or BlockState.None)
            )
                return;
        }
        Assert.Fail($"The battle hangs in {Battle.State}.");
    }

    protected Vector2 PointOf(Vector2 cell) => Page.Board.ToWorld(Page.Board.GetLocalPosWithRowColForEffect(cell));

    protected void Hold(int slot, IntVector2 cell)
    {
        var cells = Pieces.Cells(Players.RunningPlayer.GetSlot(slot).Id);
        var middle =
            new Vector2(cells.Min(c => c.x) + cells.Max(c => c.x), cells.Min(c => c.y) + cells.Max(c => c.y)) / 2;
        game.Hold(Seat.Slots.GetBlocks()[slot].WorldCenter, PointOf((Vector2)cell + middle), seconds: .04f);
    }

    protected void Put(int slot, IntVector2 cell)
    {
        Hold(slot, cell);
        game.Release();
        AwaitTurn();
    }

    protected void Pass()
    {
        Assert.True(Seat.Stat.SkipButton.Active);
        game.Tap(Seat.Stat.SkipButton);
        AwaitTurn();
    }

    protected void Cut(Vector2 cell)
    {
        game.Drag(Seat.Stat.Rabbit.WorldCenter, PointOf(cell));
        AwaitTurn();
    }

    /// <summary>Lets the bot play until the game is over, at most that many moves.</summary>
    protected void Play(int moves)
    {
        for (var move = 0; move < moves && Battle.State != EBattleState.GameEnd; move++)
        {
            var player = Players.RunningPlayer;
            var score = player.Score;
            Assert.False(player.IsDead);
            if (BattleBot.Choose(Battle) is var (slot, cell))
            {
                Assert.False(Seat.Stat.SkipButton.Active);
                Put(slot, cell);
                Assert.True(player.Score > score);
            }
            else
                Pass();
        }
    }

    protected void AssertBoardShowsModel()
    {
        Wait(3);
        Assert.Equal(Battle.BoardHandler.GetAllBrick().Keys.Order(), Page.Board.CubeIds.Order());
    }

    /// <summary>Returns whether the game logged that nobody can move, which is how some battles end.</summary>
    protected bool TakeStalemate()
    {
        var errors = game.App.Log.Errors;
        return errors.TryPeek(out var line) && line.Text.Contains(NobodyCanMove) && errors.TryDequeue(out _);
    }
}
