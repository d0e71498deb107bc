using Game.BrickBoard.Rules.Results;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.States;

namespace Game.Legacy.Battle.Modes;

/// <summary>What all modes share: a game that has been won stays won, and its result leads to the next choice.</summary>
public abstract class BattleMode(BattleController controller) : IBattleMode
{
    int? winnerId;

    protected BattleController Controller => controller;
    protected IReadOnlyList<BattlePlayerData> Players => controller.PlayerHandler.PlayerList;

    public void Reset() => winnerId = null;

    public virtual void OnFillSuccess(FillResultTotal ret, FillCommand cmd) { }

    public virtual void OnRoundEnd(BehaviorResultTotal ret) { }

    public virtual bool IsPlayerDead(int playerId) => false;

    public bool IsGameEnd(out int winner)
    {
        winnerId ??= FindWinner();
        winner = winnerId ?? BattleController.NoWinner;
        return winnerId != null;
    }

    public void ShowResult() =>
        BattleNotifyLogic.Open(
            new(
                IsSimpleNotify: false,
                $"玩家：{winnerId} 获得胜利，点击确认重新开始游戏！",
                () => BattleChooseLogic.Open(controller)
            )
            {
                PlayerId = winnerId,
            }
        );

    /// <summary>Returns null while the game goes on.</summary>
    protected abstract int? FindWinner();

    /// <summary>Of equals the earliest seat leads.</summary>
    protected BattlePlayerData LeaderBy(Func<BattlePlayerData, int> points) => Players.MaxBy(points)!;

    /// <summary>The leader wins on reaching the target, or when nobody can move.</summary>
    protected int? WinnerBy(Func<BattlePlayerData, int> points, int target = int.MaxValue)
    {
        var leader = LeaderBy(points);
        if (points(leader) >= target)
            return leader.Id;
        if (Players.Any(player => BattleHelper.CanPlayerMoveOrHasEmptySlot(controller, player.Id)))
            return null;
        D.Error("所有用户都不能行动！！");
        return leader.Id;
    }
}
