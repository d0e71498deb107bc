using Game.BrickBoard.Rules;
using Game.Foundation.States;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.Views;

namespace Game.Legacy.Battle.States;

public enum EBattleState
{
    RollDice = 0,
    RoundStart = 1,
    PlayerEnter = 2,
    PlayerDrag = 3,
    PlayerFill = 4,
    PlayerExit = 5,
    PlayerDie = 6,
    ChangePlayer = 7,
    RoundEnd = 8,
    GameEnd = 9,
}

/// <summary>A phase of a battle's round. A change that it asks for happens in the next frame.</summary>
public abstract class GameState : State<BattleController, EBattleState, AbstractBattleCommand>
{
    protected BoardHandler Board => Host.BoardHandler;
    protected BattlePlayerHandler Players => Host.PlayerHandler;
    protected BattlePlayerData Running => Players.RunningPlayer;
    protected BattleView View => Host.BattleView;
    protected PlayerView Seats => Host.PlayerView;

    /// <summary>The state that follows a turn while the game goes on.</summary>
    protected EBattleState AfterTurn =>
        Players.IsLastPlayerRunning() ? EBattleState.RoundEnd : EBattleState.ChangePlayer;

    /// <summary>Deals sets for the board as it is now, by this round's dice.</summary>
    protected int[][] Generate(int sets, int pieces)
    {
        Host.UpdateState(updateAll: true);
        var dealt = Host.BlockGenerator.Generate(
            new()
            {
                Round = Host.Record.Round,
                Score = Players.GetTotalScore(),
                FillCount = Board.GetFillCount(),
                EmptyCount = Board.GetTotalCount() - Board.GetFillCount(),
                PlayerCount = sets,
                BlockConfigType = Host.Record.Dices,
                GenCount = pieces,
            }
        );
        return dealt.Result;
    }

    protected void FillEmptySlots(BattlePlayerData player)
    {
        int[] empty = [.. Enumerable.Range(0, player.SlotCount).Where(index => player.GetSlot(index).IsEmpty)];
        if (empty.Length == 0)
            return;
        foreach (var (index, pieceId) in empty.Zip(Generate(sets: 1, empty.Length)[0]))
        {
            Players.FillPlayer(player.Id, index, pieceId);
            Seats.FillPlayer(player.Id, index, pieceId);
        }
    }

    /// <summary>Shows a notice that closes by itself, and then goes on.</summary>
    protected static void Announce(string text, Action then) =>
        BattleNotifyLogic.Open(new(IsSimpleNotify: true, text, then));
}
