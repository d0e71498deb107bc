using Game.Board;

namespace Game.Props;

/// <summary>Turns for combos, for players from the time before.</summary>
[Unbuilt]
public static class OldUserComboRotateUtil
{
    public static bool IsCombReward(EGameMode mode) => false;
    public static CoolEffectType GetComboEffectType(int clearCount) => CoolEffectType.None;
    public static int GetCombAddedRotateCount(CoolEffectType type) => 0;
    public static string GetCombAddedRotateType(CoolEffectType type, EGameMode mode) => "";
}
