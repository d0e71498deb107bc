namespace Game.Foundation.Config.Tables;

/// <summary>A gift for reaching a score.</summary>
[ConfigBin]
public sealed class TodayScoreConfig : TableVO
{
    public required int level;
    public required int score;

    /// <summary>
    /// The series of gifts: 0 for the gifts of a single game, 5 for the rotate items that a tutorial gives.
    /// </summary>
    public required int type;

    /// <summary>The number of keys or rotate items.</summary>
    public required int reward_name;
    public required int score_test;
}

/// <summary>A trophy.</summary>
[ConfigBin]
public sealed class RewardCupConfig : TableVO
{
    public required int score;
    public required string reward_name;
}

/// <summary>A chest of the puzzles.</summary>
[ConfigBin]
public sealed class BoxItemConfig : TableVO
{
    public const string ROTATE = "rotate";

    public required string box_name;
    public required string type;

    /// <summary>The amount ranges from <c>min</c> to below <c>max</c>.</summary>
    public required int min;
    public required int max;
}

/// <summary>A picture of the gallery, cut into rows and columns of fragments.</summary>
[ConfigBin]
public sealed class JigsawConfig : TableVO
{
    public required string pic_id;
    public required int pic_rows;
    public required int pic_columns;
}

[ConfigBin]
public sealed class TasksConfig : TableVO
{
    public required int type;
    public required string name;
    public required string desc;
    public required string puzzle;
    public required string block_id;
}

[ConfigBin]
public sealed class TaskRuleConfig : Packable
{
    static readonly PerRun<TaskRuleConfig> instance = new(() =>
        ConfigLoadManager.LoadConfig<TaskRuleConfig>("GameConfig/task_rules")
    );

    public required int id;
    public required int type;
    public required string task_id;

    public static TaskRuleConfig Instance => instance.Value;
}

[ConfigBin]
public sealed class SessionFreeGiftConfigData : Packable
{
    public required int free_count;
    public required int free_muti;
    public required int interval;
}

public static class SessionFreeGiftConfig
{
    static readonly PerRun<SessionFreeGiftConfigData> instance = new(() =>
        ConfigLoadManager.LoadConfig<SessionFreeGiftConfigData>("GameConfig/session_free_gift")
    );

    public static SessionFreeGiftConfigData Instance => instance.Value;

    public static void Create() => _ = Instance;
}
