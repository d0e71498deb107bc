namespace Game.Progression.Today;

public static class TodayScoreDefine
{
    public const string DailyTrophyRecordKey = "DailyTrophyRecord";
    public const string FirstTrophyRecordKey = "FirstTrophyRecord";

    /// <summary>The trophy step at which all cups are won.</summary>
    public const int TrophyLevelMax = -1;

    /// <summary>The trophy step of a day without a record.</summary>
    public const int TrophyLevelNone = -2;

    /// <summary>The reward types of the gift table.</summary>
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
