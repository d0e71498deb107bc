namespace Game.Progression.Today;

public static class TodayScoreDefine
{
    /// <summary>Trophy steps beside the numbers of the table: all cups are won, and nothing is known of that day.</summary>
    public const int TrophyLevelMax = -1;
    public const int TrophyLevelNone = -2;

    /// <summary>What a row of the gifts gives.</summary>
    public static class GiftType
    {
        public const int Once = 0;
        public const int Gift = 1;
        public const int Trophy = 2;
        public const int Fragment = 3;
        public const int FragmentOnce = 4;
        public const int ROTATE_ONCE = 5;
        public const int ROTATE = 6;
    }
}
