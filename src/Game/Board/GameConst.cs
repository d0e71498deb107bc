/*
 * Groups the board's constants by mode: slot counts, data file names and score sync keys.
 * Tradition and Puzzle name the same data file, while Hell has its own.
 */
namespace Game.Board;

public static class GameConst
{
    public const int EmptyBlockId = 0;
    /// <summary>
    /// Lies far above the ordinary slot indexes, which reach 3 at most with Puzzle's four slots.
    /// </summary>
    public const int HolderSlotIndex = 200;

    public static class Tradition
    {
        public const int SlotsCount = 3;
        public const string GameDataPath = "gamedata_json.dat";
        public const string BestScoreSync = "best_score_sync";
        public const string CurrentScoreSync = "current_score_sync";
    }

    public static class Hell
    {
        public const int SlotsCount = 3;
        public const string GameDataPath = "hell_gamedata_json.dat";
        public const string BestScoreSync = "hell_best_score_sync";
        public const string CurrentScoreSync = "hell_current_score_sync";
    }

    public static class Puzzle
    {
        public const int SlotsCount = 4;
        public const string GameDataPath = "gamedata_json.dat";
    }
}
