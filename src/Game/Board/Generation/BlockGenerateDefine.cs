namespace Game.Board.Generation;

/// <summary>The kinds of set that a generator deals, whose numbers saves store, and the rate levels.</summary>
public static class BlockGenerateDefine
{
    public const int LAST_GEN_TYPE_COMMON = 0;

    /// <summary>For a crowded board: the first piece fits.</summary>
    public const int LAST_GEN_TYPE_HAPPY = 1;

    /// <summary>For a crowded board: one piece clears three lines or more.</summary>
    public const int LAST_GEN_TYPE_AHA = 2;

    /// <summary>Dealt after a revival.</summary>
    public const int LAST_GEN_TYPE_RETIVAL = 3;

    /// <summary>For a roomy board.</summary>
    public const int LAST_GEN_TYPE_BLANK = 4;

    /// <summary>One piece fits nowhere on the board as it is.</summary>
    public const int LAST_GEN_TYPE_DIE = 5;

    /// <summary>Chosen by the level's author.</summary>
    public const int LAST_GEN_TYPE_DESIGN = 6;
    public const int LAST_GEN_TYPE_BLANK_AHA = 7;

    /// <summary>Two pieces together clear three lines or more.</summary>
    public const int LAST_GEN_TYPE_AHA_PLUS_1_1 = 8;

    /// <summary>Two pieces together clear three lines or more, and the third fits nowhere yet.</summary>
    public const int LAST_GEN_TYPE_AHA_PLUS_1_2 = 9;

    // A rule row's rate levels choose the weight column of the piece rows and of the type rows.
    public const int BLOCK_RATE_LEVEL_1 = 1;
    public const int BLOCK_RATE_LEVEL_2 = 2;
    public const int BLOCK_RATE_LEVEL_3 = 3;
    public const int BLOCK_RATE_LEVEL_4 = 4;
    public const int BLOCK_RATE_LEVEL_5 = 5;
    public const int TYPE_RATE_LEVEL_1 = 1;
    public const int TYPE_RATE_LEVEL_2 = 2;
    public const int TYPE_RATE_LEVEL_3 = 3;
    public const int TYPE_RATE_LEVEL_4 = 4;
    public const int TYPE_RATE_LEVEL_5 = 5;

    /// <summary>The single cell, dealt whenever a draw finds nothing.</summary>
    public const int FallbackPiece = 101;
}
