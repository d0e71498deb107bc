using Game.BrickBoard.Rules.Results;
using Game.Legacy.Battle.States;

namespace Game.Legacy.Battle.Modes;

/// <summary>The rules in which the kinds of battle differ. A mode lives for one game.</summary>
public interface IBattleMode
{
    void Reset();

    /// <summary>Called after a placement, before its results are shown.</summary>
    void OnFillSuccess(FillResultTotal ret, FillCommand cmd);
    void OnRoundEnd(BehaviorResultTotal ret);
    bool IsGameEnd(out int winner);
    void ShowResult();

    /// <summary>Asked at the end of the player's turn.</summary>
    bool IsPlayerDead(int playerId);
}

public static class BattleModeHelper
{
    public static IBattleMode CreateMode(BattleController controller, BattleParam param) =>
        param.Type switch
        {
            EBattleType.Survival => new SurvivalMode(controller),
            EBattleType.CollectBestScore => new CollectBestScore(controller),
            EBattleType.CollectTargetScore => new CollectTargetScore(controller, param.TargetScore),
            EBattleType.CollectTargetRabbit or EBattleType.CollectTargetPearl => new CollectTargetQuest(
                controller,
                param.TargetScore
            ),
            EBattleType.LightLampBulb => new LampBulbMode(controller),
            EBattleType.NeutralResource => new NeutralResourceMode(
                controller,
                param.TargetScore,
                isTwoPlayer: param.PlayerCount == 2
            ),
            _ => throw new ArgumentOutOfRangeException(nameof(param), param.Type, "There is no such kind of battle."),
        };
}
