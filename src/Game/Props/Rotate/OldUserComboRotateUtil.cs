using Game.Props.Effects;
using Game.Tutorials;

namespace Game.Props.Rotate;

/// <summary>
/// Players who installed version 2.5.0 or earlier get rotate items for clearing three or more lines at once.
/// While the game's own version is 2.5.0, that is every player.
/// </summary>
public static class OldUserComboRotateUtil
{
    // The analytics source codes for combos of three to eight lines.
    static readonly string[] classicSourceCodes = ["15", "16", "17", "18", "24", "25"];
    static readonly string[] hardSourceCodes = ["20", "21", "22", "23", "24", "25"];

    public static bool IsCombReward(EGameMode curMode) =>
        curMode is EGameMode.Tradition or EGameMode.Hell
        && !GameTutorial.IsPlayingTutorial
        && GuideManager.Instance is { IsAllCompleted: true, IsTutorialRunning: false }
        && VersionTools.IsSameOrLater(Const.Versions.V2_5_0, Env.FirstGameVersion);

    public static CoolEffectType GetComboEffectType(int clearCount) =>
        clearCount is >= 3 and <= 8 ? (CoolEffectType)(clearCount - 1) : CoolEffectType.None;

    public static int GetCombAddedRotateCount(CoolEffectType type)
    {
        var table = ConstantsConfig.Instance;
        return type switch
        {
            CoolEffectType.Combo3 => table.combo3_award,
            CoolEffectType.Combo4 => table.combo4_award,
            CoolEffectType.Combo5 => table.combo5_award,
            CoolEffectType.Combo6 => table.combo6_award,
            CoolEffectType.Combo7 => table.combo7_award,
            CoolEffectType.Combo8 => table.combo8_award,
            _ => 0,
        };
    }

    public static string GetCombAddedRotateType(CoolEffectType type, EGameMode curMode) =>
        type is >= CoolEffectType.Combo3 and <= CoolEffectType.Combo8
            ? (curMode == EGameMode.Hell ? hardSourceCodes : classicSourceCodes)[type - CoolEffectType.Combo3]
            : "";
}
