namespace Game.Foundation.Config.Tables;

[ConfigBin]
public sealed class ConstantsConfigData : Packable
{
    /// <summary>The least and the most cells that the three pieces of a set may have together.</summary>
    public required int value_min;
    public required int value_max;

    /// <summary>The upper and lower limit of the best score against which difficulty is measured.</summary>
    public required int max_best;
    public required int virgin_best;

    /// <summary>The board is crowded while its empty share is at most this.</summary>
    public required float happy_mode;

    /// <summary>After a game of this many seconds the next one is a fast one.</summary>
    public required int fast_mode;

    /// <summary>The board is roomy while its filled share is at most this.</summary>
    public required float blank_mode;

    /// <summary>Subtracted from the weight of a piece, or of a size, that the set already has.</summary>
    public required int avoid_repetition_block;
    public required int avoid_repetition_value;

    /// <summary>Subtracted from the weight of the piece in the holder, and of its size.</summary>
    public required int avoid_holder_block;
    public required int avoid_holder_value;
    public required int free_holder;

    /// <summary>Seconds until the next video for rotate items.</summary>
    public required int free_rotate_cd;
    public required int free_rotate_num;
    public required int free_rotate_multi;

    /// <summary>Reward markers come only while the board's empty share is above this.</summary>
    public required float block_item;
    public required int combo3_award;
    public required int combo4_award;
    public required int combo5_award;
    public required int combo6_award;
    public required int combo7_award;
    public required int combo8_award;
    public required int free_rotate_limit_ios;
    public required int free_rotate_limit_android;
}

/// <summary>The numbers that tune the whole game.</summary>
public static class ConstantsConfig
{
    static readonly PerRun<ConstantsConfigData> instance = new(() =>
        ConfigLoadManager.LoadConfig<ConstantsConfigData>("GameConfig/Constants_c")
    );

    public static ConstantsConfigData Instance => instance.Value;

    public static void Create() => _ = Instance;
}
