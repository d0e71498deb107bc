using static Game.Progression.Today.TodayScoreDefine;

namespace Game.Progression.Today;

/// <summary>Sorts the reward types of the gift table by what they give.</summary>
public static class TodayScoreHandler
{
    public static bool IsRotateType(int type) => type is GiftType.ROTATE_ONCE or GiftType.ROTATE;

    public static bool IsFragmentType(int type) => type is GiftType.Fragment or GiftType.FragmentOnce;

    public static bool IsGiftType(int type) => type is GiftType.Once or GiftType.Gift;

    public static bool IsTrophyType(int type) => type == GiftType.Trophy;
}
