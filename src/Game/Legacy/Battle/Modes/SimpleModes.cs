using Game.BrickBoard.Rules;
using Game.BrickBoard.Rules.Entities;

namespace Game.Legacy.Battle.Modes;

/// <summary>Whoever must pass is out, and the last one left wins.</summary>
public sealed class SurvivalMode(BattleController controller) : BattleMode(controller)
{
    public override bool IsPlayerDead(int playerId) => BattleHelper.MustPass(Controller, playerId);

    protected override int? FindWinner() =>
        Players.Where(player => !player.IsDead).ToArray() switch
        {
            [] => 0,
            [var survivor] => survivor.Id,
            _ => null,
        };
}

/// <summary>The best score wins when nobody can move, or all have passed and still have no move.</summary>
public sealed class CollectBestScore(BattleController controller) : BattleMode(controller)
{
    // A crowded board is always dealt a piece that fits, so a player with an empty slot could move for ever.
    protected override int? FindWinner() =>
        Players.All(player => player.HasPassed && BattleHelper.MustPass(Controller, player.Id))
            ? LeaderBy(player => player.Score).Id
            : WinnerBy(player => player.Score);
}

/// <summary>A race to a score.</summary>
public sealed class CollectTargetScore(BattleController controller, int targetScore) : BattleMode(controller)
{
    protected override int? FindWinner() => WinnerBy(player => player.Score, targetScore);
}

/// <summary>A race to a number of rabbits or pearls. When the last rabbit is gone, the leader wins with fewer.</summary>
public sealed class CollectTargetQuest(BattleController controller, int targetCount) : BattleMode(controller)
{
    bool IsAnythingLeft => Controller.BoardHandler.GetAllBrick().Values.Any(brick => brick.CollectId > 0);

    protected override int? FindWinner() =>
        IsAnythingLeft
            ? WinnerBy(player => player.CollectCount, targetCount)
            : LeaderBy(player => player.CollectCount).Id;
}

/// <summary>Player 1 wins when all lanterns are lit, player 2 when all are out. A full board does not end it.</summary>
public sealed class LampBulbMode(BattleController controller) : BattleMode(controller)
{
    public static (int Lit, int Unlit) CountLamps(BoardHandler board)
    {
        var lamps = board.GetAllBrick().Values.OfType<LampBulb>().ToArray();
        return (lamps.Count(lamp => !lamp.IsLocked), lamps.Count(lamp => lamp.IsLocked));
    }

    protected override int? FindWinner() =>
        CountLamps(Controller.BoardHandler) switch
        {
            (Lit: > 0, Unlit: 0) => 1,
            (Lit: 0, Unlit: > 0) => 2,
            _ => null,
        };
}
