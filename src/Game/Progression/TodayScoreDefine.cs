namespace Game.Progression;

public static class TodayScoreDefine
{
    /// <summary>Trophy steps beside the numbers of the table: all cups are won, and nothing is known of that day.</summary>
    public const int TrophyLevelMax = -1, TrophyLevelNone = -2;

    /// <summary>What a row of the gifts gives.</summary>
    public static class GiftType
    {
        public const int Once = 0, Gift = 1, Trophy = 2, Fragment = 3, FragmentOnce = 4, ROTATE_ONCE = 5, ROTATE = 6;
    }
}
