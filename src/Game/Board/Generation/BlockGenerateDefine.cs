namespace Game.Board.Generation;

/// <summary>How a set of pieces came about. Saves keep these numbers.</summary>
public static class BlockGenerateDefine
{
    public const int LAST_GEN_TYPE_COMMON = 0;
    public const int LAST_GEN_TYPE_HAPPY = 1;
    public const int LAST_GEN_TYPE_AHA = 2;
    public const int LAST_GEN_TYPE_RETIVAL = 3;
    public const int LAST_GEN_TYPE_BLANK = 4;
    public const int LAST_GEN_TYPE_DIE = 5;
    public const int LAST_GEN_TYPE_DESIGN = 6;
    public const int LAST_GEN_TYPE_BLANK_AHA = 7;
    public const int LAST_GEN_TYPE_AHA_PLUS_1_1 = 8;
    public const int LAST_GEN_TYPE_AHA_PLUS_1_2 = 9;

    /// <summary>The single cell, dealt whenever a draw finds nothing.</summary>
    public const int FallbackPiece = 101;
}
