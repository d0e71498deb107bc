namespace Game.Foundation.Config.Tables;

/// <summary>Which puzzles a period brings, and what they give.</summary>
[ConfigBin]
public sealed class PuzzleDifficultConfig : TableVO
{
    public required int type;
    public required int difficulty;

    /// <summary>The row's weight for the first puzzle of a player's life.</summary>
    public required int new_user_d1;

    /// <summary>Puzzles of one group may stand in for each other.</summary>
    public required int group_id;

    /// <summary>The chests, as ids of <see cref="BoxItemConfig"/>.</summary>
    public required int[] item_1;

    /// <summary>The row's weight for the first puzzle of a period, the second, and so on.</summary>
    public required int[] daily_percent;
    public required string[] push_des;
}

/// <summary>What a puzzle bought with keys costs and gives.</summary>
[ConfigBin]
public sealed class PuzzleKeyConfig : TableVO
{
    public required int group_id;
    public required int key_cost;
    public required int[] reward_id;
    public required int reward_min;
    public required int reward_max;
}

[ConfigBin]
public sealed class PuzzleCommonConfigData : Packable
{
    /// <summary>The best score that opens the puzzles.</summary>
    public required int bestscore_unclock;

    /// <summary>Puzzles in a period. All lists here are this long.</summary>
    public required int challeng_limit;

    /// <summary>Days of a period.</summary>
    public required int refresh_time;

    /// <summary>Tries before a hint is offered.</summary>
    public required int tips_unlock;
    public required List<int> challenge_trigger;
    public required List<int> challenge_trigger_new;
    public required List<int> challenge_trigger2;
    public required List<int> challenge_trigger2_new;
}

public static class PuzzleCommonConfig
{
    static readonly PerRun<PuzzleCommonConfigData> instance = new(() =>
        ConfigLoadManager.LoadConfig<PuzzleCommonConfigData>("GameConfig/puzzle_common")
    );

    public static PuzzleCommonConfigData Instance => instance.Value;

    public static void Create() => _ = Instance;
}
