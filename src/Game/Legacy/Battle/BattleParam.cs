namespace Game.Legacy.Battle;

public enum EBattleType
{
    Survival = 0,
    CollectBestScore = 1,
    CollectTargetScore = 2,
    CollectTargetRabbit = 3,
    CollectTargetPearl = 4,
    LightLampBulb = 5,
    NeutralResource = 6,
}

/// <param name="TargetScore">The points, rabbits, pearls or cargo that win; the other kinds of battle ignore it.</param>
public sealed record BattleParam(EBattleType Type, int TargetScore, int PlayerCount)
{
    public const int MinPlayers = 2;
    public const int MaxPlayers = 4;
}
